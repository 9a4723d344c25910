import { useMutation } from "@tanstack/react-query";
import { httpPost } from "lib-native";

import { flushMemberFreeCoupons } from "../../campaigns/freeCoupons";
import { flushCardList } from "../../credit/cards/cardQueries";
import { thenRefresh } from "../../invitations/thenRefresh";

export type BenefitType = "WEB_SERIES_COUPON" | "FREE_COUPON" | "WITHDRAWAL_CARD";

export const receiveFreeBenefit = (benefitType: BenefitType) =>
  thenRefresh(
    httpPost("/api/v2/member/withdrawal-benefit/receive", { benefitType }),
    flushMemberFreeCoupons,
    flushCardList,
  );

export const useReceiveFreeBenefit = () => useMutation({ mutationFn: receiveFreeBenefit });
