/*
 * Draws a box with an optional label beside it, ticked or empty as the caller says. A tap is only
 * reported through onClick; the picture changes when the caller passes a new checked. With onClick
 * the row becomes a checkbox that can be pressed, without it a mere picture.
 */
import type { ReactNode } from "react";
import type { ImageStyle, StyleProp, ViewStyle } from "react-native";
import { TouchableRipple } from "react-native-paper";

import { componentsPictures } from "../../assets/components";
import { classStyles } from "./classStyles";
import { Image, View } from "./mini-program";
import { scalePx2dp } from "./scaling";

interface CheckboxItemProps {
  checked?: boolean;
  /** Without it, a tap is left to what surrounds the box. */
  onClick?: () => void;
  compStyle?: StyleProp<ViewStyle>;
  compIconStyle?: StyleProp<ImageStyle>;
  /** What the box stands for, where no text beside it says so. */
  label?: string;
  /** The box's label. */
  children?: ReactNode;
}

/** Shows `checked` and changes nothing itself. */
export function CheckboxItem(props: CheckboxItemProps) {
  const { checked = false, onClick, compStyle, compIconStyle, label, children } = props;
  const _getStyle = useCheckboxStyles();
  const row = (
    <View style={[_getStyle("comp-checkbox"), compStyle]}>
      <Image
        src={checked ? componentsPictures.checked : componentsPictures.unChecked}
        style={[_getStyle("comp-checkbox__img"), compIconStyle]}
      />
      {children}
    </View>
  );

  // A bare row has no role, label or checked state for a screen reader, so whatever surrounds it
  // and takes the tap has to supply them.
  if (!onClick) return row;
  return (
    <TouchableRipple
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      accessibilityState={{ checked }}
      aria-checked={checked}
      hitSlop={12}
      style={_getStyle("comp-checkbox__touch")}
      onPress={onClick}
    >
      {row}
    </TouchableRipple>
  );
}

/**
 * The touch area stays at least 44 by 44 whatever the screen's scale, while the picture of 20
 * grows and shrinks with it.
 */
const useCheckboxStyles = classStyles(() => ({
  "comp-checkbox": { flexDirection: "row", alignItems: "center", gap: scalePx2dp(8) },
  "comp-checkbox__touch": { minWidth: 44, minHeight: 44, justifyContent: "center" },
  "comp-checkbox__img": { width: scalePx2dp(20), height: scalePx2dp(20) },
}));
