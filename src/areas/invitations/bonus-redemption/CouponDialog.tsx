/*
 * Lets a member choose one kind of coupon and how many of it. Only the key and the quantity are
 * kept; the coupon, the obstacle and the total are worked out from them and the present info, so a
 * fresh account counts at once. exchange checks the choice a last time, closes the dialog and
 * hands key and quantity up to the page, which buys.
 */
import { addToast, message, QuestionDialog, RadioRow, recordsOf } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import type { CashCollectionInfo } from "../cashCollection";
import { chosenCoupon, couponObstacle, couponTotal, type CouponChoice } from "./couponChoice";
import { InputNumber } from "./InputNumber";

interface CouponDialogProps {
  info: CashCollectionInfo;
  visible: boolean;
  onClose: () => void;
  onExchange: (choice: { couponKey: string; quantity: number }) => void;
}

/** Commission for coupons: which, and how many. What was chosen is there again the next time. */
export function CouponDialog({ info, visible, onClose, onExchange }: CouponDialogProps) {
  // There is no key at first, so no coupon is marked and the exchange answer asks for a choice.
  const [choice, setChoice] = useState<CouponChoice>({ quantity: 1 });
  const coupon = chosenCoupon(choice, info);

  // Going from 2 to 3 asks couponObstacle about 3 and stays at 2 if there is one; going from 3 to
  // 2 asks nothing. Without a coupon the quantity does not move.
  const changeQuantity = (quantity: number) => {
    const next = { ...choice, quantity };
    // Fewer is always possible, also where the balance has shrunk meanwhile.
    const obstacle = quantity > choice.quantity ? couponObstacle(next, info) : undefined;
    if (obstacle) addToast(obstacle);
    else if (coupon) setChoice(next);
  };

  const exchange = () => {
    const { quantity } = choice;
    // The account may have changed since the quantity was set, and a quantity of 1 has not been
    // checked at all, since choosing a coupon sets it directly.
    const obstacle = couponObstacle(choice, info);
    if (obstacle) return addToast(obstacle);
    if (!coupon) return addToast(message("ozwn1S"));
    // The answer is marked as staying, so the dialog closes only here; an obstacle above leaves it
    // open for another choice.
    onClose();
    onExchange({ couponKey: coupon.key, quantity });
  };

  return (
    <QuestionDialog
      visible={visible}
      title={message("5tNImB")}
      answers={[
        { text: message("jxD+iQ") },
        { text: message("XHQHj0"), act: exchange, stays: true },
      ]}
      onClose={onClose}
    >
      <View accessibilityRole="radiogroup" style={styles.coupons}>
        {recordsOf(info.exchangeCouponList).map(({ key, name = "" }) => (
          <RadioRow
            key={key}
            label={name}
            checked={key === coupon?.key}
            style={styles.coupon}
            onPress={() => setChoice({ key, quantity: 1 })}
          />
        ))}
      </View>
      <View style={styles.quantity}>
        <Text>{message("FznOT+")} :</Text>
        <InputNumber quantity={choice.quantity} onChange={changeQuantity} />
        <Text>ใบ</Text>
      </View>
      <Text variant="titleMedium" style={styles.total}>
        {`${message("6uug+d")} : ฿${couponTotal(choice, info)}`}
      </Text>
      <Text>{message("+hRzXm")} ?</Text>
    </QuestionDialog>
  );
}

const styles = StyleSheet.create({
  coupons: { flexDirection: "row", flexWrap: "wrap", marginHorizontal: -8 },
  coupon: { paddingHorizontal: 0, paddingVertical: 4 },
  quantity: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 12,
  },
  total: { textAlign: "right" },
});
