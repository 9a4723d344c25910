import type { Amount } from "lib-native";

import type { MemberFreeCoupon } from "../../campaigns/freeCoupons";

export type Id = number | string;

/** One cash draw that is to be paid back. */
export interface WithdrawalBillJsonVo {
  id: Id;
  planRepayDateString?: string;
  /** What is due, late fees included. */
  repayment?: Amount;
  lateFee?: Amount;
  /** What has been paid of it. */
  totalRepaymentAmount?: Amount;
  /** 1: on their birthday members pay no late fee; 2: no service fee. */
  birthday?: number | null;
  /** Due under the first of these rules. */
  lateAmount?: Amount;
  /** Due under the second. */
  discountAmount?: Amount;
  birthday_withdrawal?: Amount;
  /** "true" while a coupon can be used for it. */
  canUseCoupon?: string | null;
  /** A slip for it is under review. */
  certificateUpload?: boolean | null;
  /** What coins can pay; only that of the first bill counts. */
  pointsAmount?: Amount;
  pointDeductionTotal?: Amount;
  /** Earned with a shared moment that friends liked. */
  shareBillMomentDeductAmount?: Amount;
}

/** The unpaid draws, what lowers them, and the account to transfer to. */
export interface RepaymentConfirmInfo {
  withdrawalBillJsonVoList?: WithdrawalBillJsonVo[] | null;
  memberFreeCouponList?: MemberFreeCoupon[] | null;
  /** Waived, when a reduction was granted. */
  derateAmount?: Amount;
  /** Left to pay under the reduction, until `validDate`. */
  needRepaymentAmount?: Amount;
  validDate?: string | null;
  bankLogo?: string;
  bankName?: string;
  bankAccountNumber?: string;
  company?: string;
}

/** What became of one draw: the draw itself, fees and payments. */
export interface BillLine {
  id: Id;
  detailCategory?: string;
  amount?: Amount;
  operationTypeDateTH?: string;
  operationTypeDateString?: string;
}

export interface BillDetails {
  withdrawalBill?: { planRepayDateString?: string; repayment?: Amount } | null;
  withdrawalBillDetails?: BillLine[] | null;
}

/** What coins can do for the bills that a slip is for. */
export interface PointsDeduction {
  points?: Amount;
  /** They pay it all; no slip is needed with them. */
  full?: boolean;
  nonAmountTotal?: Amount;
  amountAfterDeduction?: Amount;
}

export interface DrawPointsDeduction extends PointsDeduction {
  shareBillMomentDeductAmount?: Amount;
  /** What the member reads once the slip has arrived. */
  estimateContent?: string | null;
  promotionalText?: string | null;
}
