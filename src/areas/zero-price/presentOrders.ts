import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  httpPost,
  refreshAll,
  refreshWhenLost,
  strings,
  tellWhenLost,
  type Amount,
  type ApiEnvelope,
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

/** Where an order goes. */
export interface PresentForm {
  skuId?: Id;
  receiverId?: Id;
}

async function submit({ skuId, receiverId }: PresentForm) {
  const reply = await tellWhenLost(
    httpPost<{ id?: Id } | null | undefined>("/api/spread/present/submitOrder", {
      skuId,
      receiverId,
    }),
    flushProductsInfo,
    strings("zeroYuanPurchase_index_title"),
  );
  await refreshAll(flushProductsInfo());
  return reply;
}

const underWay = new Map<string, ReturnType<typeof submit>>();

/**
 * Resolves once the campaign's page knows of the order. Who goes back and forth before the answer, and
 * asks for the same again, waits for the one order.
 */
export function submitOrder(form: PresentForm) {
  const key = `${form.skuId} ${form.receiverId}`;
  const order = underWay.get(key) ?? submit(form).finally(() => underWay.delete(key));
  underWay.set(key, order);
  return order;
}

/** Resolves once the order has gone from the campaign's page. */
export async function cancelOrderSubmit(presentOrderId: Id) {
  const reply = await refreshWhenLost(
    httpPost("/api/spread/present/cancelOrder", { presentOrderId }),
    flushProductsInfo,
  );
  await refreshAll(flushProductsInfo());
  return reply;
}
