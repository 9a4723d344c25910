import { Pressable, StyleSheet, View } from "react-native";
import { Icon, Text, useTheme, type MD3Theme } from "react-native-paper";

interface ChoiceRowProps {
  label: string;
  /** What is chosen now. */
  value: string;
  onPress: () => void;
}

/** A choice that is made elsewhere: a tap leads there. */
export function ChoiceRow({ label, value, onPress }: ChoiceRowProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${value}`}
      style={styles.row}
      onPress={onPress}
    >
      <Text variant="titleSmall">{label}</Text>
      <View style={styles.value}>
        <Text numberOfLines={1} style={[styles.text, { color: colors.onSurfaceVariant }]}>
          {value}
        </Text>
        <Icon source="chevron-right" size={22} color={colors.onSurfaceVariant} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 44, marginVertical: -4 },
  value: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 4,
  },
  text: { flexShrink: 1 },
});
