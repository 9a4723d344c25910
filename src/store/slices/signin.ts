/*
 * Keeps the payload of the last SIGNIN_INFO reply; SIGNIN_SEND has no handler here.
 */
import { createSlice } from "../createSlice";

export const SIGNIN_INFO = "SIGNIN_INFO";
export const SIGNIN_SEND = "SIGNIN_SEND";

export interface SigninState {
  info: unknown;
}

export const signin = createSlice<SigninState>(
  { info: null },
  { [SIGNIN_INFO]: (reply) => ({ info: reply.payload }) },
);
