/*
 * Declares the params of the zero-price routes and maps each name to a screen that is imported
 * through loadable. The param types come from the areas that read them, so a change there shows up
 * as a type error at the calls that navigate. They are imported as types only, which vanish when
 * compiled; naming the params of a screen therefore does not load the screen itself.
 */
import { loadable, strings } from "lib-native";

import { oneForEachProduct, type ProductParams } from "../../areas/shop/item/productId";
import type { AddPurchaseOrderParams } from "../../areas/zero-price/AddPurchaseOrderInfoScreen";
import type { FreeCardParams } from "../../areas/zero-price/free-card/FreeCardScreen";
import type { OrderParams } from "../../areas/zero-price/orderParams";
import { moreButton } from "../../areas/zero-price/zero-yuan-purchase/moreButton";
import type { SkuOrder } from "../../store/actions/order";
import type { RouteTable } from "./route";

/**
 * OrderParams serves three routes, so a change to it touches the invitation, the success page and
 * the order details together.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ZeroYuanPurchase: undefined;
      PurchaseProductItem: ProductParams;
      /**
       * The settling page takes the whole order as its params, in the same shape that the store's
       * order action defines.
       */
      PurchaseSettle: SkuOrder;
      AddPurchaseOrderInfo: AddPurchaseOrderParams;
      FreeCard: FreeCardParams;
      ContinueInvite: OrderParams;
      SuccessOrder: OrderParams;
      OrderHistory: undefined;
      OrderHistoryDetails: OrderParams;
      ZeroYuanPurchaseRules: undefined;
    }
  }
}

/**
 * Shared by the routes that have no title of their own. It stays a function, so the text is looked
 * up at the time of use.
 */
const title = () => strings("zeroYuanPurchase_title");

/**
 * The keys must equal the names declared above: the declaration alone lets a call compile, but
 * only an entry here gives the name a screen.
 */
export const zeroPriceRoutes = {
  ZeroYuanPurchase: {
    screen: loadable(
      () => import("../../areas/zero-price/zero-yuan-purchase/ZeroYuanPurchaseScreen"),
    ),
    title: () => strings("zeroYuanPurchase_index_title"),
    options: { headerRight: moreButton },
  },
  PurchaseProductItem: {
    screen: loadable(
      () => import("../../areas/zero-price/purchase-product-item/PurchaseProductItemPage"),
    ),
    title,
    getId: oneForEachProduct,
  },
  PurchaseSettle: {
    screen: loadable(() => import("../../areas/zero-price/PurchaseSettlePage")),
    title,
  },
  AddPurchaseOrderInfo: {
    screen: loadable(() => import("../../areas/zero-price/AddPurchaseOrderInfoScreen")),
    title,
  },
  FreeCard: {
    screen: loadable(() => import("../../areas/zero-price/free-card/FreeCardScreen")),
    title,
  },
  ContinueInvite: {
    screen: loadable(() => import("../../areas/zero-price/ContinueInviteScreen")),
    title,
  },
  SuccessOrder: {
    screen: loadable(() => import("../../areas/zero-price/SuccessOrderScreen")),
    title,
  },
  OrderHistory: {
    screen: loadable(() => import("../../areas/zero-price/OrderHistoryScreen")),
    title,
  },
  OrderHistoryDetails: {
    screen: loadable(() => import("../../areas/zero-price/OrderHistoryDetailsScreen")),
    title,
  },
  ZeroYuanPurchaseRules: {
    screen: loadable(() => import("../../areas/zero-price/RulesScreen")),
    title: () => strings("zeroYuanPurchase_Raiders"),
  },
} satisfies RouteTable;
