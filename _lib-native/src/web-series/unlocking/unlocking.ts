import { atom, useAtomValue } from "jotai";

import { cells } from "../../cells/cells";
import { message } from "../../i18n/texts";
import { crashReporter } from "../../platform/crashReporter";
import { tellWhenLost } from "../../query/tellWhenLost";
import { RequestFailure } from "../../request/createHttpClient";
import { httpPost } from "../../request/httpClient";
import { addToast } from "../../toast/toast";
import { refreshCoins } from "../../wallet/refreshCoins";
import { closeBuyEpisodes, getCurrentBuyEpisodes } from "../feedCells";
import { feed } from "../recommendCurrent";
import { flushRecommendProps } from "../recommended";
import { flushWebSeriesAndWebisodes, flushWebSeriesPageInfo } from "../seriesData";
import { flushTheaterProps, theater } from "../theaterState";
import {
  clearMemberCardInfo,
  flushMemberEpisodeEligibilityAll,
  flushMemberEpisodeEligibilityInfo,
  forgetPaid,
} from "./membership";

const payingAtom = atom(false);

/** One of the three ways to pay is being gone; all others wait. */
export const usePaying = () => useAtomValue(payingAtom);

/**
 * A payment reloads the film under it, which takes the whole portal away: so it belongs to no screen,
 * and neither does what keeps a second one from being sent.
 */
async function payOnce(pay: () => Promise<void>): Promise<void> {
  if (cells.get(payingAtom)) return;
  cells.set(payingAtom, true);
  try {
    await pay();
  } catch (error) {
    // The person has been told what failed on its way.
    if (!(error instanceof RequestFailure)) crashReporter.report(error, { area: "unlocking" });
  } finally {
    cells.set(payingAtom, false);
  }
}

/** Nobody has asked for these to show: a word of theirs would cover the one about the payment. */
function reloadQuietly(): void {
  void feed.reload(true);
  void theater.reload(true);
}

function reloadFilms(): void {
  void flushRecommendProps();
  void flushTheaterProps();
}

function closePortalOf(seriesId: string | undefined): void {
  if (getCurrentBuyEpisodes().seriesId === seriesId) closeBuyEpisodes();
}

export const buyEpisode = (webSeriesId: string) =>
  payOnce(async () => {
    const refresh = (reload: () => void) => {
      void flushWebSeriesAndWebisodes(webSeriesId);
      reload();
      void flushMemberEpisodeEligibilityInfo(webSeriesId);
      void refreshCoins();
      void flushWebSeriesPageInfo();
      forgetPaid();
    };
    const reply = await tellWhenLost(
      httpPost("/api/v2/member/velko_consumption/buy_episode", { webSeriesId }),
      () => refresh(reloadQuietly),
      message("KjW1Sr"),
    );
    if (reply.code !== 0) {
      // It may be refused for having been bought already, from another phone or by a request sent twice.
      refresh(reloadQuietly);
      return addToast(reply.message ?? "");
    }
    addToast(message("zRlexp"));
    refresh(reloadFilms);
    closePortalOf(webSeriesId);
  });

export const buyCard = (memberCardType: string) =>
  payOnce(async () => {
    const { seriesId } = getCurrentBuyEpisodes();
    const refresh = (reload: () => void) => {
      reload();
      // The card opens them all, also the one whose own page has sold it.
      void flushWebSeriesAndWebisodes();
      void clearMemberCardInfo();
      void refreshCoins();
      void flushMemberEpisodeEligibilityAll();
      forgetPaid();
    };
    const reply = await tellWhenLost(
      httpPost("/api/v2/member/velko_consumption/buy_card", { memberCardType }),
      () => refresh(reloadQuietly),
      message("HwkzSy"),
    );
    if (reply.code !== 0) return addToast(reply.message ?? "");
    addToast(message("zRlexp"));
    refresh(reloadFilms);
    closePortalOf(seriesId);
  });

/** Whatever becomes of it, what is open now is asked for once the price is known anew. */
export async function exchangeWebSeriesRequest(webSeriesId: string) {
  const refresh = async (reload: () => void) => {
    forgetPaid();
    await flushMemberEpisodeEligibilityInfo(webSeriesId).catch(() => undefined);
    reload();
    void flushWebSeriesAndWebisodes(webSeriesId);
    void flushWebSeriesPageInfo();
  };
  const reply = await tellWhenLost(
    httpPost("/api/v2/member/web_series_coupon/exchange", { webSeriesId }),
    () => refresh(reloadQuietly),
    message("KjW1Sr"),
  );
  void refresh(reply.code === 0 ? reloadFilms : reloadQuietly);
  return reply;
}

export const exchangeCoupon = (webSeriesId: string) =>
  payOnce(async () => {
    try {
      const reply = await exchangeWebSeriesRequest(webSeriesId);
      closePortalOf(webSeriesId);
      addToast(reply.code === 0 ? reply.message : message("iaQ6km"));
    } catch (error) {
      // Without an answer nobody knows whether it failed; then the person has read where to look.
      const status = error instanceof RequestFailure ? error.details.status : undefined;
      if (status && status < 500) addToast(message("iaQ6km"));
      throw error;
    }
  });
