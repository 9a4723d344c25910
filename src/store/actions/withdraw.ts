/*
 * Builds the request actions for cash draws, bank cards, draw bills and the checks on who may
 * draw. Calling one of these functions sends nothing: it returns what `createAction` made, and the
 * request goes out when that is dispatched to `legacyStore`. The reply is then dispatched under
 * the action's `type`, and the promise gives the same reply to the screen. Without a `method` the
 * request is a GET with its payload as the query; a POST carries it as the body. No state is kept
 * here, so the order of the steps of a draw is up to the callers.
 */
import type { UserInfo } from "../userRecords";
import {
  API_APPLY_LIST,
  API_GETSHOW,
  API_LUMORAINDEX,
  API_MEMBER_FREE_COUPON_DEDUCTION,
  API_NOREPAYMENT_LIST,
  API_USERINFO,
  API_WITHBANK_ADD,
  API_WITHBANK_CARD,
  API_WITHBANK_DELETE,
  API_WITHBANK_EDIT,
  API_WITHBANK_LIST,
  API_WITHBANK_NAME,
  API_WITHDARW_TOREPAYMENT,
  API_WITHDARW_UPLOADREPAYMENT,
  API_WITHDRAWAL_GETWITHDRAWAL,
  API_WITHDRAWAL_INDEXPAGE,
  API_WITHDRAWAL_INTEGRAL_DEDUCTION,
  API_WITHDRAWAL_PAGE,
  API_WITHDRAWAL_SENDMESSAGE,
  API_WITHDRAWAL_USERINFO,
  API_WITHDRAWAL_WITHDRAWALLEVEL,
  API_WITHDRAW_LAST,
  API_WITHHISTORY_DETAIL,
  API_WITHHISTORY_LIST,
} from "../apiPaths";
import { createAction } from "../createAction";
import { USER_INFO } from "../slices/user";
import {
  APPLY_LAST,
  APPLY_LIST,
  BANK_LIST,
  COUPON_DEDUCTION,
  DETAIL_INFO,
  HISTORY_LIST,
  LUMORA_INDEX,
  NOREPAYMENT_LIST,
  TOREPAYMENT_INFO,
  TOREPAYMENT_UPLOAD,
  WITHBANK_ADD,
  WITHBANK_CARD,
  WITHBANK_DELETE,
  WITHBANK_EDIT,
  WITHBANK_GETSHOW,
  WITHBANK_NAME,
  WITHDRAWALLEVEL,
  WITHDRAWAL_GETWITHDRAWAL,
  WITHDRAWAL_INDEXPAGE,
  WITHDRAWAL_INTEGRAL_DEDUCTION,
  WITHDRAWAL_PAGE,
  WITHDRAWAL_SENDMESSAGE,
  WITHDRAWAL_USERINFO,
} from "../slices/withdraw";
import type {
  BankCardList,
  DrawApplication,
  DrawForm,
  WithdrawalPageInfo,
  WithdrawBankCard,
} from "../withdrawRecords";

/**
 * Both forms are accepted, so compare ids with care: `7 === "7"` is false.
 */
type Id = number | string;

// Draws
export const dispatchgetWithdrawalIndexPage = () =>
  createAction({ url: API_WITHDRAWAL_INDEXPAGE, type: WITHDRAWAL_INDEXPAGE });

/**
 * Not to be confused with `dispatchUserInfos`, which asks another endpoint and stores its reply
 * under `USER_INFO`.
 */
export const dispatchUseInfo = () =>
  createAction({ url: API_WITHDRAWAL_USERINFO, type: WITHDRAWAL_USERINFO });

/**
 * `newCard` is a literal type, so the compiler refuses any other text, and `bankCardId` must be a
 * number here, unlike an `Id`.
 */
export const dispatchgetWithdrawalPage = (payload: { bankCardId: number; newCard: "newCard" }) =>
  createAction<WithdrawalPageInfo | null>({
    url: API_WITHDRAWAL_PAGE,
    type: WITHDRAWAL_PAGE,
    payload,
  });

/**
 * Sent without a body. Both the payload and its `phoneCaptchaId` may be missing, so check for the
 * id before building on it.
 */
export const dispatchgetSendMessgae = () =>
  createAction<{ phoneCaptchaId?: string } | null>({
    url: API_WITHDRAWAL_SENDMESSAGE,
    method: "POST",
    type: WITHDRAWAL_SENDMESSAGE,
  });

/** The reply's payload is the number of the new draw. */
export const dispatchgetGetwithdrawal = (payload: DrawForm) =>
  createAction<Id | null>({
    url: API_WITHDRAWAL_GETWITHDRAWAL,
    method: "POST",
    type: WITHDRAWAL_GETWITHDRAWAL,
    payload,
  });

export const dispatchApplyList = () =>
  createAction<DrawApplication[] | null>({ url: API_APPLY_LIST, type: APPLY_LIST });

/**
 * No payload type is given, so it is `unknown` and has to be narrowed before a field is read.
 */
