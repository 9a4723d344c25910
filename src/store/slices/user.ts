/*
 * Holds the member's account data and a few replies about activities, help texts and scores. Just
 * four of the many types below have a handler; the rest only name requests and leave this state
 * alone. Each handler copies what it stores into a fresh object, so a key is never undefined, even
 * after a refused reply.
 */
import type { ApiEnvelope } from "lib-native";

import type { UserInfo } from "../userRecords";
import { createSlice, type Reply } from "../createSlice";

export const USER_INFO = "USER_INFO";
export const USER_LOGOUT = "USER_LOGOUT";
/**
 * The reward slice exports the same name with the same value, so a handler for it in either slice
 * would answer to both. Import it from one of them only, or the names clash.
 */
export const COUPON_RECEIVE = "COUPON_RECEIVE";
export const COUPON_CAMPAIN = "COUPON_CAMPAIN";
export const MEMBER_UP = "MEMBER_UP";
export const MODIFY_VALIDCODE = "MODIFY_VALIDCODE";
export const SENDMESSAGE = "SENDMESSAGE";
export const CASHCOLLECTIONINFO = "CASHCOLLECTIONINFO";
export const CASHCOLLECTIONWITHDRAWAL = "CASHCOLLECTIONWITHDRAWAL";
export const CASHCOLLECTIONHISTORY = "CASHCOLLECTIONHISTORY";
export const FINDALLBYMEMBERIDMONTHINFO = "FINDALLBYMEMBERIDMONTHINFO";

// No request action of this edition brings these
export const ACTIVR_INFO = "ACTIVR_INFO";
export const HELPCEBTER = "HELPCEBTER";
export const MEMBER_SCORE = "MEMBER_SCORE";
export const FORGET_PASSWORD = "FORGET_PASSWORD";
export const FORGET_GETCODE = "FORGET_GETCODE";
export const FORGET_VALIDCODE = "FORGET_VALIDCODE";
export const WINNINGLIST = "WINNINGLIST";
export const GETLUCKYDRAW = "GETLUCKYDRAW";
export const LUCKDRAWMEMBER = "LUCKDRAWMEMBER";
export const LUCKYDRAWPRIZELIST = "LUCKYDRAWPRIZELIST";
export const ACTIVEWITHDRAWAL = "ACTIVEWITHDRAWAL";
export const GOWITHDRAWAL = "GOWITHDRAWAL";
export const MEMBER_RECEIVE = "MEMBER_RECEIVE";
export const MEMBER_EXCHANGE_POINTS = "MEMBER_EXCHANGE_POINTS";
export const MEMBER_USERNEXTLEVELINFO = "MEMBER_USERNEXTLEVELINFO";

export interface UserState {
  /**
   * Partial because it starts as an empty object: code and payload are both missing until the
   * first reply, and a missing code is not the same as 0.
   */
  userInfo: Partial<ApiEnvelope<UserInfo | null>>;
  activeInfo: Reply;
  html: object;
  memberScore: Reply;
}

const initial: UserState = { userInfo: {}, activeInfo: {}, html: {}, memberScore: {} };

export const user = createSlice(initial, {
  // The copy is a new object each time, so whoever compares by reference sees a change even when
  // the account is the same.
  [USER_INFO]: (reply) => ({ userInfo: { ...reply } as UserState["userInfo"] }),
  [ACTIVR_INFO]: (reply) => ({ activeInfo: { ...reply } }),
  // Spreading undefined gives an empty object, so a reply without a payload clears html instead of
  // leaving the former text.
  [HELPCEBTER]: (reply) => ({ html: { ...(reply.payload as object | undefined) } }),
  [MEMBER_SCORE]: (reply) => ({ memberScore: { ...reply } }),
});
