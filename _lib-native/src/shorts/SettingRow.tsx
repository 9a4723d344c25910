/*
 * Lays out one setting as a row of icon, title and the control that is passed as children.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text, useTheme, type MD3Theme } from "react-native-paper";

interface SettingRowProps {
  icon: string;
  title: string;
  /** What changes the setting; the row itself does nothing. */
  children: ReactNode;
}

export function SettingRow({ icon, title, children }: SettingRowProps) {
  const { colors } = useTheme<MD3Theme>();
  return (
    <View style={styles.row}>
      <Icon source={icon} size={24} color={colors.onSurfaceVariant} />
      <Text variant="bodyLarge" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * The title takes all free width, which pushes the control to the far edge. The height of 56 is a
 * minimum, so a taller control stretches the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 4,
  },
  title: { flex: 1 },
});
