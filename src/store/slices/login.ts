/*
 * Keeps the last member login reply whole, so that readers can look at its code as well as its
 * payload. The other types have no handler here and leave no trace in this state.
 */
import { createSlice, type Reply } from "../createSlice";

export const LOGIN_MEMBERLOGIN = "LOGIN_MEMBERLOGIN";
export const LOGIN_SUBMIT = "LOGIN_SUBMIT";
export const LOGIN_TYPES = "LOGIN_TYPES";
export const MEMBER_CHECKREGISTERSTATUS = "MEMBER_CHECKREGISTERSTATUS";
export const MEMBER_SENDNEWREGISTERCODE = "MEMBER_SENDNEWREGISTERCODE";

// No request action of this edition brings these
export const SHARE_REGISTER = "SHARE_REGISTER";
export const LOGIN_CODE = "LOGIN_CODE";

export interface LoginState {
  memberLogin: Reply;
}

export const login = createSlice<LoginState>(
  { memberLogin: {} },
  { [LOGIN_MEMBERLOGIN]: (reply) => ({ memberLogin: reply }) },
);
