/*
 * Holds the queries and calls around a cash draw: the index page, the last draw, the checks before
 * a new one and the reminder of a raised limit. The hooks give no query function of their own, so
 * the query client's default has to load them, and each key is the server path. What is asked or
 * reported at the moment of an action goes straight through httpGet or httpPost instead.
 */
import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  httpGet,
  httpPost,
  refreshWhenLost,
  type ApiEnvelope,
} from "lib-native";

/** A refused request gets no payload. */
type Reply<Payload> = ApiEnvelope<Payload | null | undefined>;

export interface WithdrawalIndexPage {
  marqueeContent?: string;
  availableWithdrawalBalance?: number;
  withdrawableAmount?: number;
  memberDayTime?: string;
  memberDayMessage?: string;
}

/**
 * Exported because refreshCredit invalidates this entry after the credit has changed; a key
 * written out a second time could drift apart from it.
 */
export const withdrawalIndexPageKey = "/api/withdrawal/getWithdrawalIndexPage";

export const useWithdrawalIndexPage = () =>
  useQuery<Reply<WithdrawalIndexPage>>({ queryKey: [withdrawalIndexPageKey] });

export type DrawState =
  | "WAITINGFORPAYMENT"
  | "TOBEAUDITED"
  | "WAIT_AUDIT"
  | "NO_PAYMENT"
  | "OVERDUE"
  | "OUTOFPAYMENT"
  | "REJECTED"
  | "OUTOFPAYMENTFAIL"
  | "ALREADY_PAYMENT";

export interface LastWithdrawDetail {
  /** Absent where the member has never drawn. */
  id?: number | string;
  applicationAmount?: number;
  createdDateTH?: string;
  stateName?: DrawState;
  /** The state in words. */
  detailStatus?: string;
  rejectionDetail?: string;
}

export const lastWithdrawDetailKey = "/api/withdrawal/lastWithdrawDetail";

export const useLastWithdrawDetail = () =>
  useQuery<Reply<LastWithdrawDetail>>({ queryKey: [lastWithdrawDetailKey] });

/** What stands between the member and a draw; "NOBLACK" is nothing. */
export type DrawCheck =
  | "NOBLACK"
  | "BILLMONTH"
  | "WITHDRAWALBILL"
  | "PROMOTE"
  | "BLACK"
  | "No_Multiple_Withdrawals"
  | "VOUCHER";

export interface DrawUserInfo {
  status?: DrawCheck;
  /** Notices that the member has to see first. */
  intimacyList?: { content?: string }[];
}

/**
 * Bypasses the query cache, so a call made right before a draw does not get a cached query result.
 */
export const getUserInfo = () =>
  httpGet<DrawUserInfo | null | undefined>("/api/withdrawal/getUserInfo");

/** The member has seen the notice. */
export const saveIIntimacyRecord = () => httpPost("/api/withdrawal/saveIIntimacyRecord");

export interface WithdrawalLevelPrivilege {
  currentLevel?: "S" | "A" | "B" | "C" | "D" | "E";
}

/**
 * With enabled false nothing is loaded and data stays undefined unless the cache already holds it.
 */
export const useWthdrawalLevelPrivilege = (enabled = true) =>
  useQuery<Reply<WithdrawalLevelPrivilege>>({
    queryKey: ["/api/withdrawal/withdrawalLevelPrivilege"],
    enabled,
  });

export interface CreditLimitIncreaseReminder {
  id?: number | string;
  reminder?: boolean;
  /** These two choose the picture. */
  reminderType?: string;
  beUserReminderType?: string;
}

const reminderKey = "/api/withdrawal/ceditLimitIncreaseReminder";

export const useCeditLimitIncreaseReminder = (enabled = true) =>
  useQuery<Reply<CreditLimitIncreaseReminder>>({ queryKey: [reminderKey], enabled });

/**
 * Marks the cached reminder as stale, and a mounted, enabled query loads it again at once. It
 * returns a promise, so callers choose whether to wait.
 */
const flushReminder = () => defaultQueryClient.invalidateQueries({ queryKey: [reminderKey] });

/** The member has seen the reminder. */
export async function withdrawalModifyReminder(id?: number | string) {
  // A missing id is sent as an empty string, while an id of 0 stays 0, because ?? replaces just
  // null and undefined.
  const reply = await refreshWhenLost(
    httpPost("/api/withdrawal/modifyReminder", { id: id ?? "" }),
    flushReminder,
  );
  // Not awaited, so the caller gets the reply without waiting for the reminder to load again. If
  // the post throws, this line is not reached.
  void flushReminder();
  return reply;
}
