import {
  defaultQueryClient,
  httpPost,
  message,
  readAnew,
  strings,
  useWrite,
  type Records,
  type Write,
} from "lib-native";

import { flushMemberFreeCoupons, freeCouponRecords } from "../campaigns/freeCoupons";
import { awardListKey, flushCashCollectionInfo } from "./cashCollection";
import { flushSpreadLevelExchangeShow, type SpreadLevelStatus } from "./spreadLevel";

/** Tells whether a reward has come. */
const awardRecords: Records = {
  title: () => strings("member_cashcollection_special_reward"),
  forget: () => defaultQueryClient.resetQueries({ queryKey: [awardListKey] }),
};

const refreshAccount = () => Promise.all([flushCashCollectionInfo(), readAnew(awardListKey)]);

/** Whoever stays sees, in `next`, what has come of it, with the account as it is then. */
const useClaim = <Payload = unknown>(
  path: string,
  next: Write<Payload>["next"],
  claim: Partial<Write<Payload>> = {},
) =>
  useWrite(path, () => ({
    send: () => httpPost<Payload>(path),
    changes: refreshAccount,
    records: awardRecords,
    spent: () => undefined,
    done: () => message("jTlrxI"),
    next,
    waits: true,
    ...claim,
  }));

/** Takes the new member's red envelope. Its row goes, and says enough. */
export const useReceiveRedEnvelope = () => useClaim("/api/member/receive", () => undefined);

export const useReceiveDirectReward = (next: () => void) =>
  useClaim("/api/member/spread/receive_direct_reward", next);

export const useReceiveDirectRewardFreeCoupon = (next: () => void) =>
  useClaim("/api/member/spread/receive_direct_reward_free_coupon", next, {
    changes: () => Promise.all([flushCashCollectionInfo(), flushMemberFreeCoupons()]),
    records: freeCouponRecords,
  });

type Show = (level: SpreadLevelStatus | null | undefined) => void;
type Step = Partial<Write<SpreadLevelStatus | null | undefined>>;

/** A challenge to find so many friends: it is joined, and later its reward received. */
const useLevelStep = (path: string, show: Show, step?: Step) =>
  useClaim<SpreadLevelStatus | null | undefined>(path, ({ payload }) => show(payload), {
    done: ({ payload }) => payload?.dialogMessageText,
    ...step,
  });

/** The challenge of the reward centre, which is part of the account's record. */
export const useSpreadLevelRecordJoinMutation = (show: Show) =>
  useLevelStep("/api/spread/level/record/join", show, {
    records: { title: () => strings("user_invite_rewards_withdraw"), forget: () => undefined },
  });

export const useSpreadLevelRecordReceiveMutation = (show: Show) =>
  useLevelStep("/api/spread/level/record/receive", show);

/** The one above the ways to spend commission. */
export const useSpreadLevelExchangeJoinMutation = (show: Show) =>
  useLevelStep("/api/spread/level/exchange/join", show, {
    changes: flushSpreadLevelExchangeShow,
    records: { title: () => message("aY3vi1"), forget: () => undefined },
  });

export const useSpreadLevelExchangeReceiveMutation = (show: Show) =>
  useLevelStep("/api/spread/level/exchange/receive", show, {
    changes: () => Promise.all([refreshAccount(), flushSpreadLevelExchangeShow()]),
  });
