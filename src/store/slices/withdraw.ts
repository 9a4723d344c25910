/*
 * Keeps the latest answers for the withdrawal and repayment screens. Every handler does the same:
 * it takes the payload out of the reply and puts it under one key, replacing what was there. The
 * reply's code is dropped on the way, so a screen that must know why a request was refused has to
 * look at the reply itself and not at this state.
 */
import { createSlice } from "../createSlice";

export const APPLY_LIST = "APPLY_LIST";
export const BANK_LIST = "BANK_LIST";
export const HISTORY_LIST = "HISTORY_LIST";
export const DETAIL_INFO = "DETAIL_INFO";
export const NOREPAYMENT_LIST = "NOREPAYMENT_LIST";
export const TOREPAYMENT_INFO = "TOREPAYMENT_INFO";
export const WITHBANK_NAME = "WITHBANK_NAME";
export const WITHBANK_CARD = "WITHBANK_CARD";
export const LUMORA_INDEX = "LUMORA_INDEX";
export const WITHBANK_GETSHOW = "WITHBANK_GETSHOW";
export const WITHDRAWAL_INDEXPAGE = "WITHDRAWAL_INDEXPAGE";
export const WITHDRAWAL_PAGE = "WITHDRAWAL_PAGE";
export const WITHDRAWALLEVEL = "WITHDRAWALLEVEL";
/**
 * From here down to the last type there are no handlers in this slice: uploads, changes to bank
 * cards, messages and deductions leave the state as it is. After adding or deleting a bank card,
 * the lists must be asked for again to show it.
 */
export const TOREPAYMENT_UPLOAD = "TOREPAYMENT_UPLOAD";
export const WITHBANK_DELETE = "WITHBANK_DELETE";
export const WITHBANK_EDIT = "WITHBANK_EDIT";
export const WITHBANK_ADD = "WITHBANK_ADD";
export const WITHDRAWAL_SENDMESSAGE = "WITHDRAWAL_SENDMESSAGE";
export const WITHDRAWAL_GETWITHDRAWAL = "WITHDRAWAL_GETWITHDRAWAL";
export const WITHDRAWAL_USERINFO = "WITHDRAWAL_USERINFO";
export const COUPON_DEDUCTION = "COUPON_DEDUCTION";
export const APPLY_LAST = "APPLY_LAST";
export const WITHDRAWAL_INTEGRAL_DEDUCTION = "WITHDRAWAL_INTEGRAL_DEDUCTION";

/** Each key holds the payload of one reply, and null before the first. */
export interface WithdrawState {
  /**
   * The payloads are kept as unknown, so each reader has to cast or check the shape before using a
   * field.
   */
  applyList: unknown;
  bankList: unknown;
  historyList: unknown;
  detailList: unknown;
  noRepaymentList: unknown;
  toRepaymentInfo: unknown;
  /**
   * Filled by WITHBANK_NAME; the key does not follow the name of its type.
   */
  person: unknown;
  bankCard: unknown;
  Lumora: unknown;
  getShow: unknown;
  withdrawalIndex: unknown;
  withdrawalPage: unknown;
  withdrawalLevel: unknown;
}

/**
 * Null marks a key whose request has not been answered yet. A reply without a payload later sets
 * undefined, so a test for missing data should cover both, as == null does.
 */
const initial: WithdrawState = {
  applyList: null,
  bankList: null,
  historyList: null,
  detailList: null,
  noRepaymentList: null,
  toRepaymentInfo: null,
  person: null,
  bankCard: null,
  Lumora: null,
  getShow: null,
  withdrawalIndex: null,
  withdrawalPage: null,
  withdrawalLevel: null,
};

export const withdraw = createSlice(initial, {
  [APPLY_LIST]: (reply) => ({ applyList: reply.payload }),
  [BANK_LIST]: (reply) => ({ bankList: reply.payload }),
  [HISTORY_LIST]: (reply) => ({ historyList: reply.payload }),
  // DETAIL_INFO lands in detailList, whatever shape the payload has.
  [DETAIL_INFO]: (reply) => ({ detailList: reply.payload }),
  [NOREPAYMENT_LIST]: (reply) => ({ noRepaymentList: reply.payload }),
  [TOREPAYMENT_INFO]: (reply) => ({ toRepaymentInfo: reply.payload }),
  [WITHBANK_NAME]: (reply) => ({ person: reply.payload }),
  [WITHBANK_CARD]: (reply) => ({ bankCard: reply.payload }),
  [LUMORA_INDEX]: (reply) => ({ Lumora: reply.payload }),
  [WITHBANK_GETSHOW]: (reply) => ({ getShow: reply.payload }),
  [WITHDRAWAL_INDEXPAGE]: (reply) => ({ withdrawalIndex: reply.payload }),
  [WITHDRAWAL_PAGE]: (reply) => ({ withdrawalPage: reply.payload }),
  // To keep a further reply, add its key to WithdrawState and to the initial state as well as a
  // handler here.
  [WITHDRAWALLEVEL]: (reply) => ({ withdrawalLevel: reply.payload }),
});
