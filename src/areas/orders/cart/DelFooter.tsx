/*
 * Draws the bar shown while the cart is being managed: a box for all lines and a single button.
 * `selectAll` picks both the button's words and its callback, so the two have to be switched
 * together. Asking for confirmation is left to the callbacks.
 */
import { strings } from "lib-native";

import { MainButton, CheckboxItem } from "../../../components";
import { Text } from "../../../components/mini-program";
import { FooterBar, useFooterStyles } from "./FooterBar";

interface DelFooterProps {
  selectAll: boolean;
  /**
   * Covers removing and emptying alike, as one button stands for both.
   */
  busy: boolean;
  onSelectAll: () => void;
  onRemove: () => void;
  onClear: () => void;
}

/** Removes what is ticked, or with everything ticked the whole cart. */
export function DelFooter({ selectAll, busy, onSelectAll, onRemove, onClear }: DelFooterProps) {
  const _getStyle = useFooterStyles();

  return (
    <FooterBar>
      <CheckboxItem checked={selectAll} onClick={onSelectAll}>
        <Text style={_getStyle("footer__label")}>{strings("public_action_selectAll")}</Text>
      </CheckboxItem>
      <MainButton
        text={strings(selectAll ? "public_action_clear" : "public_action_delete")}
        loading={busy}
        compStyle={_getStyle("footer__btn")}
        onClick={selectAll ? onClear : onRemove}
      />
    </FooterBar>
  );
}
