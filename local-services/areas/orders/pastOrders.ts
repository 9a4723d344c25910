/*
 * Gives a shopper with an address a short purchase history, at most once per shopper object. The
 * table of purchases is worked through in order, with one piece of the product's first SKU at a
 * time, on a copy of the shopper. The copy's orders are then appended to the real list.
 */
import type { Member } from "../../members";
import type { Catalogue } from "../shop/catalogue";
import { offersFor } from "./offers";
import { placeOrder } from "./placeOrder";
import type { Shopper } from "./shoppers";

const day = 86_400_000;

/** What members with an address have bought before: product, state, and how many days ago. */
const past: [productId: number, status: string, daysAgo: number][] = [
  [1011, "COMPLETED", 64],
  [1043, "SHIPPED", 5],
  [1027, "PENDING_SHIPMENT", 2],
];

/**
 * Holds shoppers by object identity, and weakly, so a mark here does not keep a shopper in memory.
 */
const planted = new WeakSet<Shopper>();

/** Puts the past orders behind those of today, once. */
export function plantPastOrders(
  catalogue: Catalogue,
  member: Member,
  shopper: Shopper,
  serverUrl: string,
): void {
  if (planted.has(shopper)) return;
  planted.add(shopper);
  const [receiver] = shopper.receivers;
  if (!receiver) return;
  const own = { ...shopper, orders: [], receivers: [receiver] };
  for (const [productId, status, daysAgo] of past) {
    const product = catalogue.product(productId)!;
    const wanted = [{ product, sku: product.skus[0]!, quantity: 1 }];
    const plan = offersFor(catalogue, wanted, false)[0]!.plans[0]!;
    const form = { receiverId: String(receiver.id) };
    // Counted back in milliseconds: 5 days are 432,000,000 before now.
    const then = new Date(Date.now() - daysAgo * day);
    const order = placeOrder(member, own, plan, form, serverUrl, then);
    if (typeof order !== "string") Object.assign(order, { status, amountPaid: order.downPayment });
  }
  // The list runs from newest to oldest, so older orders belong at its end.
  shopper.orders.push(...own.orders);
}
