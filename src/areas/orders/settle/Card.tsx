import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

/** One matter of the checkout. */
export function Card({ children }: { children: ReactNode }) {
  const { colors } = useTheme<MD3Theme>();

  return <View style={[styles.card, { backgroundColor: colors.surface }]}>{children}</View>;
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 12, gap: 12, borderRadius: 12 },
});
