import type { Amount } from "lib-native";

import type { BankTransferAccount } from "../../../store/orderRecords";

export type Id = number | string;

/** Which months have a bill now, and where to transfer to. */
export interface BillIndexInfo extends BankTransferAccount {
  /** Months are written as "202701". */
  defaultMonth?: string;
  nextMonth?: string;
  marqueeContent?: string | null;
  /** Whether anything can be paid now. */
  showRepayment?: boolean;
}

/** One line of a month's bill. */
export interface BillDetailJsonVo {
  type?: string;
  orderSn?: string;
  orderProductInfo?: string;
  amount?: Amount;
  fee?: Amount;
  penalty?: Amount;
  instalmentAmount?: Amount;
  discountAmount?: Amount;
}

export interface BillDateGroup {
  date?: string;
  billDetailJsonVos?: BillDetailJsonVo[] | null;
}

/** The instalments of one month. */
export interface BillMonthView {
  status?: string;
  /** A full payment on the member's birthday is lowered. */
  birthday?: boolean | number | string | null;
  nonAmountTotal?: Amount;
  /** Left to pay on the birthday. */
  resAmount?: Amount;
  nonRepayPenaltyAmount?: Amount;
  alreadyAmountTotal?: Amount;
  repayDateString?: string;
  /** A slip can be sent; else one is under review. */
  uploadRepaymentAuthFlag?: boolean;
  /** What coins can pay. */
  pointsAmount?: Amount;
  billDetailJsonsGroupByDate?: BillDateGroup[] | null;
}

/** A month with its bill; no bill where the servers refused it. */
export interface ShownBill {
  month: string;
  view?: BillMonthView | null;
}
