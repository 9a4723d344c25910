import type { ReceiverFields } from "../../../_lib-native/src/addresses/receivers";

/** One line of an order or of a checkout; its amounts are for one piece. */
export interface OrderItem {
  id: number;
  sn: string;
  productId: number;
  thumbnail: string;
  name: string;
  specifications: string[];
  price: number;
  downPayment: number;
  productDiscountDownpaymentAmount: number;
  quantity: number;
}

/** A parcel of an order, under the names that the app knows. */
export interface OrderShipping {
  deliveryCorp: string;
  trackingNo: string;
  deliveryCorpUrl: string;
}

/** What is paid each month after the down payment. */
export interface Instalments {
  periods: number;
  amount: number;
  fee: number;
  /** What a coupon takes off them, from the last one backwards. */
  discount: number;
  /** The month of the first one, once the order has been accepted: "202701". */
  from?: string;
}

/** An address with everything that the app's forms send. */
export interface Receiver extends ReceiverFields {
  id: number;
  areaId: number;
  /** Province, district and subdistrict in one text. */
  areaName: string;
}

/** An address in one line, for orders that keep no more of it. */
export const addressLine = ({ address, areaName, zipCode }: Receiver) =>
  `${address} ${areaName} ${zipCode}`;

/** With the address as it was when the order was placed. */
export interface ShopOrder extends Omit<Receiver, "id" | "areaId" | "zipCode" | "isDefault"> {
  id: number;
  sn: string;
  status: string;
  hasExpired: boolean;
  /** Milliseconds since 1970. */
  expire: number;
  createdDate: number;
  orderItemsVo: OrderItem[];
  quantity: number;
  paymentMethodName: string;
  price: number;
  /** A fraction. */
  downPaymentRate: number;
  couponAmount: number;
  productDiscountDownpaymentAmountTotal: number;
  /** To be transferred now, all discounts taken off. */
  downPayment: number;
  pointsAmount: number;
  /** What is left of the down payment once the coins are taken off. */
  pointsDeductionAmount: number;
  amount: number;
  amountPaid: number;
  memo: string;
  /** What the order holds of the member's credit. */
  credit: number;
  /** Missing where the full price is paid at once. */
  instalments?: Instalments;
  parcels: OrderShipping[];
  isReviewed: boolean;
  /** A prize that comes with it. */
  merchandiseNameTh?: string;
}
