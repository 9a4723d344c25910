import { addAmounts, recordsOf, type Amount } from "lib-native";

import type { CartInfo, CartListItem } from "../../../store/cartRecords";
import type { ProductDiscount } from "../../../store/orderRecords";

/** What the cart's page makes of a cart, and what it remembers of the carts before. */
export interface CartView {
  info: CartInfo;
  /** SKUs that are ticked for removal. */
  checked: CartListItem["skuId"][];
  selectAll: boolean;
  discounts: ProductDiscount[];
  /** The last cart that had pieces in it, which the footer adds up. */
  counted?: CartInfo;
}

/** Every change of the cart takes the ticks away. */
export function viewOf(info: CartInfo, former?: CartView): CartView {
  return {
    info,
    checked: [],
    selectAll: former?.selectAll ?? false,
    discounts: discountsOf(info, former),
    counted: Number(info.quantity) > 0 ? info : former?.counted,
  };
}

function discountsOf({ productDiscountJsonVos: news }: CartInfo, former?: CartView) {
  // The lines are drawn anew only for discounts that have changed.
  if (former && (!news || news === former.info.productDiscountJsonVos)) return former.discounts;
  return recordsOf(news);
}

export function tickLine(view: CartView, skuId: CartListItem["skuId"]): CartView {
  const { checked, selectAll, info } = view;
  if (checked.includes(skuId)) {
    return { ...view, checked: checked.filter((each) => each !== skuId), selectAll: false };
  }
  const isLast = checked.length + 1 === recordsOf(info.cartListItemJsonVos).length;
  return { ...view, checked: [...checked, skuId], selectAll: !selectAll && isLast };
}

export const tickAll = (view: CartView): CartView => ({
  ...view,
  checked: view.selectAll ? [] : recordsOf(view.info.cartListItemJsonVos).map(({ skuId }) => skuId),
  selectAll: !view.selectAll,
});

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
