import { StyleSheet, type ViewStyle } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { ButtonItem, scalePx2dp } from "../../../components";

interface SubmitButtonProps {
  text: string;
  onClick: () => void;
  loading?: boolean;
  width?: ViewStyle["width"];
}

/** The round button that ends a form. */
export function SubmitButton({ text, onClick, loading, width = "100%" }: SubmitButtonProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <ButtonItem
      type="primary"
      text={text}
      loading={loading}
      onClick={onClick}
      compStyle={{ ...styles.button, width, backgroundColor: colors.primary }}
      textStyle={{ color: colors.onPrimary }}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: "center",
    height: scalePx2dp(45),
    borderRadius: scalePx2dp(45) / 2,
  },
});
