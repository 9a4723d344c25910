/*
 * Serves the campaign in which friends bring the price of a product down to nothing: the list of
 * goods, the member's orders, and placing and cancelling them. One `PresentOrders` is made per
 * world and shared by the seeds, the helping friends, the invitation page and the handlers, so
 * that all of them see the same orders. Handlers check the request and leave changes of state to
 * that class, and `orderRecord` gives its orders the shape of the app.
 */
import { forMembers, ok, refuse, type Area, type MemberRequest } from "../../handlers";
import { campaignGoods } from "./campaignGoods";
import { friendsHelp } from "./friends";
import { invitePage } from "./invitePage";
import { mostRunning, PresentOrders, type PresentOrder } from "./presentOrders";
import { orderRecord } from "./records";
import { seedPresentOrders } from "./seeds";

/** So long the app shows a success beside what is running. */
const daysShown = 30;

/** Goods for nothing, if enough friends help. */
const freeGoods: Area = (world) => {
  const { catalogue, shoppers, clock, shopUrl } = world;
  const orders = new PresentOrders(world);
  seedPresentOrders(world, orders);
  const lookForFriends = friendsHelp(world, orders);

  const recordsFor = (request: MemberRequest, list: PresentOrder[]) =>
    list.map((order) => orderRecord(order, shopUrl, request));

  return {
    ...invitePage(orders)(world),

    "GET /api/spread/present/products": forMembers((request) => {
      const { member } = request;
      // Looking at this list is what sets friends on their way; the other requests do not.
      lookForFriends(member);
      // Successes older than 30 days leave this list but stay in the history.
      const succeeded = orders
        .of(member)
        .filter(
          ({ state, endedAt = 0 }) => state === "FINISHED" && endedAt > clock.daysAgo(daysShown),
        );
      return ok({
        productVos: campaignGoods.ids.map((id) => {
          // Each campaign id must be in the catalogue; one that is missing there would make the
          // whole list fail.
          const { name, picture } = catalogue.product(id)!;
          const productImageUrl = `${shopUrl}/pictures/${picture}.png`;
          return { itemId: id, productName: name, productImageUrl };
        }),
        spreadingOrderVos: recordsFor(request, orders.running(member)),
        successOrderVos: recordsFor(request, succeeded),
      });
    }),

    "GET /api/spread/present/history": forMembers((request) =>
      ok(recordsFor(request, orders.of(request.member))),
    ),

    "GET /api/spread/present/order": forMembers((request) => {
      // Searches only the member's own orders, so the id of somebody else's gets the same answer
      // as an unknown one.
      const order = orders.find(request.member, request.query.presentOrderId);
      return order ? ok(orderRecord(order, shopUrl, request)) : refuse(1, "ไม่พบออเดอร์นี้");
    }),

    "POST /api/spread/present/submitOrder": forMembers(({ member, body }) => {
      // Only running orders count, so one that is finished, expired or cancelled makes room for
      // another.
      if (orders.running(member).length >= mostRunning) {
        return refuse(1, "รับฟรีพร้อมกันได้สูงสุด 5 ชิ้น");
      }
      const wanted = catalogue.sku(body.skuId);
      // The app sends just a SKU, which could belong to anything in the shop, so its product is
      // checked against the campaign.
      if (!wanted || !campaignGoods.has(wanted.product)) {
        return refuse(1, "สินค้านี้ไม่ได้ร่วมรายการรับฟรี");
      }
      const receiver = shoppers
        .of(member)
        .receivers.find(({ id }) => String(id) === String(body.receiverId));
      if (!receiver) return refuse(1, "ไม่พบที่อยู่นี้");
      return ok({ id: orders.place(member, wanted, receiver).id });
    }),

    "POST /api/spread/present/cancelOrder": forMembers(({ member, body }) => {
      const order = orders.find(member, body.presentOrderId);
      if (!order) return refuse(1, "ไม่พบออเดอร์นี้");
      // `end` would pass over an ended order in silence, so the member is told here.
      if (order.state !== "SPREADING") return refuse(1, "ออเดอร์นี้สิ้นสุดแล้ว ยกเลิกไม่ได้");
      orders.end(order, "FAILED");
      return ok();
    }),

    "POST /api/member/email/updateEmail": forMembers(({ member, body }) => {
      // Asks for one @ with something on both sides and no spaces; "a@b" is enough, as no dot is
      // needed.
      if (!/^[^\s@]+@[^\s@]+$/.test(String(body.email))) {
        return refuse(1, "รูปแบบ E-mail ไม่ถูกต้อง");
      }
      member.email = String(body.email);
      return ok();
    }),
  };
};

export const zeroPrice: Area[] = [freeGoods];
