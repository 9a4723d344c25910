/*
 * Builds the product search, with the same query and page type as the category list in cate but no
 * category in the path.
 */
import { API_PRODUCT_SEARCH } from "../apiPaths";
import { createAction } from "../createAction";
import type { ProductListPage } from "../productRecords";
import { PRODUCT_SEARCH } from "../slices/cateSearch";
import type { ProductListQuery } from "./cate";

export const dispatchSearch = (payload: ProductListQuery) =>
  createAction<ProductListPage | null>({ url: API_PRODUCT_SEARCH, type: PRODUCT_SEARCH, payload });
