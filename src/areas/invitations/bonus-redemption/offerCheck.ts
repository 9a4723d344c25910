import { compareAmounts } from "lib-native";

import type { SpreadExchangeInfo } from "../exchangeOffer";

/** So much commission for so much credit limit, both in whole baht. */
export interface LimitOption {
  key: number;
  value: number;
}

export const noOption: LimitOption = { key: 0, value: 0 };

export interface OfferCheck {
  /** What the balance pays for. */
  limit?: LimitOption;
  passDirect?: boolean;
  /** What it would have to hold for the rest. */
  missing?: number;
}

export const limitOptions = ({ exchangeLimitOptions }: SpreadExchangeInfo): LimitOption[] =>
  Object.entries(exchangeLimitOptions ?? {})
    .map(([key, value]) => ({ key: parseInt(key, 10), value: parseInt(String(value), 10) }))
    .sort((one, other) => one.key - other.key);

/** Tests both offers against the balance, the limit only once an option is chosen. */
export function checkExchangeBalance(offer: SpreadExchangeInfo, chosen: LimitOption): OfferCheck {
  const { spreadAmountBalance: balance, minPassDirectBalance: price = 0 } = offer;
  const pays = (amount: number) =>
    compareAmounts(balance, 0) > 0 && compareAmounts(balance, amount) >= 0;
  const check: OfferCheck = {};
  if (offer.exchangeLimitButtonText && chosen.key > 0) {
    if (pays(chosen.key)) check.limit = chosen;
    else check.missing = chosen.key;
  }
  if (offer.passDirectButtonText) {
    if (pays(price)) check.passDirect = true;
    else check.missing = price;
  }
  return check;
}
