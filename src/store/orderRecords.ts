import type { Amount, ReceiverAddress } from "lib-native";

type Id = number | string;

/** Where a member transfers to. */
export interface BankTransferAccount {
  /** The address of a picture, or the name of one that the app has. */
  bankLogo?: string;
  bankName?: string;
  accountName?: string;
  bankAccount?: string;
}

/** One line of an order or of a checkout. */
export interface OrderItem {
  id?: number;
  sn: string;
  productId?: Id;
  thumbnail?: string;
  name?: string;
  specifications?: string[] | null;
  price?: Amount;
  downPayment?: Amount;
  /** Comes off the down payment. */
  productDiscountDownpaymentAmount?: Amount;
  quantity?: number;
  receiveMessage?: string;
}

export type OrderStatus =
  | "PENDING_PAYMENT"
  | "PENDING_REVIEW"
  | "PENDING_SHIPMENT"
  | "SHIPPED"
  | "RECEIVED"
  | "COMPLETED"
  | "FAILED"
  | "CANCELED"
  | "DENIED"
  | "PASS";

/** With the address as it was when the order was placed. */
export interface ShopOrder extends Omit<ReceiverAddress, "id" | "isDefault"> {
  id: number;
  /** What the member knows the order by. */
  sn?: string;
  status: OrderStatus;
  hasExpired?: boolean;
  /** Until when it waits for payment. */
  expire?: number | string;
  createdDate?: number | string;
  orderItemsVo?: OrderItem[] | null;
  quantity?: number;
  /** A prize that comes with it. */
  merchandiseNameTh?: string;
  paymentMethodName?: string;
  price?: Amount;
  /** A fraction of the price. */
  downPaymentRate?: Amount;
  couponAmount?: Amount;
  productDiscountDownpaymentAmountTotal?: Amount;
  /** What is to be transferred, all discounts taken off. */
  downPayment?: Amount;
  /** What the member's coins have paid. */
  pointsAmount?: Amount;
  /** What the coins have left of the down payment. */
  pointsDeductionAmount?: Amount;
  amount?: Amount;
  amountPaid?: Amount;
}

/** One parcel. */
export interface OrderShipping {
  deliveryCorp?: string;
  trackingNo?: string;
  /** Where the courier tells how far it is. */
  deliveryCorpUrl?: string | null;
}

/** One order in full. */
export interface OrderView {
  order?: ShopOrder | null;
  /** JSON: a list of parcels. */
  orderShippings?: string | null;
  isKuaidi100Enabled?: boolean;
}

/** An order that has arrived, for its reviews. */
export interface ReviewOrder {
  id: Id;
  orderItemsVo?: OrderItem[] | null;
}

export type PayMethod = "FULL_AMOUNT" | "MONTHS";

/** One way to pay for everything in a checkout. */
export interface CheckoutPlan {
  id: Id;
  totalAmount?: Amount;
  downPaymentAmount?: Amount;
  productDiscountDownpaymentAmountTotal?: Amount;
  /** What is paid each month. */
  average?: Amount;
  periods?: number;
  /** The unit of the periods; "F" where nothing is paid by the month. */
  instalmentDesc?: string;
}

export interface PlanEntry {
  instalmentJsonVo: CheckoutPlan;
  /** What each line costs under this plan. */
  orderJsonVos?: { orderItemsVo?: OrderItem[] | null }[] | null;
}

/** By the percentage that is paid down; "100" is the full price at once. */
export type CheckoutPlans = Record<string, PlanEntry[]>;

export interface CouponCode {
  id: Id;
  code: string;
  ccouponName?: string;
  couponDesc?: string;
  beginDate?: number | string;
  endDate?: number | string;
  superCategoryId?: Id;
  /** What it reduces. */
  couponApplication?: "DOWN_PAYMENT" | "AMOUNT" | "LAST_PAYMENT" | null;
}

export interface ProductDiscount {
  valid?: boolean;
  productIds?: Id[] | null;
  /** The least number of pieces. */
  productCount?: number;
  discountDescribeText?: string;
}

/** One of the orders that a checkout will make. */
export interface CheckoutOrder {
  orderItemsVo?: OrderItem[] | null;
  quantity?: number;
}

export interface CheckoutInfo {
  instalmentsJson?: CheckoutPlans | null;
  instalmentDefaultType?: PayMethod;
  /** The plan to begin with. */
  instalmentMethodId?: Id;
  /** The plan for those who turn to instalments. */
  instalmentDefaultId?: Id;
  defaultReceiver?: ReceiverAddress | null;
  creditBalance?: Amount;
  couponCodes?: CouponCode[] | null;
  /** "noIdentical" when the plans chosen before cannot be kept. */
  cartInstalmentMethod?: string | null;
  defaultShippingMethod?: { id?: Id } | null;
  defaultPaymentMethod?: { id?: Id } | null;
  cart?: { tag?: string } | null;
  orders?: CheckoutOrder[] | null;
  productDiscounts?: ProductDiscount[] | null;
}

/** What a coupon does for a plan. */
export interface CouponPrice {
  /** The down payment once the coupon is taken off. */
  downPaymentAmount?: Amount;
  couponAmount?: Amount;
}

export interface OrderPaymentResult extends BankTransferAccount {
  orderSns?: string[];
  /** What is to be transferred now. */
  downPayments?: Amount;
}

/** What the member's coins can pay of an order. */
export interface OrderPointsDeduction {
  /** In baht; 0 for nothing. */
  points?: Amount;
  /** The coins pay it all, and no slip is needed with them. */
  full?: boolean;
  /** To pay without coins. */
  nonAmountTotal?: Amount;
  /** To pay with them. */
  amountAfterDeduction?: Amount;
  /** The whole order, for members without credit features. */
  amount?: Amount;
}
