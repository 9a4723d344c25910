/*
 * Lays out the body of the choice sheet: picture and price, the groups of values, and the count.
 * It holds no state; each change goes up through a callback, and the parent passes new props, with
 * amounts worked out afresh for the new choice.
 */
import { baht, message, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { InputNumber, scalePx2dp } from "../../../components";
import { Image } from "../../../components/mini-program";
import type { ProductDetail } from "../../../store/productRecords";
import { MonthlyAmount } from "./InfoBase";
import type { PlanAmounts } from "./instalmentPlans";
import { shopColors } from "./shopColors";
import { SpecGroups } from "./SpecGroups";

interface SpecProps {
  data: ProductDetail;
  /** The chosen value of each group. */
  selected: number[];
  cnt: number;
  /**
   * Already multiplied by the count, so they are shown as they are; multiplying again here would
   * count twice.
   */
  amounts: PlanAmounts;
  isShowWithdraw: boolean;
  /**
   * Receives the complete new selection, not just the tapped value, since one tap can change later
   * groups too.
   */
  onSelect: (selected: number[]) => void;
  onCount: (cnt: number) => void;
  onAging: () => void;
}

/** Which one, and how many. */
export function Spec(props: SpecProps) {
  const { data, selected, cnt, amounts, isShowWithdraw, onSelect, onCount, onAging } = props;

  // With isShowWithdraw the price is the down payment, with the monthly amount below it; otherwise
  // it is the full product price.
  return (
    <>
      <View style={styles.header}>
        <Image src={data.thumbnail} mode="aspectFit" style={styles.thumbnail} />
        <View style={styles.prices}>
          <Text>
            {isShowWithdraw ? message("tuihZC") : message("9Wqk5w")}:{" "}
            <Text style={styles.price}>
              {baht(isShowWithdraw ? amounts.downPaymentMoney : amounts.productPrice)}
            </Text>
          </Text>
          {isShowWithdraw && <MonthlyAmount amounts={amounts} onPress={onAging} />}
        </View>
      </View>
      <SpecGroups data={data} selected={selected} onSelect={onSelect} />
      <View style={styles.count}>
        <Text variant="titleSmall">{strings("product_buy_num")}</Text>
        <InputNumber num={cnt} onChange={onCount} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: "row", gap: 12 },
  thumbnail: {
    width: scalePx2dp(90),
    height: scalePx2dp(90),
    borderRadius: 8,
    backgroundColor: "#F7F7F7",
  },
  prices: { flex: 1, alignItems: "flex-start", justifyContent: "center", gap: 4 },
  price: { color: shopColors.price, fontSize: 22, lineHeight: 32, fontWeight: "700" },
  count: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    minHeight: 44,
  },
});
