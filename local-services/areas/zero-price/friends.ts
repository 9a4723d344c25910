/*
 * Lets friends help with free products, either when a word is said or by themselves some time
 * after a member has looked. Both ways end in `come`, which changes the order through
 * `PresentOrders` and tells what is left to pay.
 */
import type { Member } from "../../members";
import type { World } from "../../world";
import { pricesOf, type Help, type PresentOrder, type PresentOrders } from "./presentOrders";

/**
 * Friends come at a word, and under `npm start` a while after the member has looked at the orders.
 * Gives the function that hears of such a look.
 */
export function friendsHelp({ words }: World, orders: PresentOrders): (member: Member) => void {
  // Orders come newest first, so the first one running is the newest. With none running, the word
  // fails with an error.
  const newest = (member: Member) => {
    const [order] = orders.running(member);
    if (!order) throw new Error(`${member.mobile} has no free product that friends can help with.`);
    return order;
  };

  const come = (order: PresentOrder, kind: Help["kind"]) => {
    orders.help(order, kind);
    const { rest } = pricesOf(order);
    return `${order.product.name}: ${rest ? `${rest} baht to go` : "free"}`;
  };

  words.add("assist", "a friend registers for the member's newest free product", ({ member }) =>
    come(newest(member), "REGISTERED"),
  );
  words.add("certify", "a friend gets certified for the member's newest free product", (said) =>
    come(newest(said.member), "CERTIFIED"),
  );
  words.add("expire", "the time of the member's newest free product runs out", ({ member }) => {
    const order = newest(member);
    orders.end(order, "EXPIRED");
    return `${order.product.name} is not free any more`;
  });

  const expected = new Set<PresentOrder>();
  return (member) => {
    if (words.patience === undefined) return;
    for (const order of orders.running(member)) {
      // Looking again while a friend is on the way does not call a second one. Once that friend
      // has come, the next look can call another.
      if (expected.has(order)) continue;
      expected.add(order);
      words.later(member, {
        assist: () => {
          expected.delete(order);
          // Every third friend is certified and counts twice: 1, 1, 2 and 1 make the five cuts, so
          // four friends are enough.
          return come(order, order.friends.length % 3 === 2 ? "CERTIFIED" : "REGISTERED");
        },
      });
    }
  };
}
