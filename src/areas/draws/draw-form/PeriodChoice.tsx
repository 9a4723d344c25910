/*
 * Offers the repayment periods as a radio group and reports a tapped one through onChoose. It
 * keeps no choice of its own: the mark follows the period prop and moves only when the parent
 * passes a new one.
 */
import { ChoiceMark, strings } from "lib-native";
import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import type { Period } from "./drawSums";

interface PeriodChoiceProps {
  period: Period;
  /** Whether 15 days are offered, too. */
  hasLonger: boolean;
  /**
   * Also called when the period that is already chosen is tapped.
   */
  onChoose: (period: Period) => void;
}

export function PeriodChoice({ period, hasLonger, onChoose }: PeriodChoiceProps) {
  // A period of "15" without hasLonger would leave no row marked; DrawForm rules that out by
  // falling back to "7".
  const periods: Period[] = hasLonger ? ["7", "15"] : ["7"];

  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      <Text variant="bodyMedium">{strings("repaymentPeriod")}:</Text>
      {periods.map((days) => (
        <Pressable
          key={days}
          accessibilityRole="radio"
          accessibilityState={{ checked: days === period }}
          aria-checked={days === period}
          accessibilityLabel={`${days}วัน`}
          style={styles.choice}
          onPress={() => onChoose(days)}
        >
          <ChoiceMark checked={days === period} />
          <Text variant="bodyLarge">{days}วัน</Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 12 },
  choice: { flexDirection: "row", alignItems: "center", minHeight: 44, paddingRight: 8 },
});
