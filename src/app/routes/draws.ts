import { loadable, message, strings } from "lib-native";

import { oneForEachCard } from "../../areas/draws/draw-form/bankCardId";
import { historyButton } from "../../areas/draws/draw-index/historyButton";
import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      WithWithdrewPage: undefined;
      /** What the money is that goes to the chosen card: "withdrawal" or "cashcollection". */
      BankPageListPage: { pageType?: string } | undefined;
      BankPageAddBankPage: { pageType?: string } | undefined;
      BankPageChangeBankPage: {
        id: number | string;
        pageType?: string;
        bankIssueType?: string;
      };
      WithIndexPage: { bankCardId: number | string };
      WithSuccessPage: { showShare?: string; recordId?: number | string } | undefined;
      WithApplyHistoryPage: undefined;
      WithdrawalLevelPage: undefined;
    }
  }
}

export const drawsRoutes = {
  WithWithdrewPage: {
    screen: loadable(() => import("../../areas/draws/draw-index/WithdrawScreen")),
    title: () => strings("credit_withdraw"),
    options: { headerRight: historyButton },
  },
  BankPageListPage: {
    screen: loadable(() => import("../../areas/draws/bank-cards/BankListPage")),
    title: () => message("LeIzZQ"),
  },
  BankPageAddBankPage: {
    screen: loadable(() => import("../../areas/draws/bank-cards/AddBankPage")),
    title: () => strings("withdraw_addbank"),
  },
  BankPageChangeBankPage: {
    screen: loadable(() => import("../../areas/draws/bank-cards/ChangeBankPage")),
    title: () => strings("withdraw_editbank"),
    getId: ({ params }) => String(params?.id),
  },
  WithIndexPage: {
    screen: loadable(() => import("../../areas/draws/draw-form/DrawFormPage")),
    title: () => strings("credit_withdraw"),
    getId: oneForEachCard,
  },
  WithSuccessPage: {
    screen: loadable(() => import("../../areas/draws/draw-success/WithSuccessPage")),
    title: () => strings("withdraw_success_title"),
    options: { gestureEnabled: false },
  },
  WithApplyHistoryPage: {
    screen: loadable(() => import("../../areas/draws/apply-history/ApplyHistoryPage")),
    title: () => strings("withdraw_apply_title"),
  },
  WithdrawalLevelPage: {
    screen: loadable(() => import("../../areas/draws/draw-level/WithdrawalLevelPage")),
    title: () => strings("withdraw_level_level"),
  },
} satisfies RouteTable;
