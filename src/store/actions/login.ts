import {
  API_CHECKREGISTERSTATUS,
  API_LOGIN_MEMBERLOGIN,
  API_LOGIN_SUBMIT,
  API_LOGIN_TYPES,
  API_SENDNEWREGISTERCODE,
} from "../apiPaths";
import { createAction } from "../createAction";
import {
  LOGIN_MEMBERLOGIN,
  LOGIN_SUBMIT,
  LOGIN_TYPES,
  MEMBER_CHECKREGISTERSTATUS,
  MEMBER_SENDNEWREGISTERCODE,
} from "../slices/login";

export interface LoginForm {
  username: string;
  password: string;
  /** Both only while the server asks for the characters of a picture. */
  captchaId?: number;
  captcha?: string;
}

export const memberLogin = (payload: LoginForm) =>
  createAction({
    url: API_LOGIN_MEMBERLOGIN,
    method: "POST",
    type: LOGIN_MEMBERLOGIN,
    payload,
    logsIn: true,
  });

/** "register" when a number that has an account is registered once more. */
export type RegisterMode = "register" | null;

export interface RegisterForm {
  mobile: string;
  password: string;
  phoneCaptcha: string;
  phoneCaptchaId: string;
  business: string;
  channel: string;
  mode: RegisterMode;
}

export const publicSubmit = (payload: RegisterForm) =>
  createAction({
    url: API_LOGIN_SUBMIT,
    method: "POST",
    type: LOGIN_SUBMIT,
    payload,
    logsIn: true,
  });

/** The names of the forms that ask for the characters of a picture. */
export const getCaptchaTypes = (payload = {}) =>
  createAction<string[] | null>({ url: API_LOGIN_TYPES, type: LOGIN_TYPES, payload });

/** "register" for a free number; every other answer names what its owner may do instead. */
export const dispatchCheckMemberRegister = (payload: { mobile: string }) =>
  createAction<string | null>({
    url: API_CHECKREGISTERSTATUS,
    type: MEMBER_CHECKREGISTERSTATUS,
    payload,
  });

export const dispatchSendNewRegisterCode = (payload: { mobile: string; mode: RegisterMode }) =>
  createAction<{ phoneCaptchaId?: string } | null>({
    url: API_SENDNEWREGISTERCODE,
    method: "POST",
    type: MEMBER_SENDNEWREGISTERCODE,
    payload,
  });
