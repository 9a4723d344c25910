/*
 * Lists the pages that take a purchase from the cart and address through settling to the order
 * list, its details and reviews. SettlePage gets its id from oneForEachPurchase, the settle result
 * and upload pages share oneForEachOrder, and the overview and review pages read a param of their
 * own. Those params differ in name, being sn, id and orderId, so an id function fits another route
 * only if that route has the same param.
 */
import { loadable, message, strings } from "lib-native";

import { oneForEachPurchase, type SettleParams } from "../../areas/orders/settle/purchase";
import type { OrdersParams } from "../../areas/orders/order-list/orderTabs";
import { APP_NAME } from "../../constants";
import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      SettlePage: SettleParams;
      /** The number of a new order, and the plan that it was placed under. */
      SettleResultPage: { sn?: string; id?: number | string };
      OrderUploadPage: { sn?: string };
      OrderResultPage: undefined;
      OrdersPage: OrdersParams | undefined;
      OverViewPage: { id?: number | string };
      ProductReviewsPage: { orderId?: number | string };
      Cart: undefined;
      AddressPage: undefined;
      AddReceiverPage: undefined;
    }
  }
}

/**
 * The type is written out because satisfies gives no context to a function outside the table. The
 * plan's id on the result page is left out: sn "A100" with plan 3 or plan 5 is one page. A missing
 * sn becomes "undefined", shared by all such calls.
 */
const oneForEachOrder: RouteTable[string]["getId"] = ({ params }) => String(params?.sn);

export const orderRoutes = {
  SettlePage: {
    screen: loadable(() => import("../../areas/orders/settle/SettlePage")),
    title: () => APP_NAME,
    getId: oneForEachPurchase,
  },
  SettleResultPage: {
    screen: loadable(() => import("../../areas/orders/SettleResultPage")),
    title: () => strings("settle_result_title"),
    getId: oneForEachOrder,
  },
  OrderUploadPage: {
    screen: loadable(() => import("../../areas/orders/order-upload/OrderUploadPage")),
    title: () => strings("withdraw_upload_pic"),
    getId: oneForEachOrder,
  },
  OrderResultPage: {
    screen: loadable(() => import("../../areas/orders/OrderResultPage")),
    title: () => strings("order_result_title"),
  },
  OrdersPage: {
    screen: loadable(() => import("../../areas/orders/order-list/OrdersScreen")),
    title: () => strings("order_title"),
  },
  OverViewPage: {
    screen: loadable(() => import("../../areas/orders/over-view/OverViewPage")),
    title: () => strings("order_view_title"),
    // The ids 15 and "15" give the same text, so the two forms that the type allows do not make
    // two pages.
    getId: ({ params }) => String(params?.id),
  },
  ProductReviewsPage: {
    screen: loadable(() => import("../../areas/orders/product-reviews/ProductReviewsPage")),
    title: () => strings("product_reviews"),
    getId: ({ params }) => String(params?.orderId),
  },
  Cart: {
    screen: loadable(() => import("../../areas/orders/cart/CartPage")),
    title: () => message("ODM69W"),
    options: { headerShown: false },
  },
  AddressPage: {
    screen: loadable(() => import("../../areas/orders/address/AddressPage")),
    title: () => strings("receive_list"),
  },
  AddReceiverPage: {
    screen: loadable(() => import("../../areas/orders/AddReceiverPage")),
    title: () => strings("receive_list_addnew"),
  },
} satisfies RouteTable;
