/*
 * Declares the params of the series and shorts routes and gives each name its screen from
 * lib-native. Two of the screens hide the navigator's header and therefore carry no title; the
 * others look theirs up when it is needed. Routes that show one particular film or person also
 * derive an id from their params, so that two of them can be open side by side.
 */
import {
  EpisodePurchaseHistoryScreen,
  message,
  ShortPersonalScreen,
  VelkoConsumptionHistoryScreen,
  VelkoConsumptionScreen,
  WebSeriesCouponScreen,
  WebSeriesDetailScreen,
  WebSeriesFavoriteScreen,
  WebSeriesInteraction,
  WebSeriesPlayHistoryScreen,
  WebSeriesPlayScreen,
  WebSeriesTheaterScreen,
} from "lib-native";

import { rulesLink } from "../../areas/web-series/rulesLink";
import type { RouteTable } from "./route";

/**
 * Params that may be undefined force each reader to cope with a route that was opened by its name
 * alone.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** A series, at one of its episodes, or a short. Nothing reads the position. */
      WebSeriesPlayer: { id?: string; episode?: number | string; position?: number } | undefined;
      WebSeriesDetail: { id?: string } | undefined;
      WebSeriesTheater: undefined;
      WebSeriesPlayHistory: undefined;
      EpisodePurchaseHistory: undefined;
      WebSeriesFavorite: undefined;
      WebSeriesInteraction: undefined;
      WebSeriesCoupon: undefined;
      VelkoConsumption: undefined;
      VelkoConsumptionHistory: undefined;
      ShortPersonal: { userId?: number | string } | undefined;
    }
  }
}

/**
 * Films "12" and "13" get a page each. The episode takes no part, so episodes 1 and 2 of film "12"
 * share the id "12". Without params the id is the string "undefined", the same for all such
 * openings.
 */
const oneForEachFilm: RouteTable[string]["getId"] = ({ params }) => String(params?.id);

export const webSeriesRoutes = {
  WebSeriesPlayer: {
    screen: WebSeriesPlayScreen,
    options: { headerShown: false, animation: "none" },
    getId: oneForEachFilm,
  },
  WebSeriesDetail: {
    screen: WebSeriesDetailScreen,
    title: () => message("8By/Hf"),
    getId: oneForEachFilm,
  },
  WebSeriesTheater: {
    screen: WebSeriesTheaterScreen,
    title: () => message("tUS5Mn"),
    options: { headerRight: rulesLink },
  },
  WebSeriesPlayHistory: { screen: WebSeriesPlayHistoryScreen, title: () => message("zZBh16") },
  EpisodePurchaseHistory: {
    screen: EpisodePurchaseHistoryScreen,
    title: () => message("KjW1Sr"),
  },
  WebSeriesFavorite: { screen: WebSeriesFavoriteScreen, options: { headerShown: false } },
  WebSeriesInteraction: { screen: WebSeriesInteraction, title: () => message("ySAxy3") },
  WebSeriesCoupon: { screen: WebSeriesCouponScreen, title: () => message("5I8zdP") },
  VelkoConsumption: { screen: VelkoConsumptionScreen, title: () => message("DsJJ9i") },
  VelkoConsumptionHistory: {
    screen: VelkoConsumptionHistoryScreen,
    title: () => message("HwkzSy"),
  },
  ShortPersonal: {
    screen: ShortPersonalScreen,
    title: () => message("XOYgSB"),
    // One page for each person: the number 5 and the string "5" both become "5" and mean the same
    // page.
    getId: ({ params }) => String(params?.userId),
  },
} satisfies RouteTable;
