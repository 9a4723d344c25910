import { pathValue } from "lib-native";

import { API_CATEGORY, API_CATES } from "../apiPaths";
import { createAction } from "../createAction";
import type { ProductListPage } from "../productRecords";
import { CATE_CATEGORY, CATE_MENUS, type ProductCategory } from "../slices/cate";

/** A list of products as its screen asks for it; what has no value is left out. */
export interface ProductListQuery {
  keyword?: string;
  /** What the price range applies to. */
  searchPriceType?: string;
  startPrice?: string;
  endPrice?: string;
  orderType?: string;
  /** From 1. */
  pageNumber: number;
}

export const dispatchMenus = () =>
  createAction<ProductCategory[] | null>({ url: API_CATES, type: CATE_MENUS });

/** The server takes the category from the path; it goes along in the query as well. */
export const dispatchMenusList = (
  payload: ProductListQuery & { productCategoryId: number | string },
) =>
  createAction<ProductListPage | null>({
    url: API_CATEGORY + pathValue(payload.productCategoryId),
    type: CATE_CATEGORY,
    payload,
  });
