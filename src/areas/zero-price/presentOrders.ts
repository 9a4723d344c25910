import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  httpPost,
  strings,
  type Amount,
  type ApiEnvelope,
  type Records,
} from "lib-native";

type Id = number | string;

export interface PresentProduct {
  /** The shop's number of the product. */
  itemId: Id;
  productName?: string;
  productImageUrl?: string;
}

/** One friend's help. */
export interface SpreadPresentDetail {
  spreadTime?: string;
  personName?: string;
  spreadTypeText?: string;
}

/** A product that costs nothing once enough friends have helped. */
export interface PresentOrder {
  /** The order's own number, not that of its product. */
  itemId?: Id;
  productName?: string;
  productImageUrl?: string;
  alreadyDiscountAmount?: Amount;
  /** Free at 0. */
  restBalance?: Amount;
  /** How many more friends it takes. */
  restCount?: number;
  registeredCount?: number;
  salePrice?: Amount;
  discountAmount?: Amount;
  /** "SPREADING", "FINISHED", "EXPIRED" or "FAILED". */
  frontStatus?: string;
  /** For the phone to reckon with; those that end in `ThText` are for showing. */
  finishDateTimeText?: string | null;
  spreadDateTimeThText?: string;
  expireDateTimeThText?: string;
  finishDateTimeThText?: string;
  shippedDateTimeThText?: string;
  consignee?: string;
  address?: string;
  phone?: string;
  deliveryCorp?: string;
  shippingSn?: string;
  shareJsonVo?: { url?: string } | null;
  detailVos?: SpreadPresentDetail[] | null;
}

export interface PresentProductsInfo {
  productVos?: PresentProduct[] | null;
  /** Those that friends can still help with. */
  spreadingOrderVos?: PresentOrder[] | null;
  successOrderVos?: PresentOrder[] | null;
}

type Reply<Payload> = ApiEnvelope<Payload | null | undefined>;

const productsKey = "/api/spread/present/products";

export const useProductsInfo = (enabled = true) =>
  useQuery<Reply<PresentProductsInfo>>({ queryKey: [productsKey], enabled });

export const useHistoryOrderInfo = () =>
  useQuery<Reply<PresentOrder[]>>({ queryKey: ["/api/spread/present/history"] });

export const useOrderInfo = (presentOrderId?: Id) =>
  useQuery<Reply<PresentOrder>>({
    queryKey: ["/api/spread/present/order", { presentOrderId }],
  });

export const flushProductsInfo = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [productsKey] });

/** The campaign's page, which counts what is under way. */
export const campaignOrders: Records = {
  title: () => strings("zeroYuanPurchase_index_title"),
  forget: () => defaultQueryClient.resetQueries({ queryKey: [productsKey] }),
};

/** What is ordered, and where it goes. */
export interface PresentForm {
  skuId: Id;
  receiverId: Id;
}

export const submitOrder = (form: PresentForm) =>
  httpPost<{ id?: Id } | null | undefined>("/api/spread/present/submitOrder", { ...form });

export const cancelOrderSubmit = (presentOrderId: Id) =>
  httpPost("/api/spread/present/cancelOrder", { presentOrderId });
