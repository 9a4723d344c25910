import { message } from "lib-native";
import { StyleSheet } from "react-native";
import { List, Text, useTheme, type MD3Theme } from "react-native-paper";

import { coded } from "./logoffInfo";

interface BenefitsProps {
  /** A type, "|" and its label. */
  entries: string[];
  onReceive: (type: string) => void;
}

/** One thing to take for staying. */
export function Benefits({ entries, onReceive }: BenefitsProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <>
      <Text variant="titleMedium">{message("8l4K9g")}</Text>
      {entries.map((entry, place) => {
        const { code, text } = coded(String(entry));
        return (
          <List.Item
            key={place}
            title={`(${place + 1}) ${text}`}
            titleNumberOfLines={2}
            accessibilityRole="button"
            right={(props) => <List.Icon {...props} icon="chevron-double-right" />}
            style={[styles.row, { backgroundColor: colors.elevation.level2 }]}
            onPress={() => onReceive(code)}
          />
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({ row: { borderRadius: 12 } });
