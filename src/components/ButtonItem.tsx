/*
 * Draws a button as wide as its parent, whose look follows from a base class and the modifiers
 * primary, plain and disabled. The box and its text are given the same modifiers, so their colours
 * change together. The caller's styles come last and win over these.
 */
import type { StyleProp, TextStyle } from "react-native";

import { classStyles, getCls } from "./classStyles";
import { Button, convertStyle, Text, type PageStyle } from "./mini-program";
import { scalePx2dp } from "./scaling";

interface ButtonItemProps {
  text?: string;
  type?: "primary";
  /** Outlined. */
  plain?: boolean;
  disabled?: boolean;
  loading?: boolean;
  /**
   * A page style, which passes through convertStyle first; textStyle is a native style and is used
   * as it is.
   */
  compStyle?: PageStyle;
  textStyle?: StyleProp<TextStyle>;
  onClick?: () => void;
}

export function ButtonItem(props: ButtonItemProps) {
  const { text, type, plain = false, disabled = false, loading = false, onClick } = props;
  const _getStyle = useButtonStyles();
  // Loading is no modifier: it reaches the button itself but picks no class here.
  const modifiers = { primary: type === "primary", plain, disabled };

  return (
    <Button
      loading={loading}
      disabled={disabled}
      onClick={onClick}
      style={[_getStyle(getCls("comp-button", modifiers)), convertStyle(props.compStyle)]}
    >
      <Text style={[_getStyle(getCls("comp-button__txt", modifiers)), props.textStyle]}>
        {text}
      </Text>
    </Button>
  );
}

/**
 * Takes back the thin edge of the base class; the primary, plain and disabled looks would
 * otherwise keep it around their own colours.
 */
const noEdge = "0 0 0 0 transparent";

const useButtonStyles = classStyles(() => ({
  "comp-button": {
    width: "100%",
    height: scalePx2dp(40),
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#FFFFFF",
    // A thin edge, which tells white from a white page.
    boxShadow: "0 0 0 1px #E6E0D6",
  },
  "comp-button--primary": { backgroundColor: "#B78016", boxShadow: noEdge },
  "comp-button--plain": {
    backgroundColor: "transparent",
    borderWidth: 1,
    borderColor: "#B78016",
    boxShadow: noEdge,
  },
  "comp-button--disabled": { backgroundColor: "#dddddd", boxShadow: noEdge },
  "comp-button__txt": { fontSize: scalePx2dp(16), fontWeight: "500", color: "#333333" },
  "comp-button__txt--primary": { color: "#FFFFFF" },
  "comp-button__txt--plain": { color: "#B78016" },
  "comp-button__txt--disabled": { color: "#FFFFFF" },
}));
