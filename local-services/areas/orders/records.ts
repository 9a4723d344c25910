import { satang } from "../../ledger";
import type { CheckoutPlan } from "./offers";
import type { OrderItem } from "./orderRecords";

/** What a plan asks for one piece of each SKU, as checkouts and orders list it. */
export const itemsOf = ({ lines }: CheckoutPlan, serverUrl: string): OrderItem[] =>
  lines.map(({ product, sku, quantity, price, downPayment, discount }) => ({
    id: sku.id,
    sn: String(sku.id),
    productId: product.id,
    thumbnail: `${serverUrl}/pictures/${product.picture}.png`,
    name: product.name,
    specifications: sku.label.split(" ").filter(Boolean),
    price: satang(price / quantity),
    downPayment: satang(downPayment / quantity),
    productDiscountDownpaymentAmount: satang(discount / quantity),
    quantity,
  }));
