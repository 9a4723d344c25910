/*
 * Draws a heading and a divider above the children it is given, 12 apart, with 16 of padding
 * around them.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Divider, Text } from "react-native-paper";

export function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text variant="titleMedium">{title}</Text>
      <Divider />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { padding: 16, gap: 12 } });