export const dispatchLastWithdraw = () =>
  createAction({ url: API_WITHDRAW_LAST, type: APPLY_LAST });

export const dispatchwithdrawalLevel = () =>
  createAction<{ currentLevel?: string } | null>({
    url: API_WITHDRAWAL_WITHDRAWALLEVEL,
    type: WITHDRAWALLEVEL,
  });

// Bank cards
export const dispatchBankList = () =>
  createAction<BankCardList | null>({ url: API_WITHBANK_LIST, type: BANK_LIST });

/** The name that the member's bank accounts must be in. */
export const dispatchPersonName = () =>
  createAction<string | null>({ url: API_WITHBANK_NAME, type: WITHBANK_NAME });

/**
 * Null can come at two levels: the whole payload, or the card inside it.
 */
export const dispatchBankCard = (payload: { id: Id }) =>
  createAction<{ withdrawBankCard?: WithdrawBankCard | null } | null>({
    url: API_WITHBANK_CARD,
    type: WITHBANK_CARD,
    payload,
  });

/**
 * Adding and editing share these fields, so a required field added here is demanded of both
 * callers.
 */
export interface BankCardFields {
  /**
   * Kept as text because a number would drop leading zeros: "0123" would become 123.
   */
  bankNo: string;
  code: string;
  bankName: string;
}

/**
 * Sends this one request; the list is not asked for again unless `dispatchBankList` is dispatched
 * too.
 */
export const dispatchAddBank = (payload: BankCardFields) =>
  createAction({ url: API_WITHBANK_ADD, method: "POST", type: WITHBANK_ADD, payload });

/**
 * The type asks for all the fields beside the `id`, also when just one of them has changed.
 */
export const dispatchEditBank = (payload: BankCardFields & { id: Id }) =>
  createAction({ url: API_WITHBANK_EDIT, method: "POST", type: WITHBANK_EDIT, payload });

export const dispatchDeleteBank = (payload: { id: Id }) =>
  createAction({ url: API_WITHBANK_DELETE, method: "POST", type: WITHBANK_DELETE, payload });

// Draw bills. Several bills are named by their numbers, joined by ",".
export const dispatchNorepaymentList = <Bills = unknown>() =>
  createAction<Bills | null>({ url: API_NOREPAYMENT_LIST, type: NOREPAYMENT_LIST });

/**
 * `Bills` is the caller's word for the shape; nothing checks it at run time.
 */
export const dispatchHistoryList = <Bills = unknown>() =>
  createAction<Bills | null>({ url: API_WITHHISTORY_LIST, type: HISTORY_LIST });

export const dispatchHistoryDetail = <Details = unknown>(payload: { billId: Id }) =>
  createAction<Details | null>({ url: API_WITHHISTORY_DETAIL, type: DETAIL_INFO, payload });

/**
 * For bills 3 and 8 pass `[3, 8].join(",")`, which is "3,8"; an array is refused by the type.
 */
export const dispatchToRepaymentinfo = <Info = unknown>(payload: { withdrawalBillIds: string }) =>
  createAction<Info | null>({
    url: API_WITHDARW_TOREPAYMENT,
    type: TOREPAYMENT_INFO,
    payload,
  });

export const withdrawalPointAmount = <Deduction = unknown>(payload: {
  withdrawalBillIds: string;
}) =>
  createAction<Deduction | null>({
    url: API_WITHDRAWAL_INTEGRAL_DEDUCTION,
    type: WITHDRAWAL_INTEGRAL_DEDUCTION,
    payload,
  });

/** Proves that draw bills are paid: by the address of a slip, by coins, or by both. */
export const dispatchUploadWith = (payload: {
  /**
   * Required by the type, so a caller who pays with coins alone must still pass a string.
   */
  photoPath: string;
  withdrawalBillIds: string;
  consumptionPoints: Id;
}) =>
  createAction({
    url: API_WITHDARW_UPLOADREPAYMENT,
    method: "POST",
    type: TOREPAYMENT_UPLOAD,
    payload,
  });

/**
 * Takes a single bill, not a joined list as the repayment actions do.
 */
export const dispatchCouponDeduction = (payload: { billId: Id; couponId: Id }) =>
  createAction({
    url: API_MEMBER_FREE_COUPON_DEDUCTION,
    method: "POST",
    type: COUPON_DEDUCTION,
    payload,
  });

// Who may draw; asked in silence
export const dispatchLumoraIndex = () =>
  createAction({ url: API_LUMORAINDEX, type: LUMORA_INDEX, status: true });

export const dispatchGetShow = () =>
  createAction({ url: API_GETSHOW, type: WITHBANK_GETSHOW, status: true });

/**
 * Lands under the user slice's type, not a draw one. A refused reply is stored as well and takes
 * the place of the user info held before, so check the reply's code.
 */
export const dispatchUserInfos = () =>
  createAction<UserInfo | null>({ url: API_USERINFO, type: USER_INFO, status: true });
