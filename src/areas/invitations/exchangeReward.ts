import { httpPost, message, tellWhenLost, type ApiEnvelope } from "lib-native";

import { forgetExchangeConsumeRecords } from "./consumeRecords";
import { thenRefresh } from "./thenRefresh";

/** An exchange covers the screen until it is answered; after so long its reply counts as lost. */
const patience = 60_000;

/**
 * Spends commission. The caller hears the outcome, a failure too, once everything that shows the
 * commission or what it buys is up to date. After a lost reply the person is told where to look.
 */
export async function exchangeReward(
  path: string,
  fields: object,
  ...refreshes: (() => Promise<unknown>)[]
): Promise<ApiEnvelope> {
  const giveUp = new AbortController();
  const timer = setTimeout(() => giveUp.abort(), patience);
  const exchange = httpPost(path, fields, { signal: giveUp.signal }).finally(() => {
    clearTimeout(timer);
    void forgetExchangeConsumeRecords();
  });
  return thenRefresh(
    // The refreshes below follow a lost reply as well.
    tellWhenLost(exchange, () => undefined, message("PchGE0")),
    ...refreshes,
  );
}
