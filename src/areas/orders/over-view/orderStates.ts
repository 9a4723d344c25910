import type { MessageId } from "lib-native";

import type { OrderStatus, ShopOrder } from "../../../store/orderRecords";

interface OrderState {
  label: MessageId;
  /** What the shop tells the member about it. */
  notice?: MessageId;
}

const states: Partial<Record<OrderStatus, OrderState>> = {
  PENDING_PAYMENT: { label: "lxuCPd", notice: "Tvnahe" },
  PENDING_REVIEW: { label: "yiYp+N" },
  PENDING_SHIPMENT: { label: "G/0rvP", notice: "KmxHGl" },
  SHIPPED: { label: "R3i3vC", notice: "SERKdV" },
  RECEIVED: { label: "BPBZfO", notice: "Bb3FDA" },
  COMPLETED: { label: "F0C/t1", notice: "9ZracE" },
  FAILED: { label: "Jg605h", notice: "WT+eRW" },
  CANCELED: { label: "A3yLmX", notice: "4DlJBK" },
  DENIED: { label: "5BDDMm", notice: "xO8hm3" },
};

/** An order in full has its own words for each state; for some there are none. */
export const stateOf = ({ status }: ShopOrder): OrderState | undefined =>
  Object.hasOwn(states, status) ? states[status] : undefined;
