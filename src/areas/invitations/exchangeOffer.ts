import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, httpPost, shortCachedConfig, type ApiEnvelope } from "lib-native";

import { refreshCredit } from "../credit/refreshCredit";
import { flushCashCollectionInfo } from "./cashCollection";
import { flushExchangeConsumeRecords } from "./consumeRecords";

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

/** Buys credit limit for the commission of one of the options. */
export const exchangeLimitAction = (exchangeAmount: number) =>
  httpPost("/api/v2/member/spread/exchange/exchangeLimit", { exchangeAmount });

/** Buys the right to pass the next verification directly. */
export const exchangePassDirectAction = () =>
  httpPost("/api/v2/member/spread/exchange/exchangePassDirect");

/** Everything that shows what such an exchange has taken, or brought. */
export const refreshExchange = () =>
  Promise.all([
    flushCashCollectionInfo(),
    flushCashCollectionToLimitOrPassDirect(),
    flushExchangeConsumeRecords(),
    refreshCredit(),
  ]);
