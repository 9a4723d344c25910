/*
 * Builds the requests of the product pages. The four loads share one helper, which appends the
 * product's id to the path, while sending a question and marking a favourite are POST requests
 * that carry the id in the payload alone.
 */
import { pathValue } from "lib-native";

import {
  API_ADDSAVE,
  API_AGING,
  API_FAVORITE,
  API_ITEM,
  API_PURCHASEITEM,
  API_SAVEPRODUCT,
} from "../apiPaths";
import { createAction } from "../createAction";
import type { ConsultationProduct, InstalmentTable, ProductDetail } from "../productRecords";
import {
  ITEM_ADDSAVE,
  ITEM_AGING,
  ITEM_FAVORITE,
  ITEM_INFO,
  ITEM_SAVEPRODUCT,
  PURCHASEITEM_INFO,
} from "../slices/item";

interface OneProduct {
  productId: number;
}

/** The server takes the id from the path; it goes along in the query as well. */
const load = <Payload>(url: string, type: string, payload: OneProduct) =>
  createAction<Payload>({ url: url + pathValue(payload.productId), type, payload });

/**
 * For productId 7 the url is API_ITEM followed by pathValue(7), and the payload still holds
 * productId 7.
 */
export const dispatchItem = (product: OneProduct) =>
  load<ProductDetail | null | undefined>(API_ITEM, ITEM_INFO, product);

export const dispatchPurchaseItem = (product: OneProduct) =>
  load<ProductDetail | null | undefined>(API_PURCHASEITEM, PURCHASEITEM_INFO, product);

export const dispatchItemAging = (product: OneProduct) =>
  load<InstalmentTable | null | undefined>(API_AGING, ITEM_AGING, product);

export const dispatchItemSaveProduct = (product: OneProduct) =>
  load<ConsultationProduct | null | undefined>(API_SAVEPRODUCT, ITEM_SAVEPRODUCT, product);

/**
 * captchaId and captcha may both be left out, so a question can also be sent without them.
 */
interface Question extends OneProduct {
  content: string;
  captchaId?: number;
  captcha?: string;
}

export const dispatchAddsave = (payload: Question) =>
  createAction({ url: API_ADDSAVE, type: ITEM_ADDSAVE, method: "POST", payload });

/**
 * Needs the product's id only; dispatchCancle in collect needs the favourite's own id.
 */
export const dispatchFavorite = (payload: OneProduct) =>
  createAction({ url: API_FAVORITE, type: ITEM_FAVORITE, method: "POST", payload });
