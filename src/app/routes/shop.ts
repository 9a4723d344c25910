/*
 * Lists the category, search, product, comment and question pages of the shop. Ids come from
 * functions imported together with the param types they belong to: one for categories, one for
 * searches and one for products, the last shared by every route that takes ProductParams. A change
 * to that product function therefore alters how five routes tell their pages apart.
 */
import { loadable, strings } from "lib-native";

import { oneForEachSearch, type CateSubParams } from "../../areas/shop/cate-sub/params";
import { oneForEachCategory, type ClassSubParams } from "../../areas/shop/class-sub/params";
import { askButton } from "../../areas/shop/item-counsel/askButton";
import { cartButton } from "../../areas/shop/item/cartButton";
import { oneForEachProduct, type ProductParams } from "../../areas/shop/item/productId";
import { APP_NAME } from "../../constants";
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
      CollectPage: undefined;
      AdvisoryPage: undefined;
      AskPage: undefined;
    }
  }
}

/**
 * One entry object serves both ProductItem and ItemPage, so they have the same component, cart
 * button and id function, and a change here reaches both. The names still differ, and the stack
 * compares ids among routes of one name, so a product opened under each name makes two pages.
 */
const product = {
  screen: loadable(() => import("../../areas/shop/item/ItemPage")),
  options: { headerRight: cartButton },
  getId: oneForEachProduct,
};

export const shopRoutes = {
  ClassSub: {
    screen: loadable(() => import("../../areas/shop/class-sub/ClassSubPage")),
    getId: oneForEachCategory,
  },
  CateSubPage: {
    screen: loadable(() => import("../../areas/shop/cate-sub/CateSubPage")),
    title: () => APP_NAME,
    getId: oneForEachSearch,
  },
  ProductItem: product,
  ItemPage: product,
  ItemCommentPage: {
    screen: loadable(() => import("../../areas/shop/ItemCommentPage")),
    title: () => strings("product_user_comment"),
    getId: oneForEachProduct,
  },
  ItemCounselPage: {
    screen: loadable(() => import("../../areas/shop/item-counsel/ItemCounselPage")),
    title: () => strings("product_user_consul"),
    options: { headerRight: askButton },
    getId: oneForEachProduct,
  },
  ConsulAddPage: {
    screen: loadable(() => import("../../areas/shop/ConsulAddPage")),
    title: () => strings("consul_add_title"),
    getId: oneForEachProduct,
  },
  CollectPage: {
    screen: loadable(() => import("../../areas/shop/CollectPage")),
    title: () => strings("user_collect"),
  },
  AdvisoryPage: {
    screen: loadable(() => import("../../areas/shop/AdvisoryPage")),
    // Same key as ConsulAddPage, so both titles change together.
    title: () => strings("consul_add_title"),
  },
  AskPage: {
    screen: loadable(() => import("../../areas/account/AskPage")),
    title: () => strings("customer_service"),
  },
} satisfies RouteTable;
