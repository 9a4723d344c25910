import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { ProgressRing } from "./ProgressRing";

interface StepHeaderProps {
  /** How much of the way is done. */
  percent: number;
  duration?: number;
  /** What the step is good for; the second half stands out. */
  purpose: readonly [lead: string, gain: string];
  note: string;
}

/** How far the member is, and why it is worth going on. */
export function StepHeader({ percent, duration = 500, purpose, note }: StepHeaderProps) {
  const { colors, dark } = useTheme<MD3Theme>();

  return (
    <View style={[styles.header, { backgroundColor: colors.elevation.level2 }]}>
      <ProgressRing
        value={percent}
        radius={30}
        duration={duration}
        colors={dark ? ["#f1c048", "#ffdf9b"] : ["#c98f00", "#785a00"]}
        ground={colors.surfaceVariant}
      >
        <Text variant="labelLarge">{percent}%</Text>
      </ProgressRing>
      <View style={styles.texts}>
        <Text variant="titleSmall">
          {purpose[0]}
          <Text variant="titleSmall" style={{ color: colors.error }}>
            {purpose[1]}
          </Text>
        </Text>
        <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
          {note}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    padding: 16,
    borderRadius: 12,
  },
  texts: { flex: 1, gap: 4 },
});
