import { strings, type Amount } from "lib-native";
import { useState, type ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { baht } from "../../../components/baht";
import type { CheckoutPlan, CheckoutPlans, PayMethod } from "../../../store/orderRecords";
import { fullPriceRate } from "../../shop/item/instalmentPlans";
import { Card } from "./Card";
import { sameId, type PricedPlan } from "./checkoutSums";
import { ChoiceRow } from "./ChoiceRow";

interface SettlePayMethodListProps {
  methods: CheckoutPlans;
  selected?: PricedPlan;
  /** The pay method that the plan was selected under. */
  defaultMethod?: PayMethod;
  changeRate: (rate: string) => void;
  changeMethod: (planId: CheckoutPlan["id"]) => void;
  tabPayMethod: () => void;
}

/** How much is paid at once, and over how many months the rest. */
export function SettlePayMethodList(props: SettlePayMethodListProps) {
  const { methods, selected, defaultMethod, changeRate, changeMethod, tabPayMethod } = props;
  const [selectFull_amount, setSelectFull_amount] = useState(false);
  const plan = selected?.instalmentJsonVo;

  const openMethods = () => {
    // Whoever the server gives the full price only has nothing to choose.
    if (selected?.rate === fullPriceRate && !selectFull_amount) return;
    setSelectFull_amount(true);
    tabPayMethod();
  };

  return (
    <Card>
      <ChoiceRow
        label={strings("settle_paymethod")}
        value={strings(defaultMethod === "MONTHS" ? "settle_pay_instal" : "settle_pay_full")}
        onPress={openMethods}
      />
      {defaultMethod !== "FULL_AMOUNT" && (
        <>
          <Chips label={strings("settle_down_amount")} amount={plan?.downPaymentAmount}>
            {/* Whole numbers as names come in ascending order. */}
            {Object.entries(methods).map(([rate, plans]) => (
              <Chip
                key={rate}
                text={`${rate}%`}
                more={`(${baht(plans[0]?.instalmentJsonVo.downPaymentAmount)})`}
                chosen={rate === selected?.rate}
                onPress={() => changeRate(rate)}
              />
            ))}
          </Chips>
          {plan?.instalmentDesc !== "F" && (
            <Chips label={strings("settle_month_amount")} amount={plan?.average}>
              {(selected ? methods[selected.rate]! : []).map(({ instalmentJsonVo: each }) => (
                <Chip
                  key={each.id}
                  text={`(${baht(each.average)} × ${each.periods ?? ""}${each.instalmentDesc ?? ""})`}
                  chosen={sameId(each.id, plan?.id)}
                  onPress={() => changeMethod(each.id)}
                />
              ))}
            </Chips>
          )}
        </>
      )}
    </Card>
  );
}

interface ChipsProps {
  label: string;
  /** What the chosen chip comes to. */
  amount: Amount;
  children: ReactNode;
}

function Chips({ label, amount, children }: ChipsProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={styles.chips}>
      <View style={styles.heading}>
        <Text variant="titleSmall">{label}</Text>
        <Text variant="titleSmall" style={{ color: colors.primary }}>
          {baht(amount)}
        </Text>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {children}
      </ScrollView>
    </View>
  );
}

interface ChipProps {
  text: string;
  more?: string;
  chosen: boolean;
  onPress: () => void;
}

function Chip({ text, more, chosen, onPress }: ChipProps) {
  const { colors } = useTheme<MD3Theme>();
  const color = chosen ? colors.primary : colors.onSurfaceVariant;

  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityState={{ checked: chosen }}
      aria-checked={chosen}
      style={[styles.chip, { borderColor: chosen ? colors.primary : colors.outlineVariant }]}
      onPress={onPress}
    >
      <Text style={[{ color }, chosen && styles.chosen]}>{text}</Text>
      {more && (
        <Text variant="bodySmall" style={{ color }}>
          {more}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chips: { gap: 8 },
  heading: { flexDirection: "row", justifyContent: "space-between" },
  row: { gap: 8 },
  chip: {
    minWidth: 72,
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 8,
  },
  chosen: { fontWeight: "700" },
});
