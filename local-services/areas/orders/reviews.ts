/*
 * Lets buyers review a received order once, and puts what they write on the product pages. Both
 * routes go through the same check of the order. Saving first collects the filled-in entries and
 * changes products, account and order only when there is at least one.
 */
import dayjs from "dayjs";

import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { Member } from "../../members";
import { masked } from "../shop/masked";
import { noOrder } from "./placedOrders";

/** What buyers write about what they have received; it stands on the product's page at once. */
export const reviews: Area = (world) => {
  const { shoppers, catalogue, clock, pictures } = world;

  // Returns either the order or a finished refusal. Callers tell them apart by the "body" key, so
  // an order must not get a field of that name.
  const reviewable = (member: Member, id: unknown) => {
    const order = shoppers.of(member).orders.find((each) => String(each.id) === String(id));
    if (!order) return noOrder();
    if (order.isReviewed) return refuse(1, "คุณรีวิวออเดอร์นี้แล้ว");
    const isThere = order.status === "RECEIVED" || order.status === "COMPLETED";
    return isThere ? order : refuse(1, "ออเดอร์นี้ยังไม่ได้รับสินค้า");
  };

  return {
    "GET /api/comment/toComment": forMembers(({ member, query }) => {
      const order = reviewable(member, query.orderId);
      if ("body" in order) return order;
      const { id, orderItemsVo } = order;
      return ok({ id, orderItemsVo });
    }),

    "POST /api/order/saveComment": forMembers(({ member, body }) => {
      const order = reviewable(member, body.orderId);
      if ("body" in order) return order;
      // The picture code is asked for only while reviews are on the list of actions that need one.
      if (pictures.askedBy.has("REVIEW") && !pictures.check(body.captchaId, body.captcha)) {
        return refuse(1, "รหัสยืนยันในภาพไม่ถูกต้อง");
      }
      const written = order.orderItemsVo.flatMap(({ id, productId }, place) => {
        const field = (name: string) => String(body[`reviewEntryList[${place}].${name}`] ?? "");
        // Entries are matched by position, such as reviewEntryList[0] for the first item. One
        // whose id is not that of the item in this place is passed over.
        if (field("orderItem.id") !== String(id)) return [];
        const [score, content] = [field("review.score"), field("review.content").trim()];
        const imageUrl = field("review.imageUrl");
        // An item left blank is skipped. Text or a picture without a score counts as 5, and so
        // does a score of 0.
        return score || content || imageUrl
          ? [{ productId, score: Number(score) || 5, content, imageUrl }]
          : [];
      });
      if (!written.length) return refuse(1, "กรุณาให้คะแนนหรือเขียนรีวิวอย่างน้อยหนึ่งรายการ");
      for (const { productId, ...review } of written) {
        catalogue.product(productId)!.reviews.unshift({
          ...review,
          maskName: masked(member.nickName),
          jsonReplyReviewVos: [],
          createdDateString: dayjs(clock.now()).format("YYYY-MM-DD"),
        });
      }
      // Counts items, not orders: two reviewed items of one order add 2.
      member.account.reviews += written.length;
      Object.assign(order, { isReviewed: true, status: "COMPLETED" });
      return ok();
    }),
  };
};
