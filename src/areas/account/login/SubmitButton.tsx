/*
 * Gives the shared main button the shape used under forms, as wide as its parent unless a width is
 * passed.
 */
import { StyleSheet, type ViewStyle } from "react-native";

import { MainButton, scalePx2dp } from "../../../components";

interface SubmitButtonProps {
  text: string;
  onClick: () => void;
  loading?: boolean;
  width?: ViewStyle["width"];
}

/** The round button that ends a form. */
export const SubmitButton = ({ width = "100%", ...button }: SubmitButtonProps) => (
  <MainButton {...button} compStyle={[styles.button, { width }]} />
);

/**
 * Half the height as radius makes the ends half circles.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: "center",
    height: scalePx2dp(45),
    borderRadius: scalePx2dp(45) / 2,
  },
});
