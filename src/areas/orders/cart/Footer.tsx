/*
 * Draws the bar with the cart's total and the checkout button. Both figures arrive already summed,
 * so nothing is added up here, and the button's press is passed straight to `onSettle`.
 */
import { baht, message, strings, type Amount } from "lib-native";

import { MainButton } from "../../../components";
import { Text, View } from "../../../components/mini-program";
import { FooterBar, useFooterStyles } from "./FooterBar";

interface FooterProps {
  totalPrice: Amount;
  /**
   * Counts pieces, not lines: a line of 3 and a line of 1 make 4.
   */
  nums: number;
  busy: boolean;
  onSettle: () => void;
}

/** What the cart comes to, and the way to the checkout. */
export function Footer({ totalPrice, nums, busy, onSettle }: FooterProps) {
  const _getStyle = useFooterStyles();

  return (
    <FooterBar>
      <View style={_getStyle("footer__total")}>
        <Text style={_getStyle("footer__label")}>{message("WHJ6CM")}:</Text>
        <Text style={_getStyle("footer__price")}>{baht(totalPrice)}</Text>
      </View>
      <MainButton
        text={strings("cart_btn_settle", { num: nums })}
        loading={busy}
        compStyle={_getStyle("footer__btn")}
        onClick={onSettle}
      />
    </FooterBar>
  );
}
