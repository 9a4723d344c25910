/*
 * Lists the verification, card, extra material and limit record pages with their params, titles
 * and header buttons. CardBuyPage is the one route here that takes params or makes an id; the
 * others are told apart by name. Its cardType goes from the caller both to the id and to the page,
 * so a buy page for "DISCOUNT" is separate from one opened without a type.
 */
import { loadable, message, strings } from "lib-native";

import { rulesAndHistoryButtons, rulesButton } from "../../areas/credit/cards/headerButtons";
import type { RouteTable } from "./route";

/**
 * The block adds to one list of names shared by the whole app, so a name declared in another area
 * with a different param type fails to compile.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      AuthInfo: undefined;
      AuthSuccess: undefined;
      CardListPage: undefined;
      /** Named where only a card at the special price is meant: "DISCOUNT". */
      CardBuyPage: { cardType?: string } | undefined;
      CardBuyRecordPage: undefined;
      ReceiveCard: undefined;
      AddMaterialsPage: undefined;
      AccountLimitRecord: undefined;
    }
  }
}

export const creditRoutes = {
  AuthInfo: {
    screen: loadable(() => import("../../areas/credit/verification/AuthInfoScreen")),
    title: () => strings("member_auth_authInfo"),
  },
  AuthSuccess: {
    screen: loadable(() => import("../../areas/credit/verification/AuthSuccessScreen")),
    title: () => strings("member_auth_authInfoSuccess"),
  },
  CardListPage: {
    screen: loadable(() => import("../../areas/credit/cards/card-list/CardListPage")),
    title: () => strings("member_card_userCard"),
    options: { headerRight: rulesAndHistoryButtons },
  },
  CardBuyPage: {
    screen: loadable(() => import("../../areas/credit/cards/card-buy/CardBuyPage")),
    title: () => strings("withdraw_upload_pic"),
    options: { headerRight: rulesButton },
    // The page keeps the account and the price that it opened with.
    getId: ({ params }) => String(params?.cardType ?? ""),
  },
  CardBuyRecordPage: {
    screen: loadable(() => import("../../areas/credit/cards/CardBuyRecordPage")),
    title: () => strings("member_card_purchaseRecords"),
  },
  ReceiveCard: {
    screen: loadable(() => import("../../areas/credit/cards/ReceiveCardPage")),
    // Same key as CardListPage, so a change of wording reaches both titles.
    title: () => strings("member_card_userCard"),
  },
  AddMaterialsPage: {
    screen: loadable(() => import("../../areas/credit/add-materials/AddMaterialsPage")),
    title: () => strings("limit_materialsTitle"),
  },
  AccountLimitRecord: {
    screen: loadable(() => import("../../areas/credit/account-limit/AccountLimitRecord")),
    title: () => message("YRaMtR"),
  },
} satisfies RouteTable;
