import { StyleSheet } from "react-native";
import { Button as PaperButton, type ButtonProps } from "react-native-paper";

/** High enough for a thumb. What stands in a row or without a ground of its own is a little lower. */
export function Button({ contentStyle, ...props }: ButtonProps) {
  const isLow = props.compact || !props.mode || props.mode === "text";
  return <PaperButton {...props} contentStyle={[isLow ? styles.low : styles.high, contentStyle]} />;
}

const styles = StyleSheet.create({ high: { minHeight: 48 }, low: { minHeight: 44 } });
