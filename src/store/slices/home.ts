/*
 * Gathers what the home screen shows, with one handler for each block. Most blocks keep the reply
 * whole, while the search count, the pins and the recommendations are read from the top level of
 * the reply and not from its payload. The small helpers below guard those reads against missing or
 * oddly shaped values.
 */
import { createSlice, type Reply } from "../createSlice";

export const HOME_adPosition = "HOME_adPosition";
export const HOME_productSets = "HOME_productSets";
export const HOME_navigations = "HOME_navigations";

// No request action of this edition brings these
export const HOME_INFO = "HOME_INFO";
export const HOME_SEARCH_COUNT = "HOME_SEARCH_COUNT";
export const HOME_PIN = "HOME_PIN";
export const HOME_RECOMMEND = "HOME_RECOMMEND";
export const HAS_COUPON = "HAS_COUPON";
export const HOME_REMAND = "HOME_REMAND";
export const HAS_USER = "HAS_USER";
export const HOME_INDEXPOPUP = "HOME_INDEXPOPUP";

export interface HomeState {
  homeInfo: Reply;
  searchCount: number;
  /** Rows of three. */
  pin: unknown[][];
  recommend: unknown[];
  /**
   * Starts as an empty array and turns into a reply object, so tell the two apart before reading
   * fields.
   */
  adPosition: Reply | [];
  productSets: Reply | [];
  navigations: Reply | [];
  couponInfo: Reply | null;
  homeRemand: Reply;
}

const initial: HomeState = {
  homeInfo: {},
  searchCount: 0,
  pin: [],
  recommend: [],
  adPosition: [],
  productSets: [],
  navigations: [],
  couponInfo: null,
  homeRemand: {},
};

const field = (reply: Reply, name: string) => (reply as Record<string, unknown>)[name];
/**
 * Anything but an array counts as empty, so the callers can slice and spread without a check.
 */
const list = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/**
 * The last row may be shorter: seven items give rows of 3, 3 and 1, and no items give no rows.
 */
function rowsOfThree(items: unknown[]): unknown[][] {
  const rows: unknown[][] = [];
  for (let start = 0; start < items.length; start += 3) rows.push(items.slice(start, start + 3));
  return rows;
}

export const home = createSlice(initial, {
  [HOME_INFO]: (reply) => ({ homeInfo: reply }),
  // A missing or null count becomes 0 and "12" becomes 12, but text that is no number gives NaN.
  [HOME_SEARCH_COUNT]: (reply) => ({ searchCount: Number(field(reply, "count") ?? 0) }),
  [HOME_PIN]: (reply) => ({ pin: rowsOfThree(list(reply)) }),
  // Adds to the former items where the other handlers replace theirs, so asking for the same page
  // twice shows its items twice.
  [HOME_RECOMMEND]: (reply, state) => ({
    recommend: [...state.recommend, ...list(field(reply, "rcmdItemList"))],
  }),
  [HOME_adPosition]: (reply) => ({ adPosition: reply }),
  [HOME_productSets]: (reply) => ({ productSets: reply }),
  [HOME_navigations]: (reply) => ({ navigations: reply }),
  [HAS_COUPON]: (reply) => ({ couponInfo: reply }),
  [HOME_REMAND]: (reply) => ({ homeRemand: reply }),
});
