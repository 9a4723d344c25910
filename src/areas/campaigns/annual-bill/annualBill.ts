import { useMutation, useQuery } from "@tanstack/react-query";
import {
  addToast,
  type ApiEnvelope,
  defaultQueryClient,
  httpPost,
  message,
  onMemberLeft,
  refreshCoins,
  refreshWhenLost,
  stillMember,
  waitForRefreshes,
} from "lib-native";

import { flushMemberFreeCoupons } from "../freeCoupons";

type Reply<Payload> = ApiEnvelope<Payload | null | undefined>;

type FigureName =
  | "name"
  | "username"
  | "registerDate"
  | "registerDays"
  | "authedDate"
  | "memberStatus"
  | "accountLimit"
  | "currentAccountLimit"
  | "maxAmountLimit"
  | "businessNumber"
  | "businessAmountTotal"
  | "businessStatus"
  | "onTimeRepaymentNumber"
  | "billOverdueNumber"
  | "baseRanking"
  | "withdrawalNumber"
  | "withdrawalApplicationAmount"
  | "withdrawalGrade"
  | "overdueDerateAmount"
  | "savedTotalAmount"
  | "totalUseCardNUmber"
  | "totalBuyCardNumber"
  | "totalSendCardNumber"
  | "totalLotteryCardNumber"
  | "cardSavedTotalAmount"
  | "cardStatus"
  | "totalAmountOfFreeCoupons"
  | "totalAmountOfUsedFreeCoupons"
  | "totalAmountOfValidFreeCoupons"
  | "totalAmountOfSavedFreeCoupons"
  | "beginningOfYearVelko"
  | "incrementAmountVelko"
  | "instalmentIncrementVelko"
  | "withdrawalIncrementVelko"
  | "transferIncrementVelko"
  | "lotteryIncrementVelko"
  | "platformActiveIncrementVelko"
  | "signInIncrementVelko"
  | "spreadRewardVelko"
  | "consumptionVelko"
  | "endOfYearVelko"
  | "savedAmountVelko"
  | "velkoDeductionAmount"
  | "overdueLostVelko"
  | "spreadAmount"
  | "spreadExpendAmount"
  | "spreadWithdrawAmount"
  | "spreadExchangeVelkoAmount"
  | "earnRanking";

/** The member's year, each figure as it is shown. */
export interface MemberAnnualReport extends Partial<Record<FigureName, number | string | null>> {
  /** "OVERDUE_MORE_THAN_28" while a draw is that many days late. */
  withdrawalOverdueMoreThan28?: string | null;
  /** How well the member earns with invitations: "great", "good" or "normal". */
  spreadAmountLevel?: string | null;
  /** The reward for sharing the report has been received. */
  spreadShare?: boolean | null;
}

export interface AnnualReportInfo {
  memberAnnualReportSelfVo?: MemberAnnualReport | null;
}

export interface ShareActiveInfo {
  /** The member's invitation link. */
  shareUrl?: string;
  spreadText?: string;
  /** Names the member's report on the web. */
  urlToken?: string;
  /** Where shared reports stand; the shop's server where it is empty. */
  shareDomain?: string;
}

const reportKey = "/api/member/annualReport";

const coinActions = [
  "firstVelko",
  "secondVelko",
  "thirdVelko",
  "fourthVelko",
  "fifthVelko",
] as const;

export type CoinAction = (typeof coinActions)[number];
export type AnnualReportAction = CoinAction | "check" | "coupon" | "goLine" | "goBill";

const givesCoins = (action: AnnualReportAction) => coinActions.some((each) => each === action);

export const isLongOverdue = (report?: MemberAnnualReport | null) =>
  report?.withdrawalOverdueMoreThan28 === "OVERDUE_MORE_THAN_28";

export const useAnnualBillInfo = () => useQuery<Reply<AnnualReportInfo>>({ queryKey: [reportKey] });

export function flushAnnualBillInfo(): void {
  void defaultQueryClient.invalidateQueries({ queryKey: [reportKey] });
}

export const useShareActive = () =>
  useQuery<Reply<ShareActiveInfo>>({ queryKey: ["/api/member/shareActive"] });

export const useAnnualReportActionMutation = () =>
  useMutation({
    mutationFn: async ({ action }: { action: AnnualReportAction }) => {
      const refresh = () => {
        if (givesCoins(action)) void refreshCoins();
        if (action === "coupon") void flushMemberFreeCoupons();
      };
      const reply = await refreshWhenLost(
        httpPost<unknown>("/api/member/report/annual/action", { action }),
        refresh,
      );
      if (reply.payload === "success") refresh();
      return reply;
    },
  });

/** Sends an action and says what it brought, also when its screen has gone. */
export function useAnnualReportAction() {
  const { mutateAsync } = useAnnualReportActionMutation();

  return async (action: AnnualReportAction): Promise<void> => {
    const isThere = stillMember();
    // The request layer has told the person what failed on its way.
    const reply = await mutateAsync({ action }).catch(() => undefined);
    if (reply?.code !== 0 || !(await isThere())) return;
    const { payload } = reply;
    if (payload === "success" && (givesCoins(action) || action === "coupon")) {
      addToast(message("9shqgJ"));
    } else if (payload === "exist" && givesCoins(action)) addToast(message("tHwYUt"));
  };
}

/** So long a person needs to share something; the reward is asked for afterwards. */
const sharingTime = 10_000;

/** Runs later, wherever the member is by then, but not for somebody else. */
export function afterSharing(run: () => unknown): void {
  const timer = setTimeout(() => {
    stop();
    run();
  }, sharingTime);
  const stop = onMemberLeft(() => {
    clearTimeout(timer);
    stop();
  });
}

/** Asks for the reward for sharing the report; the report then says that it was received. */
export async function addAnnualReportVelko(): Promise<Partial<ApiEnvelope>> {
  const reply = await refreshWhenLost(httpPost("/api/member/addAnnualReportVelko"), refreshCoins);
  void refreshCoins();
  await waitForRefreshes(defaultQueryClient.invalidateQueries({ queryKey: [reportKey] }));
  return reply ?? {};
}
