/*
 * Sets out the pages for invitation rewards: cash collection with its histories, award records,
 * the invite page and bonus redemption. None of the entries has a getId, so a page is known by its
 * name alone, whatever params it gets. CashcollectionPage and BonusRedemption add header buttons
 * through options; the other entries supply just a screen and a title.
 */
import { loadable, message, strings } from "lib-native";

import { historyButton } from "../../areas/invitations/historyButton";
import { redemptionButtons } from "../../areas/invitations/redemptionButtons";
import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    // The two names with params also allow undefined, so every route here can be opened with no
    // params argument, and the pages cannot count on receiving one.
    interface RootParamList {
      CashcollectionPage: undefined;
      /** The bank account to pay to; what a link says of it does not count. */
      CashcollectionWithIndexPage: { bankCardId?: number | string } | undefined;
      CashcollectionHistoryPage: undefined;
      CashcollectionMonthHistoryPage: undefined;
      MarketingAwardRecords: undefined;
      /** Where the member came from, for the links that are shared. */
      ActivePage: { spreadShareFlag?: string } | undefined;
      BonusRedemption: undefined;
      BonusRedemptionHistory: undefined;
    }
  }
}

/**
 * Titles stay wrapped in functions; calling strings or message directly in the table would fix the
 * wording at the moment the module loads.
 */
export const invitationsRoutes = {
  CashcollectionPage: {
    screen: loadable(() => import("../../areas/invitations/cashcollection/CashcollectionPage")),
    title: () => strings("user_invite_rewards_withdraw"),
    options: { headerRight: historyButton },
  },
  CashcollectionWithIndexPage: {
    screen: loadable(
      () => import("../../areas/invitations/cashcollection-with-index/CashcollectionWithIndexPage"),
    ),
    // Shares its key with CashcollectionPage, so a change to that text shows on both.
    title: () => strings("user_invite_rewards_withdraw"),
  },
  CashcollectionHistoryPage: {
    screen: loadable(() => import("../../areas/invitations/CashcollectionHistoryPage")),
    title: () => strings("member_collection_record"),
  },
  CashcollectionMonthHistoryPage: {
    screen: loadable(() => import("../../areas/invitations/CashcollectionMonthHistoryPage")),
    title: () => strings("cashcollection_monthhistory"),
  },
  MarketingAwardRecords: {
    screen: loadable(() => import("../../areas/invitations/MarketingAwardRecordScreen")),
    title: () => strings("member_cashcollection_special_reward"),
  },
  ActivePage: {
    screen: loadable(() => import("../../areas/invitations/active/ActiveScreen")),
    title: () => strings("user_invite"),
  },
  BonusRedemption: {
    screen: loadable(() => import("../../areas/invitations/bonus-redemption/BonusRedemption")),
    title: () => message("aY3vi1"),
    options: { headerRight: redemptionButtons },
  },
  BonusRedemptionHistory: {
    screen: loadable(() => import("../../areas/invitations/BonusRedemptionHistory")),
    title: () => message("PchGE0"),
  },
} satisfies RouteTable;
