/*
 * Holds the latest replies for the bill screens, one key for each handled type, and a newer reply
 * replaces the older one. The types for payment authorisation, penalty and points deduction have
 * no handler here.
 */
import { createSlice, type Reply } from "../createSlice";

export const BILL_INDEX = "BILL_INDEX";
export const BILL_VIEW = "BILL_VIEW";
export const BILL_ORDERDETAIL = "BILL_ORDERDETAIL";
export const BILL_BILLSHISTORY = "BILL_BILLSHISTORY";
export const BILL_REPAYMENTSHISTORY = "BILL_REPAYMENTSHISTORY";
export const BILL_PAYMENTAUTH = "BILL_PAYMENTAUTH";
export const BILL_PENALTY = "BILL_PENALTY";
export const BILL_INTEGRAL_DEDUCTION = "BILL_INTEGRAL_DEDUCTION";

export interface BillListState {
  billIndexs: Reply;
  /**
   * The payload alone, unlike its neighbours, which hold the whole reply with its code.
   */
  billViews: unknown;
  billOrderDetail?: Reply;
  billsHistorys: Reply;
  billRepayMents: Reply;
}

const initial: BillListState = {
  billIndexs: {},
  billViews: {},
  billsHistorys: {},
  billRepayMents: {},
};

export const billList = createSlice(initial, {
  [BILL_INDEX]: (reply) => ({ billIndexs: reply }),
  [BILL_VIEW]: (reply) => ({ billViews: reply.payload }),
  // This key is missing from the initial state, so readers get undefined until the first reply.
  [BILL_ORDERDETAIL]: (reply) => ({ billOrderDetail: reply }),
  [BILL_BILLSHISTORY]: (reply) => ({ billsHistorys: reply }),
  [BILL_REPAYMENTSHISTORY]: (reply) => ({ billRepayMents: reply }),
});
