/*
 * Draws a single-line field over a bottom edge, with an icon that empties it. The text belongs to
 * the caller: typing and clearing both report through onInput, and the field shows the change once
 * the new value comes back.
 */
import { ownText } from "lib-native";
import type { StyleProp, TextStyle, ViewStyle } from "react-native";

import { componentsPictures } from "../../assets/components";
import { classStyles, getCls } from "./classStyles";
import { Image, Input, View, type InputEvent } from "./mini-program";
import { scalePx2dp } from "./scaling";

interface InputItemProps {
  value?: string;
  /** Called with the new text. */
  onInput?: (text: string) => void;
  type?: "text" | "number";
  placeholder?: string;
  placeholderTextColor?: string;
  password?: boolean;
  maxLength?: number;
  disabled?: boolean;
  /** Only the text "false" turns the correction off. */
  autoCorrect?: string;
  /** Whether the clear icon may show. */
  iconCloses?: boolean;
  onFocus?: (event: InputEvent) => void;
  onBlur?: (event: InputEvent) => void;
  accessibilityLabel?: string;
  compStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** Shows `value` and nothing else; it keeps no text of its own. */
export function InputItem(props: InputItemProps) {
  // What is not named here, such as type, password, disabled or the focus handlers, goes to Input
  // unchanged. maxLength is taken out because Input spells it maxlength.
  const {
    value = "",
    onInput,
    iconCloses = true,
    maxLength,
    compStyle,
    inputStyle,
    ...input
  } = props;
  const _getStyle = useInputStyles();
  // Decides both the icon and the room for it, so the two cannot disagree: "ab" shows the icon and
  // gets the padding, an empty text has neither.
  const clearable = value !== "" && iconCloses;

  return (
    <View style={[_getStyle("comp-input-item"), compStyle]}>
      <Input
        {...input}
        value={value}
        maxlength={maxLength}
        onInput={({ detail }) => onInput?.(detail.value)}
        style={[_getStyle(getCls("comp-input-item__input", { clearable })), inputStyle]}
      />
      {clearable && (
        <View
          accessibilityRole="button"
          accessibilityLabel={ownText("clear")}
          style={_getStyle("comp-input-item__clear")}
          onClick={() => onInput?.("")}
        >
          <Image src={componentsPictures.clear} style={_getStyle("comp-input-item__clear-img")} />
        </View>
      )}
    </View>
  );
}

/**
 * The clear button lies over the field's right end and takes no width from it. The padding of 40
 * in the clearable look keeps long text from running under the icon.
 */
const useInputStyles = classStyles((colors) => ({
  "comp-input-item": {
    justifyContent: "center",
    borderBottomWidth: 1,
    borderBottomColor: colors.outlineVariant,
  },
  "comp-input-item__input": {
    height: scalePx2dp(53),
    fontSize: scalePx2dp(16),
    color: "#b78016",
  },
  "comp-input-item__input--clearable": { paddingRight: scalePx2dp(40) },
  "comp-input-item__clear": {
    position: "absolute",
    right: 0,
    top: 0,
    bottom: 0,
    width: scalePx2dp(44),
    alignItems: "center",
    justifyContent: "center",
    zIndex: 1,
  },
  "comp-input-item__clear-img": { width: scalePx2dp(18), height: scalePx2dp(18) },
}));
