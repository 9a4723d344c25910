/*
 * Draws a ripple button with a row inside it, the spinner before the children. While `loading`,
 * the spinner turns and the button is marked busy but still takes presses; only `disabled` stops
 * them.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { TouchableRipple } from "react-native-paper";

import { componentsPictures } from "../../../assets/components";
import { Spinner } from "./Spinner";

export interface ButtonProps {
  loading?: boolean;
  disabled?: boolean;
  onClick?: () => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
  children?: ReactNode;
}

export function Button(props: ButtonProps) {
  // `host` keeps the label and the test id. Without onClick an empty handler is passed on, because
  // TouchableRipple disables itself when it has none.
  const { loading = false, disabled = false, onClick, style, children, ...host } = props;

  return (
    <TouchableRipple
      {...host}
      borderless
      accessibilityRole="button"
      accessibilityState={{ disabled, busy: loading }}
      disabled={disabled}
      onPress={onClick ?? (() => undefined)}
      hitSlop={4}
      style={[styles.button, style]}
    >
      <View style={styles.content}>
        <Spinner picture={componentsPictures.loading} turning={loading} style={styles.spinner} />
        {children}
      </View>
    </TouchableRipple>
  );
}

const styles = StyleSheet.create({
  button: { justifyContent: "center" },
  content: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 14,
  },
  spinner: { width: 20, height: 20, marginRight: 5 },
});
