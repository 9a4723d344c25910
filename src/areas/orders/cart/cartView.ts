import { addAmounts, recordsOf, type Amount } from "lib-native";

import type { CartInfo, CartListItem } from "../../../store/cartRecords";
import type { ProductDiscount } from "../../../store/orderRecords";

/** What the cart's page makes of a cart, and what it remembers of the carts before. */
export interface CartView {
  info: CartInfo;
  /** SKUs that are ticked for removal. */
  checked: CartListItem["skuId"][];
  discounts: ProductDiscount[];
  /** The last cart that had pieces in it, which the footer adds up. */
  counted?: CartInfo;
}

/** Every change of the cart takes the ticks away. */
export function viewOf(info: CartInfo, former?: CartView): CartView {
  return {
    info,
    checked: [],
    discounts: info.productDiscountJsonVos
      ? recordsOf(info.productDiscountJsonVos)
      : (former?.discounts ?? []),
    counted: Number(info.quantity) > 0 ? info : former?.counted,
  };
}

/** Members with credit features see what is paid down. */
export const amountOf = ({ downPayment, price }: CartListItem, credit: boolean): Amount =>
  credit ? downPayment : price;

/** Each line counts once, whatever its quantity. */
export const summaryOf = ({ counted }: CartView, credit: boolean) => ({
  totalPrice: addAmounts(
    ...recordsOf(counted?.cartListItemJsonVos).map((line) => amountOf(line, credit)),
  ),
  nums: counted?.quantity ?? 0,
});

/** What a product's offers say, however many pieces they ask for. */
export const offersFor = ({ productId }: CartListItem, discounts: ProductDiscount[]): string[] =>
  discounts
    .filter(
      ({ valid, productIds }) => valid && productIds?.some((id) => `${id}` === `${productId}`),
    )
    .map(({ discountDescribeText = "" }) => discountDescribeText);
