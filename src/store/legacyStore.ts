import {
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  type Middleware,
  type Reducer,
  type Store,
} from "redux";

import type { LegacyAction } from "./createSlice";
import { address } from "./slices/address";
import { billList } from "./slices/billList";
import { card } from "./slices/card";
import { cart } from "./slices/cart";
import { cate } from "./slices/cate";
import { cateSearch } from "./slices/cateSearch";
import { collect } from "./slices/collect";
import { home } from "./slices/home";
import { item } from "./slices/item";
import { login } from "./slices/login";
import { message } from "./slices/message";
import { order } from "./slices/order";
import { overView } from "./slices/overView";
import { points } from "./slices/points";
import { productReviews } from "./slices/productReviews";
import { reward } from "./slices/reward";
import { signin } from "./slices/signin";
import { user } from "./slices/user";
import { withdraw } from "./slices/withdraw";

type Dispatch = <Result>(action: LegacyAction | ((dispatch: Dispatch) => Result)) => Result;

/**
 * The replies to request actions land here, also those that no screen reads at present. `reward` and
 * `signin` get none in this edition.
 */
const slices = {
  home,
  cate,
  cart,
  item,
  user,
  collect,
  overView,
  login,
  address,
  order,
  reward,
  withdraw,
  billList,
  cateSearch,
  signin,
  message,
  productReviews,
  card,
  points,
};

export type LegacyState = { [Slice in keyof typeof slices]: ReturnType<(typeof slices)[Slice]> };

/** A request action is dispatched like a plain one and gives back the promise of its reply. */
const requestActions: Middleware = (api) => (next) => (action) =>
  typeof action === "function" ? action(api.dispatch) : next(action);

/** The replies that page-style screens read; it lives as long as the process and is never reset. */
export const legacyStore = createStore(
  combineReducers(slices) as unknown as Reducer<LegacyState, LegacyAction>,
  applyMiddleware(requestActions),
) as unknown as Omit<Store<LegacyState, LegacyAction>, "dispatch"> & { dispatch: Dispatch };
