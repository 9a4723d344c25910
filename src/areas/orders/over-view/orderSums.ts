import {
  accAdd,
  baht,
  compareAmounts,
  Multiply,
  Separateamount,
  subtractAmounts,
  type Amount,
  type MessageId,
} from "lib-native";

import type { OrderItem, ShopOrder } from "../../../store/orderRecords";

/** Discounted amounts have always been marked so here. */
const discounted = (amount: Amount) => `${Separateamount(amount)}B`;

/** What a line cost, with the price before its discount where it had one. */
export function lineSumOf(item: OrderItem, isCredit: boolean): { before?: string; now: string } {
  const { price, downPayment, productDiscountDownpaymentAmount: discount } = item;
  if (compareAmounts(discount, 0) <= 0) return { now: baht(isCredit ? downPayment : price) };
  return {
    before: discounted(downPayment),
    now: discounted(subtractAmounts(downPayment, discount)),
  };
}

interface OrderSum {
  label: MessageId;
  amount: string;
}

/** What the order comes to, in the terms that the member knows. */
export function orderSumsOf(order: ShopOrder, isCredit: boolean): OrderSum[] {
  if (!isCredit) return [{ label: "EqHyhw", amount: baht(order.amount) }];
  const { price, downPaymentRate, downPayment } = order;
  const discount = accAdd(order.couponAmount, order.productDiscountDownpaymentAmountTotal);
  return [
    { label: "fUtbYG", amount: baht(Multiply(price, downPaymentRate)) },
    { label: "8iqXAF", amount: discount > 0 ? `-${baht(discount)}` : baht(0) },
    { label: "WND/xT", amount: baht(downPayment) },
  ];
}
