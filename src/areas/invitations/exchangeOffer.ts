import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, shortCachedConfig, type ApiEnvelope } from "lib-native";

import { refreshCredit } from "../credit/refreshCredit";
import { flushCashCollectionInfo } from "./cashCollection";
import { flushExchangeConsumeRecords } from "./consumeRecords";
import { exchangeReward } from "./exchangeReward";

/** What commission buys beside coins, coupons and cards: credit limit, or a verification that passes. */
export interface SpreadExchangeInfo {
  /** Without it there is neither offer. */
  active?: boolean;
  /** "UN_AUTH" for a member who is not verified. */
  authStatus?: string | null;
  /** What both offers are paid from. */
  spreadAmountBalance?: number;
  /** Not empty: credit limit is on offer. */
  exchangeLimitButtonText?: string;
  /** What each sum of commission, in whole baht, adds to the limit. */
  exchangeLimitOptions?: Record<string, number | string> | null;
  /** Not empty: the right to pass directly is on offer. */
  passDirectButtonText?: string;
  minPassDirectBalance?: number;
  /** The member has bought that right and not used it yet. */
  existPending?: boolean;
  personName?: string;
  mobile?: string;
  idCardNo?: string;
  shareButtonText?: string;
  shareButtonUrl?: string;
}

const exchangeInfoKey = "/api/v2/member/spread/exchange/getExchangeInfo";

export const useCashCollectionToLimitOrPassDirect = () =>
  useQuery<ApiEnvelope<SpreadExchangeInfo | null | undefined>>({
    queryKey: [exchangeInfoKey],
    ...shortCachedConfig,
  });

export const flushCashCollectionToLimitOrPassDirect = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [exchangeInfoKey] });

const exchange = (path: string, fields: object) =>
  exchangeReward(
    path,
    fields,
    flushCashCollectionInfo,
    flushCashCollectionToLimitOrPassDirect,
    flushExchangeConsumeRecords,
    refreshCredit,
  );

/** Buys credit limit for the commission of one of the options. */
export const exchangeLimitAction = (exchangeAmount: number) =>
  exchange("/api/v2/member/spread/exchange/exchangeLimit", { exchangeAmount });

/** Buys the right to pass the next verification directly. */
export const exchangePassDirectAction = () =>
  exchange("/api/v2/member/spread/exchange/exchangePassDirect", {});
