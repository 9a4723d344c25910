import { useMutation } from "@tanstack/react-query";
import { httpPost } from "lib-native";

export type BenefitType = "WEB_SERIES_COUPON" | "FREE_COUPON" | "WITHDRAWAL_CARD";

export const receiveFreeBenefit = (benefitType: BenefitType) =>
  httpPost("/api/v2/member/withdrawal-benefit/receive", { benefitType });

export const useReceiveFreeBenefit = () => useMutation({ mutationFn: receiveFreeBenefit });
