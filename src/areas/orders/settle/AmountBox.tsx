import { baht, compareAmounts, message, strings } from "lib-native";
import { View } from "react-native";

import { AmountLine } from "../../../components/AmountLine";
import { Card } from "./Card";
import type { CheckoutSums } from "./checkoutSums";

interface AmountBoxProps {
  sums: CheckoutSums;
  isShowWithdraw: boolean;
}

const couponTexts = {
  DOWN_PAYMENT: () => strings("settle_discount_amountShou"),
  AMOUNT: () => strings("settle_discount_amountQuan"),
  LAST_PAYMENT: () => strings("settle_discount_amountWei"),
};

/** What is due, and what comes off it. */
export function AmountBox({ sums, isShowWithdraw }: AmountBoxProps) {
  const { couponApplication, discountDownpaymentAmountTotal: discount } = sums;

  return (
    <Card>
      <View>
        {isShowWithdraw ? (
          <AmountLine label={strings("settle_down_amount")} amount={baht(sums.downPaymentAmount)} />
        ) : (
          <AmountLine label={message("WHJ6CM")} amount={baht(sums.totalAmount)} />
        )}
        {couponApplication && Object.hasOwn(couponTexts, couponApplication) && (
          <AmountLine
            label={couponTexts[couponApplication]()}
            amount={`-${baht(sums.couponAmount)}`}
          />
        )}
        {compareAmounts(discount, 0) > 0 && (
          <AmountLine
            label={strings("settle_discount_productdiscount")}
            amount={`-${baht(discount)}`}
          />
        )}
      </View>
    </Card>
  );
}
