/*
 * Joins repayment route names to their pages and titles and, where a page is about one month, bill
 * or order, to an id. A call to navigate is checked against the param list; oneForEach then reads
 * one named param and turns it into text, so the page for month "202701" is distinct from that for
 * "202702". The param's name is given to oneForEach as plain text, so it has to be kept equal to
 * the key in the param list by hand: a misspelt name compiles and gives all calls of that route
 * the same id.
 */
import { loadable, strings } from "lib-native";

import { historyButton } from "../../areas/draws/repayment/historyButton";
import type { PayResultParams } from "../../areas/draws/repayment/PayResultPage";
import type { WithUploadParams } from "../../areas/draws/repayment/WithUploadPage";
import type { BankTransferAccount } from "../../store/orderRecords";
import type { RouteTable } from "./route";

/**
 * The alias is private to this module. It has to stay the same union as Id in draws.ts, because
 * both files declare billId with it.
 */
type Id = number | string;

/**
 * Interfaces of one name merge across files. These names are declared again in draws.ts, and
 * TypeScript rejects a repeat whose type differs, so a param changed here has to change there too.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      // Cash draws
      WithRepaymentPage: undefined;
      WithUploadPage: WithUploadParams | undefined;
      WithrepayPayResultPage: PayResultParams | undefined;
      WithHistoryPage: undefined;
      /**
       * Bill 31 and bill "31" give the same id in the table, so either form means the same page.
       */
      WithHistoryDetailPage: { billId: Id };
      // Goods on instalments; a month is written as "202701"
      BillList: { month?: string } | undefined;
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

/** Paying back: cash draws and the monthly bills. */
export const billRoutes = {
  WithRepaymentPage: {
    screen: loadable(() => import("../../areas/draws/repayment/RepaymentPage")),
    title: () => strings("withdraw_repaytype_REPAYMENT"),
    options: { headerRight: historyButton },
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
    // BillRepayMentPage uses the same key, so new wording for it changes both titles.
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
