import type { Amount } from "lib-native";

import type { ProductDiscount } from "./orderRecords";

type Id = number | string;

/** One SKU in the cart; its amounts are shown and added up as the server sends them. */
export interface CartListItem {
  skuId: Id;
  productId: Id;
  skuName?: string;
  skuThumbnail?: string;
  skuSpecifications?: string[] | null;
  price?: Amount;
  /** Under the plan that was chosen with it. */
  downPayment?: Amount;
  quantity: number;
}

export interface CartInfo {
  cartListItemJsonVos?: CartListItem[] | null;
  productDiscountJsonVos?: ProductDiscount[] | null;
  /** All pieces together. */
  quantity?: number;
}
