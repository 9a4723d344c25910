/*
 * Ties the names of the wallet routes to their screens and header titles, and declares which
 * params each name takes. The global list serves the type check of navigation calls, while the
 * table says what to draw, so a name has to stand in both. Screens of lib-native are there at
 * once; those behind loadable are imported by a function, and so not when this module loads.
 */
import {
  GrantListScreen,
  GrantScreen,
  loadable,
  message,
  ReceiveListScreen,
  strings,
  UserPointListScreen,
  VelkoHistoryScreen,
  VelkoRechargeScreen,
  VelkoScreen,
  WalletReceiveListScreen,
} from "lib-native";

import { coinHistoryButtons } from "../../areas/wallet/coinHistoryButtons";
import type { RouteTable } from "./route";

/**
 * Merges into the one global param list instead of replacing it. An entry of undefined is opened
 * by its name alone.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** The id of the chat's row in the chat book. */
      GrantWallet: { id?: string } | undefined;
      GrantWalletList: undefined;
      ReceiveWalletList: undefined;
      WalletReceiveList: { walletId: string };
      /** Where in the app the way to a recharge began: the server wants to know. */
      Velko: { position?: string } | undefined;
      VelkoRecharge: { position?: string } | undefined;
      VelkoHistory: undefined;
      VelkoDividend: undefined;
      UserPointList: undefined;
      UserPointsPage: undefined;
      UserPointsHistoryPage: undefined;
      TransferAccountsPage: undefined;
      PointSuccessPage: undefined;
    }
  }
}

/**
 * With satisfies each entry is checked against RouteTable, yet the type keeps the exact route
 * names as keys, which an annotation would widen.
 */
export const walletRoutes = {
  GrantWallet: { screen: GrantScreen, title: () => message("DMkpC1") },
  GrantWalletList: { screen: GrantListScreen, title: () => message("M59AFm") },
  ReceiveWalletList: { screen: ReceiveListScreen, title: () => message("ZeiaOn") },
  WalletReceiveList: {
    screen: WalletReceiveListScreen,
    title: () => message("QCs/4y"),
    // Tells pages of the same name apart: walletId "7" and "8" are two pages, not one whose params
    // change.
    getId: ({ params }) => String(params?.walletId),
  },
  Velko: { screen: VelkoScreen, title: () => "Velko" },
  VelkoRecharge: { screen: VelkoRechargeScreen, title: () => message("EyuXK4") },
  VelkoHistory: { screen: VelkoHistoryScreen, title: () => message("2fIOxb") },
  VelkoDividend: {
    screen: loadable(() => import("../../areas/wallet/VelkoDividendScreen")),
    // Titles are functions, so the text is looked up when a title is needed, not while the module
    // loads.
    title: () => strings("velko_dividend_title"),
  },
  UserPointList: { screen: UserPointListScreen, title: () => message("LIk3GP") },
  UserPointsPage: {
    screen: loadable(() => import("../../areas/wallet/coin-page/UserPointsPage")),
    title: () => "Velko",
    options: { headerRight: coinHistoryButtons },
  },
  UserPointsHistoryPage: {
    screen: loadable(() => import("../../areas/wallet/UserPointsHistoryPage")),
    title: () => strings("member_points_recent_records"),
  },
  TransferAccountsPage: {
    screen: loadable(() => import("../../areas/wallet/transfer/TransferAccountsPage")),
    title: () => strings("member_points_transfer_accounts"),
  },
  PointSuccessPage: {
    screen: loadable(() => import("../../areas/wallet/PointSuccessPage")),
    title: () => strings("withdraw_success_title"),
  },
} satisfies RouteTable;
