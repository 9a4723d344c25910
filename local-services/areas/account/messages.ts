/*
 * Serves the shop's conversations to a member as a list, as one opened conversation and as a
 * deletion, and seeds two members with sample messages. The three handlers share siteMessages: the
 * list hands out conversation ids, and the other two look an id up together with the member before
 * they act on it. Times leave through thaiTime, and texts in the one language that the request's
 * headers ask for.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { isChinese } from "../../http";
import { thaiTime } from "../credit/verifications";

/** The shop itself, as the sender of what members read. */
const shopId = 1;

/** A list's first page, which is all that the app asks for. */
const pageSize = 20;

/** What the shop writes to its members. */
export const messages: Area = ({ siteMessages, seeds, clock }) => {
  for (const mobile of ["0811111111", "0822222222"]) {
    seeds.add(mobile, "messages from the shop", (_, member) => {
      siteMessages.write(
        member,
        {
          th: "ยินดีต้อนรับสู่ Lumora มีคำถามเรื่องสินค้าหรือออเดอร์ แจ้งเราได้ทุกเมื่อนะคะ",
          zh: "欢迎来到 Lumora！关于商品或订单的问题，随时可以问我们。",
          at: clock.daysAgo(30),
        },
        {
          own: true,
          th: "ขอใบกำกับภาษีย้อนหลังได้ไหมคะ",
          zh: "可以补开税务发票吗？",
          at: clock.daysAgo(6),
        },
        {
          th: "ได้ค่ะ ส่งไปที่อีเมลของคุณแล้วนะคะ",
          zh: "可以的，已发送到您的邮箱。",
          at: clock.daysAgo(5),
        },
      );
      siteMessages.write(member, {
        th: "สัปดาห์นี้รับคูปองส่วนลดได้ที่หน้าแรก คูปองมีจำนวนจำกัดค่ะ",
        zh: "本周可在首页领取优惠券，数量有限。",
        at: clock.daysAgo(1),
      });
    });
  }

  return {
    "GET /api/message/messageGroupList": forMembers(({ member }) => {
      // The whole list is fetched because the page figures count all of it: 45 conversations give
      // 20 rows, totalElements 45 and totalPages 3, and none give 0 pages. A row takes its date
      // from the last message, so a conversation needs at least one.
      const all = siteMessages.of(member);
      return ok({
        content: all.slice(0, pageSize).map(({ id, isRead, messages }) => ({
          id,
          lastModifiedDate: thaiTime(messages.at(-1)!.at),
          // The shop is the first of the two.
          user1MessageStatus: { isRead: true },
          user2MessageStatus: { isRead },
        })),
        page: {
          size: pageSize,
          number: 0,
          totalElements: all.length,
          totalPages: Math.ceil(all.length / pageSize),
        },
      });
    }),

    "GET /api/message/messageView": forMembers((request) => {
      const { member, query } = request;
      const conversation = siteMessages.find(member, query.messageGroupId);
      if (!conversation) return refuse(1, "ไม่พบข้อความนี้");
      // Comes after the refusal above, so it gets a conversation that was found for this member.
      siteMessages.read(member, conversation);
      // The sender is told by id alone: a message marked own carries the member's id, any other
      // carries shopId.
      return ok({
        messages: conversation.messages.map(({ own, at, text }) => ({
          fromUser: { id: own ? member.id : shopId },
          createdDate: thaiTime(at),
          content: isChinese(request.headers) ? text.zh : text.th,
        })),
      });
    }),

    "POST /api/message/delete": forMembers(({ member, body }) => {
      const conversation = siteMessages.find(member, body.messageGroupId);
      if (!conversation) return refuse(1, "ไม่พบข้อความนี้");
      siteMessages.remove(member, conversation);
      return ok();
    }),
  };
};
