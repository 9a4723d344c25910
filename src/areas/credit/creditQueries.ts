import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  httpPost,
  longCachedConfig,
  shortRefetchConfig,
  type ApiEnvelope,
} from "lib-native";

import { creditInfoKey } from "./creditInfoKey";

/** A refused request gets no payload. */
type Reply<Payload> = ApiEnvelope<Payload | null | undefined>;

const flush = (key: string) => defaultQueryClient.invalidateQueries({ queryKey: [key] });

/**
 * How far the verification is. "AGAIN_AUTH" is "AUTH_ING" after a rejection; only "AUTH" opens the
 * credit.
 */
export type AuthStatus = "UN_AUTH" | "AUTH_ING" | "AGAIN_AUTH" | "REJECT" | "AUTH";

export interface CreditInfo {
  /** Absent or 0: nobody is logged in. */
  userId?: number | string;
  authStatus?: AuthStatus | "" | null;
  /** Whether cash draws are offered, to members who have the credit features. */
  showButton?: boolean;
  hasNewUserWithdrawal?: boolean;
  creditShowScore?: number | string;
  creditUpdateDate?: string;
  /** What is left of the limit. */
  amountBalance?: number;
  amountLimit?: number;
  /** "202701" */
  currentMonthName?: string;
  everBillMonth?: boolean;
  /** Why the member cannot draw now. */
  pointMessage?: string;
  buttonText?: string;
  buttonAppUrl?: string;
}

export const useCreditAndWithdrawInfo = () =>
  useQuery<Reply<CreditInfo>>({ queryKey: [creditInfoKey], ...longCachedConfig });

export const flushCreditAndWithdrawInfo = () => flush(creditInfoKey);

/** A member card that the member has won, to be had for nothing or at a special price. */
export interface CardLotteryStatus {
  lotteryActive?: boolean;
  lotteryDialog?: boolean;
  lotteryResult?: "CARD_RECEIVE" | "CARD_DISCOUNT_BUY";
  discountPrice?: number | string;
}

const cardLotteryKey = "/api/member/withdrawal/checkCardLotteryStatus";

/** The phone keeps under it the day on which the credit tab is to offer the card, or "". */
export const checkCardLotteryStatusKey = "checkCardLotteryStatusKey";

export const useCardLotteryStatus = () =>
  useQuery<Reply<CardLotteryStatus>>({ queryKey: [cardLotteryKey], ...shortRefetchConfig });

export const flushCardLotteryStatus = () => flush(cardLotteryKey);

/** Nothing is offered by the former status while nobody knows what has become of the card. */
export const forgetCardLotteryStatus = () =>
  defaultQueryClient.resetQueries({ queryKey: [cardLotteryKey] });

/** Takes the card that was won. */
export const receiveActiveCard = () => httpPost("/api/member/withdrawal/receiveActiveCard");

export interface CreditPopUpWindow {
  /** Without it there is no window. */
  upMessage?: string;
  creditPopUpWindowType?:
    "UN_AUTH" | "OLD_USER_NO_BUSINESS" | "AUDIT_REJECT" | "AUDIT_A" | "AUDIT_B_E";
}

const popUpWindowKey = "/api/public/credit_pop_up_window";

export const useCreditPopUpWindowInfo = (enabled = true) =>
  useQuery<Reply<CreditPopUpWindow>>({ queryKey: [popUpWindowKey], enabled });

export const flushCreditPopUpWindow = () => flush(popUpWindowKey);

/** Takes the coupon that the window offers. */
export const creditPopUpWindowFreeCoupon = () =>
  httpPost("/api/member/free_coupon/creditPopUpWindowFreeCoupon");
