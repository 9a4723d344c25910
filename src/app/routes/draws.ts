/*
 * Gathers the pages for drawing cash, choosing or editing a bank card, and paying back draws and
 * bills. A route name leads to params checked by the global list, then to a page module imported
 * on demand, a title and, for some routes, an id. Ids come from oneForEach, from oneForEachCard or
 * from a function written in the entry. The repayment and bill routes also stand in billRoutes
 * under the same names; if both tables are spread into one object the later entry wins, so keep
 * the two alike.
 */
import { loadable, message, strings } from "lib-native";

import { oneForEachCard } from "../../areas/draws/draw-form/bankCardId";
import { historyButton } from "../../areas/draws/draw-index/historyButton";
import { historyButton as repaymentsButton } from "../../areas/draws/repayment/historyButton";
import type { PayResultParams } from "../../areas/draws/repayment/PayResultPage";
import type { WithUploadParams } from "../../areas/draws/repayment/WithUploadPage";
import type { BankTransferAccount } from "../../store/orderRecords";
import type { RouteTable } from "./route";

/**
 * A type alias belongs to its module, so the Id in bills.ts does not clash with this one. The two
 * have to remain the same union, since both describe billId in the merged list.
 */
type Id = number | string;

declare global {
  namespace ReactNavigation {
    // Names that bills.ts declares as well need identical types here, or TypeScript reports the
    // second declaration.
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
      /**
       * The object and its bankCardId are both required, unlike the params of the list page, so
       * typed code cannot open the draw form without naming a card.
       */
      WithIndexPage: { bankCardId: number | string };
      WithSuccessPage: { showShare?: string; recordId?: number | string } | undefined;
      WithApplyHistoryPage: undefined;
      WithdrawalLevelPage: undefined;
      // Paying back cash draws
      WithRepaymentPage: undefined;
      WithUploadPage: WithUploadParams | undefined;
      WithrepayPayResultPage: PayResultParams | undefined;
      WithHistoryPage: undefined;
      WithHistoryDetailPage: { billId: Id };
      // Paying for goods on instalments; a month is written as "202701"
      BillList: { month?: string } | undefined;
      /**
       * The month is required here and on the penalty page, whereas BillList may be opened without
       * one; lists opened that way share a single fallback id, apart from those of a named month.
       */
      BillRepaymentUpload: { month: string };
      BillPenaltyPage: { month: string };
      BillViewPage: { orderSn?: string };
      BillsHistoryPage: undefined;
      BillRepayMentPage: undefined;
      BillRepayPlanPage: BankTransferAccount | undefined;
    }
  }
}

/** Pages about different things are told apart by the param that names the thing. */
const oneForEach =
  (param: string): RouteTable[string]["getId"] =>
  ({ params }) =>
    String(params?.[param] ?? "");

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
    // Card 8 and card "8" are the same page. pageType and bankIssueType play no part in the id, so
    // opening card 8 with another pageType does not count as a different page.
    getId: ({ params }) => String(params?.id),
  },
  WithIndexPage: {
    screen: loadable(() => import("../../areas/draws/draw-form/DrawFormPage")),
    title: () => strings("credit_withdraw"),
    getId: oneForEachCard,
  },
  WithSuccessPage: {
    screen: loadable(() => import("../../areas/draws/draw-success/WithSuccessPage")),
    // With gestureEnabled off, the iOS swipe cannot dismiss this page; the header's back button
    // and Android's back key are not governed by that option.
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
  WithRepaymentPage: {
    screen: loadable(() => import("../../areas/draws/repayment/RepaymentPage")),
    // repaymentsButton is the repayment folder's historyButton, renamed on import because the
    // draw-index folder exports a button of the same name, which WithWithdrewPage uses.
    title: () => strings("withdraw_repaytype_REPAYMENT"),
    options: { headerRight: repaymentsButton },
  },
  WithUploadPage: {
    screen: loadable(() => import("../../areas/draws/repayment/WithUploadPage")),
    title: () => strings("withdraw_upload_pic"),
    getId: oneForEach("withIds"),
  },
  WithrepayPayResultPage: {
    screen: loadable(() => import("../../areas/draws/repayment/PayResultPage")),
    title: () => strings("withdraw_repayresult_title"),
    getId: oneForEach("ids"),
  },
  WithHistoryPage: {
    screen: loadable(() => import("../../areas/draws/repayment/HistoryListPage")),
    title: () => strings("withdraw_repay_title"),
  },
  WithHistoryDetailPage: {
    screen: loadable(() => import("../../areas/draws/repayment/HistoryDetailPage")),
    title: () => strings("withdraw_repay_detail"),
    getId: oneForEach("billId"),
  },
  BillList: {
    screen: loadable(() => import("../../areas/draws/bills/BillListPage")),
    title: () => strings("member_mainMenu_myBill"),
    getId: oneForEach("month"),
  },
  BillRepaymentUpload: {
    screen: loadable(() => import("../../areas/draws/bills/BillRepaymentUploadPage")),
    title: () => strings("withdraw_upload_pic"),
    getId: oneForEach("month"),
  },
  BillPenaltyPage: {
    screen: loadable(() => import("../../areas/draws/bills/BillPenaltyPage")),
    title: () => strings("bill_penal_detail"),
    getId: oneForEach("month"),
  },
  BillViewPage: {
    screen: loadable(() => import("../../areas/draws/bills/BillViewPage")),
    title: () => strings("bill_view_detail"),
    getId: oneForEach("orderSn"),
  },
  BillsHistoryPage: {
    screen: loadable(() => import("../../areas/draws/bills/BillsHistoryPage")),
    title: () => strings("bill_history"),
  },
  BillRepayMentPage: {
    screen: loadable(() => import("../../areas/draws/bills/BillRepayMentPage")),
    title: () => strings("withdraw_repay_title"),
  },
  BillRepayPlanPage: {
    screen: loadable(() => import("../../areas/draws/bills/BillRepayPlanPage")),
    title: () => strings("bill_view_plan"),
  },
} satisfies RouteTable;
