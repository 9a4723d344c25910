import { message, strings } from "lib-native";
import { lazy } from "react";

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
      Cart: undefined;
      AddressPage: undefined;
      AddReceiverPage: undefined;
    }
  }
}

const oneForEachOrder: RouteTable[string]["getId"] = ({ params }) => String(params?.sn);

export const orderRoutes = {
  SettlePage: {
    screen: lazy(() => import("../../areas/orders/settle/SettlePage")),
    title: () => APP_NAME,
    getId: oneForEachPurchase,
  },
  SettleResultPage: {
    screen: lazy(() => import("../../areas/orders/SettleResultPage")),
    title: () => strings("settle_result_title"),
    getId: oneForEachOrder,
  },
  OrderUploadPage: {
    screen: lazy(() => import("../../areas/orders/order-upload/OrderUploadPage")),
    title: () => strings("withdraw_upload_pic"),
    getId: oneForEachOrder,
  },
  OrderResultPage: {
    screen: lazy(() => import("../../areas/orders/OrderResultPage")),
    title: () => strings("order_result_title"),
  },
  OrdersPage: {
    screen: lazy(() => import("../../areas/orders/order-list/OrdersScreen")),
    title: () => strings("order_title"),
  },
  Cart: {
    screen: lazy(() => import("../../areas/orders/cart/CartPage")),
    title: () => message("ODM69W"),
    options: { headerShown: false },
  },
  AddressPage: {
    screen: lazy(() => import("../../areas/orders/address/AddressPage")),
    title: () => strings("receive_list"),
  },
  AddReceiverPage: {
    screen: lazy(() => import("../../areas/orders/AddReceiverPage")),
    title: () => strings("receive_list_addnew"),
  },
} satisfies RouteTable;
