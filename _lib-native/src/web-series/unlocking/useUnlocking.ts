import { useEffect } from "react";

import { message } from "../../i18n/texts";
import { useWrite, type Outcome, type Records } from "../../press/useWrite";
import { RequestFailure, type ApiEnvelope } from "../../request/createHttpClient";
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

/** Where each of them is told of. */
const boughtSeries: Records = { title: () => message("KjW1Sr"), forget: forgetPaid };
const spentCoins: Records = { title: () => message("HwkzSy"), forget: forgetPaid };

function reloadFilms(outcome: Outcome): void {
  if (outcome === "done") {
    void flushRecommendProps();
    void flushTheaterProps();
    return;
  }
  // Nobody has asked for these to show: a word of theirs would cover the one about the payment.
  void feed.reload(true);
  void theater.reload(true);
}

function closePortalOf(seriesId: string | undefined): void {
  forgetPaid();
  if (getCurrentBuyEpisodes().seriesId === seriesId) closeBuyEpisodes();
}

/**
 * A series may have been bought on another phone, or by a payment whose answer got lost. It is read anew
 * while it still stands here as locked; then the portal has nothing left to open.
 */
export function useBoughtElsewhere(seriesId: string, isBought: boolean, isLocked: boolean): void {
  useEffect(() => {
    if (!isBought || !getCurrentBuyEpisodes().visible) return;
    if (!isLocked) return closePortalOf(seriesId);
    reloadFilms("refused");
    void flushWebSeriesAndWebisodes(seriesId);
    void flushWebSeriesPageInfo();
  }, [isBought, isLocked, seriesId]);
}

/** Stands for a coupon's exchange that the server would not even read: the other ways stay open. */
const unread: ApiEnvelope = { code: 400, payload: null };

async function exchangeWebSeriesRequest(webSeriesId: string): Promise<ApiEnvelope> {
  try {
    return await httpPost("/api/v2/member/web_series_coupon/exchange", { webSeriesId });
  } catch (error) {
    const status = error instanceof RequestFailure ? error.details.status : undefined;
    if (status && status < 500) return unread;
    throw error;
  }
}

/**
 * The three ways to locked episodes: coins or a coupon for one series, and a card for all. They wait for
 * each other; another series can be opened meanwhile.
 */
export function useUnlocking(webSeriesId = "") {
  const [buyEpisode, isOpening] = useWrite(`series ${webSeriesId}`, () => ({
    send: () => httpPost("/api/v2/member/velko_consumption/buy_episode", { webSeriesId }),
    // It may be refused for having been bought already, from another phone or by a request sent twice.
    changes: (_, outcome) => {
      const series = flushWebSeriesAndWebisodes(webSeriesId);
      reloadFilms(outcome);
      return Promise.all([
        series,
        flushMemberEpisodeEligibilityInfo(webSeriesId),
        refreshCoins(),
        flushWebSeriesPageInfo(),
      ]);
    },
    records: boughtSeries,
    spent: () => closePortalOf(webSeriesId),
    done: () => message("zRlexp"),
  }));

  const [exchangeCoupon] = useWrite(`series ${webSeriesId}`, () => ({
    send: () => exchangeWebSeriesRequest(webSeriesId),
    // The films are asked for once the price is known anew; the locks on the series' own page go before.
    changes: async (_, outcome) => {
      const series = flushWebSeriesAndWebisodes(webSeriesId);
      await flushMemberEpisodeEligibilityInfo(webSeriesId).catch(() => undefined);
      reloadFilms(outcome);
      await Promise.all([series, flushWebSeriesPageInfo()]);
    },
    records: boughtSeries,
    spent: () => closePortalOf(webSeriesId),
    done: (reply) => reply.message,
    refused: (reply) => {
      if (reply !== unread) closePortalOf(webSeriesId);
      addToast(message("iaQ6km"));
    },
  }));

  const [buyCard, isBuyingCard] = useWrite("series card", (memberCardType: string) => {
    const { seriesId } = getCurrentBuyEpisodes();
    return {
      send: () => httpPost("/api/v2/member/velko_consumption/buy_card", { memberCardType }),
      changes: (_, outcome) => {
        reloadFilms(outcome);
        return Promise.all([
          // The card opens them all, also the one whose own page has sold it.
          flushWebSeriesAndWebisodes(),
          clearMemberCardInfo(),
          refreshCoins(),
          flushMemberEpisodeEligibilityAll(),
        ]);
      },
      records: spentCoins,
      spent: () => closePortalOf(seriesId),
      done: () => message("zRlexp"),
    };
  });

  return {
    buyEpisode,
    exchangeCoupon,
    buyCard,
    isOpening,
    isBuyingCard,
    paying: isOpening || isBuyingCard,
  };
}
