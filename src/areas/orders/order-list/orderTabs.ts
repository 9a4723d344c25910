import { message } from "lib-native";

export interface OrderTab {
  id: number;
  /** The status asked for; empty for all orders. */
  statu: string;
  label: () => string;
}

export const orderTabs: OrderTab[] = [
  { id: 0, statu: "", label: () => message("8w35T/") },
  { id: 1, statu: "PENDING_PAYMENT", label: () => message("lxuCPd") },
  { id: 2, statu: "PENDING_SHIPMENT", label: () => message("G/0rvP") },
  { id: 3, statu: "SHIPPED", label: () => message("R3i3vC") },
];

/** What opens the orders on a tab; a link brings texts, or nothing. */
export interface OrdersParams {
  id?: number | string;
  statu?: string;
}

export const tabOf = ({ id, statu }: OrdersParams = {}): OrderTab =>
  orderTabs.find((tab) => String(tab.id) === String(id)) ??
  orderTabs.find((tab) => tab.statu === statu) ??
  orderTabs[0]!;
