/*
 * Moves an order from review to shipment, or ends it and gives back what it took. Each stage sets
 * the status and hands world.words the functions for the words that may follow, so an order goes
 * on only when such a word is said. Accepting leads to waitForShipment, which bills the
 * instalments and offers shipping next. The order object is changed in place, and the functions of
 * each stage keep hold of it.
 */
import type { Member } from "../../members";
import type { World } from "../../world";
import { billInstalments, dropInstalments } from "../draws/instalments";
import type { OrderShipping, ShopOrder } from "./orderRecords";

const couriers = ["ขนส่งไวทั่วไทย", "พัสดุด่วนสยาม"];

/** What becomes of a paid order, beside the member who waits for it. */
export function addOrderWords({ words }: World): void {
  words.add("accept", "the slip of the newest paid order is right, and it waits for shipment");
  words.add("refuse", "the newest paid order is refused");
  words.add("ship", "the newest accepted order is sent");
  words.add("fail", "the newest paid order comes to nothing");
}

/** Under review → waiting for shipment → shipped; from there on it is the member's turn. */
export function putUnderReview(world: World, member: Member, order: ShopOrder): void {
  order.status = "PENDING_REVIEW";
  world.words.later(member, {
    accept: () => {
      // Until the slip is accepted the order does not count as paid; then the whole down payment
      // does.
      order.amountPaid = order.downPayment;
      waitForShipment(world, member, order);
      return `order ${order.sn} waits for shipment`;
    },
    refuse: () => end(world, member, order, "DENIED"),
    fail: () => end(world, member, order, "FAILED"),
  });
}

export function waitForShipment(world: World, member: Member, order: ShopOrder): void {
  order.status = "PENDING_SHIPMENT";
  billInstalments(world, member, order);
  // Refusing is possible only during review; from here on the order is either shipped or fails.
  world.words.later(member, {
    ship: () => {
      const parcel = send(world, order);
      world.siteMessages.write(member, {
        th: `ออเดอร์ ${order.sn} จัดส่งแล้วกับ${parcel.deliveryCorp} หมายเลขพัสดุ ${parcel.trackingNo}`,
        zh: `订单 ${order.sn} 已由${parcel.deliveryCorp}发出，快递单号 ${parcel.trackingNo}`,
      });
      return `order ${order.sn} is on its way as ${parcel.trackingNo}`;
    },
    fail: () => end(world, member, order, "FAILED"),
  });
}

export function send({ shopUrl }: World, order: ShopOrder): OrderShipping {
  // Derived from the order's id alone: id 7 gives TH000000000007 and, as 7 % 2 is 1, the second
  // courier.
  const trackingNo = `TH${String(order.id).padStart(12, "0")}`;
  const parcel = {
    deliveryCorp: couriers[order.id % couriers.length]!,
    trackingNo,
    deliveryCorpUrl: `${shopUrl}/parcels/${trackingNo}`,
  };
  Object.assign(order, { status: "SHIPPED", parcels: [parcel] });
  return parcel;
}

/** Nothing will be delivered: credit, coins and coupon are the member's again. */
export function end(world: World, member: Member, order: ShopOrder, status: string): string {
  // Must run only once for an order: it does not look at the former status, and a second call
  // would book the credit and coins back again.
  order.status = status;
  const { credit, coins, coupons } = world.accounts.of(member);
  const back = { kind: "ORDER_BACK", about: order.sn };
  // Once the instalments have a first month they have been billed, and dropInstalments says how
  // much credit is to come back; before that it is what the order itself holds.
  const owed = order.instalments?.from ? dropInstalments(world, member, order) : order.credit;
  credit.book({ ...back, amount: owed, reason: "คืนวงเงินจากออเดอร์" });
  // What was spent is read from the coin entries. They are negative, so -30 and -20 give back 50;
  // the return has the kind ORDER_BACK and is not counted among them.
  const spent = coins.entries.filter(({ kind, about }) => kind === "ORDER" && about === order.sn);
  const amount = -spent.reduce((sum, entry) => sum + entry.amount, 0);
  coins.book({ ...back, amount, reason: "คืนเหรียญจากออเดอร์" });
  for (const coupon of coupons.of("ORDER")) {
    if (coupon.usedFor === order.sn)
      Object.assign(coupon, { usedAt: undefined, usedFor: undefined });
  }
  return `order ${order.sn}: ${status}`;
}
