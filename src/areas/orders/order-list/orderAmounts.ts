import { baht, compareAmounts, plainBaht, subtractAmounts, type MessageId } from "lib-native";

import type { OrderItem, ShopOrder } from "../../../store/orderRecords";

/** What a line cost, with the price before its discount where it had one. */
export function linePriceOf(item: OrderItem, isCredit: boolean): { before?: string; now: string } {
  const { price, downPayment, productDiscountDownpaymentAmount: discount } = item;
  if (compareAmounts(discount, 0) === 0) return { now: baht(isCredit ? downPayment : price) };
  return {
    before: plainBaht(downPayment),
    now: plainBaht(subtractAmounts(downPayment, discount)),
  };
}

interface AmountLine {
  label: MessageId;
  text: string;
}

/** What an order comes to, in the terms that the member knows. */
export function amountLinesOf(order: ShopOrder, isCredit: boolean): AmountLine[] {
  const { amount, downPayment, pointsAmount, pointsDeductionAmount } = order;
  if (!isCredit) return [{ label: "EqHyhw", text: baht(amount) }];
  const total: AmountLine = { label: "CRy+2S", text: baht(downPayment) };
  if (compareAmounts(pointsAmount, 0) <= 0) return [total];
  return [
    total,
    { label: "HyCAPt", text: `-${plainBaht(pointsAmount)}` },
    { label: "u41xCN", text: baht(pointsDeductionAmount) },
  ];
}
