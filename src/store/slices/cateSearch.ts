/*
 * Keeps the last product search reply whole; each new search replaces it.
 */
import { createSlice, type Reply } from "../createSlice";

export const PRODUCT_SEARCH = "PRODUCT_SEARCH";

export interface CateSearchState {
  searchList: Reply;
}

export const cateSearch = createSlice<CateSearchState>(
  { searchList: {} },
  { [PRODUCT_SEARCH]: (reply) => ({ searchList: reply }) },
);
