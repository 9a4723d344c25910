/*
 * Builds the three requests of the home page: the items of an advertising position, the product
 * sets of a tag and the entries of a navigation group. Each reply is a list or null, so a caller
 * has to handle null before going through it.
 */
import { API_HOME_adPosition, API_HOME_navigations, API_HOME_productSets } from "../apiPaths";
import { createAction } from "../createAction";
import type { AdPositionItem, HomeNavigationItem, ProductSet } from "../homeRecords";
import { HOME_adPosition, HOME_navigations, HOME_productSets } from "../slices/home";

export const adPosition = (payload: { adPositionId: number }) =>
  createAction<AdPositionItem[] | null>({
    url: API_HOME_adPosition,
    type: HOME_adPosition,
    payload,
  });

export const productSets = (payload: {
  countCategory: number;
  countProduct: number;
  tagId: number;
}) =>
  createAction<ProductSet[] | null>({
    url: API_HOME_productSets,
    type: HOME_productSets,
    payload,
  });

export const navigations = (payload: { navigationGroupId: number; count: number }) =>
  createAction<HomeNavigationItem[] | null>({
    url: API_HOME_navigations,
    type: HOME_navigations,
    payload,
  });
