/*
 * Builds the requests about the member's own account, from the user record and the password to
 * coupons and cash withdrawals. Each function hands a path and a type from the user slice to
 * createAction. A withdrawal takes two of them in order: userSendMessgae replies with a
 * phoneCaptchaId, and cashCollectionWithdrawal has a field for it beside the captcha.
 */
import type { CouponCampaign } from "../memberRecords";
import type { UserInfo } from "../userRecords";
import {
  API_CASHCOLLECTIONHISTORY,
  API_CASHCOLLECTIONINFO,
  API_CASHCOLLECTIONWITHDRAWAL,
  API_COUPON_CAMPAIN,
  API_COUPON_RECEIVE,
  API_FINDALLBYMEMBERIDMONTHINFO,
  API_MEMBER_UP,
  API_MODIFY_PASSWORD,
  API_USERINFO,
  API_USER_LOGOUT,
  API_WITHDRAWAL_SENDMESSAGE,
} from "../apiPaths";
import { createAction } from "../createAction";
import {
  CASHCOLLECTIONHISTORY,
  CASHCOLLECTIONINFO,
  CASHCOLLECTIONWITHDRAWAL,
  COUPON_CAMPAIN,
  COUPON_RECEIVE,
  FINDALLBYMEMBERIDMONTHINFO,
  MEMBER_UP,
  MODIFY_VALIDCODE,
  SENDMESSAGE,
  USER_INFO,
  USER_LOGOUT,
} from "../slices/user";

type Id = number | string;

/**
 * Concerns the server's side; the keys on the phone are removed by forgetLogin in memberCaches,
 * which is meant to run after the server has logged the member out.
 */
export const dispatchLogout = () => createAction({ url: API_USER_LOGOUT, type: USER_LOGOUT });

export const dispatchUserInfo = () =>
  createAction<UserInfo | null>({ url: API_USERINFO, type: USER_INFO });

/** Pictures of the member's papers by the server's field names, and the e-mail address. */
export const dispatchMemberUp = (payload: Record<string, string | undefined>) =>
  createAction({ url: API_MEMBER_UP, method: "POST", type: MEMBER_UP, payload });

/**
 * The new password goes along twice, and the two are not compared here, so a form that wants them
 * equal has to check before it calls.
 */
export const dispatchmodify = (payload: {
  currentPassword: string;
  newPassword: string;
  rePassword: string;
}) => createAction({ url: API_MODIFY_PASSWORD, method: "POST", type: MODIFY_VALIDCODE, payload });

export const dispatchCampain = () =>
  createAction<CouponCampaign | null | undefined>({
    url: API_COUPON_CAMPAIN,
    type: COUPON_CAMPAIN,
  });

export const dispatchCampainReceive = (payload: { couponId?: Id; campainId?: Id }) =>
  createAction({ url: API_COUPON_RECEIVE, method: "POST", type: COUPON_RECEIVE, payload });

/**
 * The caller names the shape of the reply. That is a promise to the type checker only: nothing is
 * tested at run time, and null stays possible.
 */
export const dispatchCashCollectionInfo = <Info = unknown>() =>
  createAction<Info | null>({ url: API_CASHCOLLECTIONINFO, type: CASHCOLLECTIONINFO });

export const userSendMessgae = () =>
  createAction<{ phoneCaptchaId?: string } | null>({
    url: API_WITHDRAWAL_SENDMESSAGE,
    method: "POST",
    type: SENDMESSAGE,
  });

export const cashCollectionWithdrawal = (payload: {
  captcha: string;
  applicationAmount: Id;
  bankCardId?: Id;
  /**
   * Optional because the reply of userSendMessgae may be null or lack the id.
   */
  phoneCaptchaId?: string;
}) =>
  createAction({
    url: API_CASHCOLLECTIONWITHDRAWAL,
    method: "POST",
    type: CASHCOLLECTIONWITHDRAWAL,
    payload,
  });

/**
 * Null is a possible reply beside an empty list, so a caller has to allow for it before mapping
 * the rows.
 */
export const cashCollectionHistory = <Row = unknown>() =>
  createAction<Row[] | null>({ url: API_CASHCOLLECTIONHISTORY, type: CASHCOLLECTIONHISTORY });

export const dispatchCashMonthInfo = <Row = unknown>() =>
  createAction<Row[] | null>({
    url: API_FINDALLBYMEMBERIDMONTHINFO,
    type: FINDALLBYMEMBERIDMONTHINFO,
  });
