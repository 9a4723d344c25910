/*
 * Shows a member one order and lets them confirm its arrival or cancel it, and serves the
 * courier's page for a parcel. The member's routes find the order among that member's own and
 * check its status before changing it. Cancelling ends in the same function as a refusal in the
 * shop, so both give back credit, coins and coupon. Building the area also registers the words
 * that move orders on.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { Member } from "../../members";
import { addOrderWords, end } from "./orderRoad";
import { asListed, noOrder } from "./placedOrders";

/** Where a parcel is, as the courier's own page tells. */
const courierPage = (trackingNo: string, isThere: boolean) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${trackingNo}</title>
<style>body{font:16px/1.8 sans-serif;max-width:360px;margin:48px auto;padding:0 24px;color:#4d4639}
h1{font-size:20px;color:#785a00}</style>
<h1>${trackingNo}</h1><p>✓ รับพัสดุจากผู้ส่งแล้ว · 已揽收</p>
<p>${isThere ? "✓ จัดส่งสำเร็จ · 已签收" : "→ อยู่ระหว่างการจัดส่ง · 运输中"}</p>`;

/** One order in full, and what its member may do with it. */
export const orderView: Area = (world) => {
  addOrderWords(world);
  const { shoppers, clock } = world;
  // An order of another member is not found, just like an id that does not exist.
  const find = (member: Member, id: unknown) =>
    shoppers.of(member).orders.find((order) => String(order.id) === String(id));

  return {
    "GET /api/order/view": forMembers(({ member, query }) => {
      const order = find(member, query.orderId);
      if (!order) return noOrder();
      // The list of parcels travels as JSON text inside the answer, so the receiver has to parse
      // it a second time; without parcels it is null.
      return ok({
        order: asListed(order, clock.now()),
        orderShippings: order.parcels.length ? JSON.stringify(order.parcels) : null,
        isKuaidi100Enabled: false,
      });
    }),

    "POST /api/order/receive": forMembers(({ member, body }) => {
      const order = find(member, body.orderId);
      if (!order) return noOrder();
      // Only a shipped order can arrive, so confirming it a second time is refused.
      if (order.status !== "SHIPPED") return refuse(1, "ออเดอร์นี้ไม่ได้อยู่ระหว่างการจัดส่ง");
      order.status = "RECEIVED";
      return ok();
    }),

    "POST /api/order/cancel": forMembers(({ member, body }) => {
      const order = find(member, body.orderId);
      if (!order) return noOrder();
      // Whether the order has expired depends on the world's clock, so it is worked out at the
      // moment of the request. Cancelling needs an order that awaits payment, is still in time and
      // has nothing paid.
      const { hasExpired, status, amountPaid } = asListed(order, clock.now());
      if (status !== "PENDING_PAYMENT" || hasExpired || amountPaid > 0) {
        return refuse(1, "ออเดอร์นี้ยกเลิกไม่ได้แล้ว");
      }
      end(world, member, order, "CANCELED");
      return ok();
    }),

    "GET /parcels/*": ({ rest }) => {
      // The address holds only a tracking number and no member, so the orders of all members are
      // searched.
      const order = world.members
        .everybody()
        .flatMap((member) => shoppers.of(member).orders)
        .find(({ parcels }) => parcels.some(({ trackingNo }) => trackingNo === rest));
      if (!order) return { status: 404, body: "" };
      // Any status other than SHIPPED shows the parcel as delivered, so the page changes as soon
      // as the member confirms receipt.
      return {
        headers: { "Content-Type": "text/html; charset=utf-8" },
        body: courierPage(rest, order.status !== "SHIPPED"),
      };
    },
  };
};
