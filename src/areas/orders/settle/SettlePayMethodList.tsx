/*
 * Shows the pay method, then a row of down payment rates and a row of monthly plans under the
 * chosen rate. Nothing is chosen in here: presses go up through the callbacks, and the new
 * selection comes back as props. The months are left out for a plan marked "F", and both rows for
 * a member who pays in full. Both rows share Chips, which scrolls to its chosen chip once.
 */
import { baht, strings, type Amount } from "lib-native";
import { useRef } from "react";
import {
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
  type ViewProps,
} from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import type { CheckoutPlan, CheckoutPlans, PayMethod } from "../../../store/orderRecords";
import { fullPriceRate } from "../../shop/item/instalmentPlans";
import { Card } from "./Card";
import { sameId, type PricedPlan } from "./checkoutSums";
import { ChoiceRow } from "./ChoiceRow";

interface SettlePayMethodListProps {
  /**
   * Plans grouped by down payment rate, with the rate as the key. The first plan of a group
   * supplies the down payment shown on that rate's chip.
   */
  methods: CheckoutPlans;
  /**
   * While there is none, no rate is marked and the row of months has no chips.
   */
  selected?: PricedPlan;
  /** The pay method that the plan was selected under. */
  defaultMethod?: PayMethod;
  /** They have been chosen from before, in this checkout. */
  hadMethods: boolean;
  /**
   * Passes the rate alone, so the caller picks which of its plans becomes the selected one.
   */
  changeRate: (rate: string) => void;
  changeMethod: (planId: CheckoutPlan["id"]) => void;
  tabPayMethod: () => void;
}

/** How much is paid at once, and over how many months the rest. */
export function SettlePayMethodList(props: SettlePayMethodListProps) {
  const { methods, selected, defaultMethod, hadMethods } = props;
  const { changeRate, changeMethod, tabPayMethod } = props;
  const plan = selected?.instalmentJsonVo;

  // Paying in full still opens the methods if there were instalments before, which keeps the way
  // back open.
  const openMethods = () => {
    // Whoever the server gives the full price only has nothing to choose.
    if (selected?.rate !== fullPriceRate || hadMethods) tabPayMethod();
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
          <Chips
            label={strings("settle_down_amount")}
            amount={plan?.downPaymentAmount}
            // Whole numbers as names come in ascending order.
            chips={Object.entries(methods).map(([rate, plans]) => ({
              id: rate,
              text: `${rate}%`,
              more: `(${baht(plans[0]?.instalmentJsonVo.downPaymentAmount)})`,
              chosen: rate === selected?.rate,
              onPress: () => changeRate(rate),
            }))}
          />
          {plan?.instalmentDesc !== "F" && (
            <Chips
              key={selected?.rate}
              label={strings("settle_month_amount")}
              amount={plan?.average}
              chips={(selected ? methods[selected.rate]! : []).map(
                ({ instalmentJsonVo: each }) => ({
                  id: each.id,
                  text: `(${baht(each.average)} × ${each.periods ?? ""}${each.instalmentDesc ?? ""})`,
                  chosen: sameId(each.id, plan?.id),
                  // Ids may be numbers or text, which is why the mark beside this goes through
                  // sameId and not a plain comparison.
                  onPress: () => changeMethod(each.id),
                }),
              )}
            />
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
  chips: ChipData[];
}

/** The row begins where the chosen chip is in view. */
function Chips({ label, amount, chips }: ChipsProps) {
  const { colors } = useTheme<MD3Theme>();
  const { width } = useWindowDimensions();
  const row = useRef<ScrollView>(null);
  // Keeps later choices from moving the row under the finger. The row of months has the rate as
  // its key, so a new rate mounts it afresh and it begins at its own chosen chip.
  const hasBegun = useRef(false);

  const begin = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (hasBegun.current) return;
    hasBegun.current = true;
    // Puts the middle of the chip at the middle of the window. A chip 100 wide at 600 in a window
    // of 400 gives 600 + (100 - 400) / 2 = 450, which places its centre, 650, at 200.
    row.current?.scrollTo({ x: layout.x + (layout.width - width) / 2, animated: false });
  };

  return (
    <View style={styles.chips}>
      <View style={styles.heading}>
        <Text variant="titleSmall">{label}</Text>
        <Text variant="titleSmall" style={{ color: colors.primary }}>
          {baht(amount)}
        </Text>
      </View>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {chips.map((chip) => (
          <Chip key={chip.id} {...chip} onLayout={chip.chosen ? begin : undefined} />
        ))}
      </ScrollView>
    </View>
  );
}

interface ChipData {
  id: CheckoutPlan["id"];
  text: string;
  more?: string;
  chosen: boolean;
  onPress: () => void;
}

/**
 * The layout callback goes to the chosen chip alone, since the others have no say in where the row
 * begins.
 */
type ChipProps = ChipData & Pick<ViewProps, "onLayout">;

function Chip({ text, more, chosen, onPress, onLayout }: ChipProps) {
  const { colors } = useTheme<MD3Theme>();
  const color = chosen ? colors.primary : colors.onSurfaceVariant;

  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityState={{ checked: chosen }}
      aria-checked={chosen}
      style={[styles.chip, { borderColor: chosen ? colors.primary : colors.outlineVariant }]}
      onLayout={onLayout}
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
