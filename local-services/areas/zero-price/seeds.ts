/*
 * Gives one seeded member a set of free products of different ages and with different numbers of
 * friends, placed and helped through the same methods that serve real requests.
 */
import type { World } from "../../world";
import type { PresentOrders } from "./presentOrders";

/** A member whose free products stand at every point. */
export function seedPresentOrders(world: World, orders: PresentOrders): void {
  const { seeds, clock, catalogue, shoppers } = world;

  seeds.add("0822222222", "free products in every state, one nearly free", (_, member) => {
    const receiver = shoppers.of(member).receivers[0]!;
    /** Friends come an hour apart. */
    const place = (productId: number, daysAgo: number, friends = 0) => {
      const product = catalogue.product(productId)!;
      const begins = clock.daysAgo(daysAgo);
      const order = orders.place(member, { product, sku: product.skus[0]! }, receiver, begins);
      for (let each = 1; each <= friends; each++) {
        orders.help(order, "REGISTERED", { at: begins + each * 3_600_000 });
      }
      return order;
    };

    place(1059, 40, 2);
    orders.end(place(1049, 20, 1), "FAILED", clock.daysAgo(19));
    place(1014, 9, 5);
    // Began 7.2 hours ago and got its fifth friend 2.2 hours ago, so it is finished but its parcel
    // has not left.
    place(1010, 0.3, 5);
    // Four of five cuts are made, so one more friend is enough. This order and the two below it
    // keep running.
    place(1061, 3, 4);
    place(1038, 2, 1);
    place(1007, 1);
  });
}
