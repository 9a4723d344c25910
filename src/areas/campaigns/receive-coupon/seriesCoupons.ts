/*
 * Reads and receives the coupon of a drama campaign, with one path serving as request address and
 * as the first part of the cache key.
 */
import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, httpPost, type ApiEnvelope } from "lib-native";

import type { CouponReceiveState } from "../freeCoupons";

const receiveKey = "/api/v2/public/member/web_series_coupon/receive";

/**
 * Without a channel nothing is fetched, and isLoading stays false, so the page does not wait for
 * ever.
 */
export const useReceiveCoupon = (channel?: string) =>
  useQuery<ApiEnvelope<CouponReceiveState | null | undefined>>({
    queryKey: [receiveKey, { channel }],
    enabled: !!channel,
  });

export const flushReceiveCoupon = (channel?: string) =>
  defaultQueryClient.invalidateQueries({ queryKey: [receiveKey, { channel }] });

export const receiveSeriesCoupon = (coupon: Pick<CouponReceiveState, "channel">) =>
  httpPost<CouponReceiveState | null>(receiveKey, coupon);
