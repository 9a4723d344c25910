/**
 * Routes that buttons and links already name. Opening one changes nothing until its screen stands in
 * the table of its area, which then also names its params.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZeroYuanPurchase: object | undefined;
      PurchaseProductItem: object | undefined;
      PurchaseSettle: object | undefined;
      AddPurchaseOrderInfo: object | undefined;
      FreeCard: object | undefined;
      ContinueInvite: object | undefined;
      SuccessOrder: object | undefined;
      OrderHistory: object | undefined;
      OrderHistoryDetails: object | undefined;
      ZeroYuanPurchaseRules: object | undefined;
    }
  }
}

export {};
