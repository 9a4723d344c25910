import { strings } from "lib-native";
import { lazy } from "react";

import { oneForEachSearch, type CateSubParams } from "../../pages/cate-sub/params";
import { oneForEachCategory, type ClassSubParams } from "../../pages/class-sub/params";
import { askButton } from "../../pages/item-counsel/askButton";
import { cartButton } from "../../pages/item/cartButton";
import { oneForEachProduct, type ProductParams } from "../../pages/item/productId";
import { APP_NAME } from "../constants";
import type { RouteTable } from "./route";

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ClassSub: ClassSubParams;
      CateSubPage: CateSubParams;
      ProductItem: ProductParams;
      ItemPage: ProductParams;
      ItemCommentPage: ProductParams;
      ItemCounselPage: ProductParams;
      ConsulAddPage: ProductParams;
      AskPage: undefined;
    }
  }
}

const product = {
  screen: lazy(() => import("../../pages/item/ItemPage")),
  options: { headerRight: cartButton },
  getId: oneForEachProduct,
};

export const shopRoutes = {
  ClassSub: {
    screen: lazy(() => import("../../pages/class-sub/ClassSubPage")),
    getId: oneForEachCategory,
  },
  CateSubPage: {
    screen: lazy(() => import("../../pages/cate-sub/CateSubPage")),
    title: () => APP_NAME,
    getId: oneForEachSearch,
  },
  ProductItem: product,
  ItemPage: product,
  ItemCommentPage: {
    screen: lazy(() => import("../../pages/item-comment/ItemCommentPage")),
    title: () => strings("product_user_comment"),
    getId: oneForEachProduct,
  },
  ItemCounselPage: {
    screen: lazy(() => import("../../pages/item-counsel/ItemCounselPage")),
    title: () => strings("product_user_consul"),
    options: { headerRight: askButton },
    getId: oneForEachProduct,
  },
  ConsulAddPage: {
    screen: lazy(() => import("../../pages/consul-add/ConsulAddPage")),
    title: () => strings("consul_add_title"),
    getId: oneForEachProduct,
  },
  AskPage: {
    screen: lazy(() => import("../../screens/customer-service/AskPage")),
    title: () => strings("customer_service"),
  },
} satisfies RouteTable;
