import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  message,
  readAnew,
  strings,
  type ApiEnvelope,
  type Records,
} from "lib-native";

import type { BankTransferAccount, ShopOrder } from "../../../store/orderRecords";

/** The member's orders, and the account that those who still have to pay transfer to. */
export interface OrderItemList extends BankTransferAccount {
  page?: { content?: ShopOrder[] | null } | null;
}

const orderItemListKey = "/api/order/ordersList";

/** An empty status asks for all orders. */
export const useOrderItemListQuery = (status: string, enabled = true) =>
  useQuery<ApiEnvelope<OrderItemList | undefined>>({
    queryKey: [orderItemListKey, { status }],
    enabled,
  });

export const flushOrderItemListQuery = () => readAnew(orderItemListKey);

/** Where to see what has become of an order. */
export const myOrders: Records = {
  title: () => strings("order_title"),
  forget: () => defaultQueryClient.resetQueries({ queryKey: [orderItemListKey] }),
};

export const flushOrderItemListQueryByStatus = (status: string) =>
  defaultQueryClient.invalidateQueries({ queryKey: [orderItemListKey, { status }] });

export const i18nOrderStatus = (status: string | undefined) => message("Ed10fP", { status });
