import { accAdd, getPositiveValue, recordsOf, type Amount } from "lib-native";

import type { Id, RepaymentConfirmInfo, WithdrawalBillJsonVo } from "./repaymentRecords";

export interface CheckedBill extends WithdrawalBillJsonVo {
  checked: boolean;
}

export interface Repayment {
  list: CheckedBill[];
  /** Left to pay of the checked bills; below nothing when more is taken off than they come to. */
  amount: number;
  /** Coins pay a part. */
  integralDeduction: boolean;
  pointsAmount: number;
  couponDiscount: number;
  couponChannel?: string;
  /** The bill that the coupon has lowered. */
  couponBillId?: Id;
  couponsShow: boolean;
}

/** The amount with its sign turned. */
const less = (amount: Amount) => -accAdd(amount, 0);

/** A birthday bill owes the whole of its lowered amount, whatever has been paid before. */
function dueOf(bill: WithdrawalBillJsonVo): number {
  if (bill.birthday === 1) return accAdd(bill.lateAmount, 0);
  if (bill.birthday === 2) return accAdd(bill.discountAmount, 0);
  return accAdd(bill.repayment, less(bill.totalRepaymentAmount));
}

const sumOf = (bills: WithdrawalBillJsonVo[], amountOf: (bill: WithdrawalBillJsonVo) => Amount) =>
  bills.reduce((sum, bill) => accAdd(sum, amountOf(bill)), 0);

/** What all bills of the page come to, ticked or not. */
export const totalsOf = (bills: WithdrawalBillJsonVo[]) => ({
  repaymentAmountTotal: sumOf(bills, (bill) => bill.repayment),
  hadRepaymentAmountTotal: sumOf(bills, (bill) => getPositiveValue(bill.totalRepaymentAmount)),
  pointDeductionTotal: sumOf(bills, (bill) => getPositiveValue(bill.pointDeductionTotal)),
  shareBillMomentDeductAmountTotal: sumOf(bills, (bill) =>
    getPositiveValue(bill.shareBillMomentDeductAmount),
  ),
});

/** As the page opens: every bill ticked, nothing taken off but what friends' likes have earned. */
export function beginRepayment(info: RepaymentConfirmInfo): Repayment {
  const list = recordsOf(info.withdrawalBillJsonVoList).map((bill) => ({ ...bill, checked: true }));
  return {
    list,
    amount: accAdd(sumOf(list, dueOf), less(totalsOf(list).shareBillMomentDeductAmountTotal)),
    integralDeduction: false,
    pointsAmount: getPositiveValue(list[0]?.pointsAmount),
    couponDiscount: 0,
    couponsShow: list.some(({ canUseCoupon }) => canUseCoupon === "true"),
  };
}

export function toggleCoins(repayment: Repayment): Repayment {
  const { amount, pointsAmount, integralDeduction } = repayment;
  return {
    ...repayment,
    amount: accAdd(amount, integralDeduction ? pointsAmount : -pointsAmount),
    integralDeduction: !integralDeduction,
  };
}

export function toggleBill(repayment: Repayment, id: Id): Repayment {
  const bill = repayment.list.find((each) => each.id === id);
  if (!bill) return repayment;
  const checked = !bill.checked;
  const list = repayment.list.map((each) => (each === bill ? { ...each, checked } : each));
  const isLowered = id === repayment.couponBillId;
  const due = accAdd(dueOf(bill), isLowered ? -repayment.couponDiscount : 0);
  const amount = accAdd(repayment.amount, checked ? due : -due);
  if (list.some((each) => each.checked)) return { ...repayment, list, amount };
  // With the last bill the coins go, too.
  return { ...repayment, list, amount: Math.max(amount, 0), integralDeduction: false };
}

/** Which bill a coupon would be used for: the ticked one furthest down decides, and may refuse. */
export function couponTarget(list: CheckedBill[]): { id: Id } | "none ticked" | "none left" {
  const last = list.findLast(({ checked }) => checked);
  if (!last) return "none ticked";
  return last.canUseCoupon === "true" ? { id: last.id } : "none left";
}

/** The answer may come when the bill is no longer ticked: it is lowered once it is ticked again. */
export function takeCoupon(
  repayment: Repayment,
  couponBillId: Id,
  discount: Amount,
  couponChannel?: string,
): Repayment {
  const isTicked = repayment.list.some(({ id, checked }) => id === couponBillId && checked);
  return {
    ...repayment,
    amount: accAdd(repayment.amount, isTicked ? less(discount) : 0),
    couponDiscount: accAdd(discount, 0),
    couponChannel,
    couponBillId,
    couponsShow: false,
  };
}

/** What is to be transferred; only here a reduction that was granted comes off. */
export const toTransfer = (amount: Amount, derateAmount: Amount): number =>
  getPositiveValue(accAdd(amount, -getPositiveValue(derateAmount)));
