/*
 * Builds the requests that list a member's favourites and take one off again.
 */
import { API_COLLECT, API_DELET_COLLECT } from "../apiPaths";
import { createAction } from "../createAction";
import type { FavouriteRecord, OwnList } from "../memberRecords";
import { COLLECT_LIST, DELETE_COLLECT } from "../slices/collect";

type Id = number | string;

export const dispatchCollectList = () =>
  createAction<OwnList<FavouriteRecord>>({ url: API_COLLECT, type: COLLECT_LIST });

/**
 * The favourite's own id is required; the product's id may go along.
 */
export const dispatchCancle = (payload: { productId?: Id; productFavoriteId: Id }) =>
  createAction({ url: API_DELET_COLLECT, type: DELETE_COLLECT, method: "POST", payload });
