/*
 * Shows the page behind an order's link and ties whoever registers there to that order. Both
 * requests find the order by the code in the path: an unknown code gets a 404, an ended order a
 * farewell, and a running one the invitation.
 */
import type { Area } from "../../handlers";
import { linkPage, type Host } from "../../newcomers";
import { pricesOf, type PresentOrder, type PresentOrders } from "./presentOrders";

const ended = "<p>กิจกรรมนี้สิ้นสุดแล้ว ขอบคุณที่แวะมาช่วยเพื่อน</p><p>活动已结束，谢谢您来助力。</p>";

const invitation = (order: PresentOrder, shopUrl: string) => {
  const { rest } = pricesOf(order);
  return `<img src="${shopUrl}/pictures/${order.product.picture}.png" alt="">
<p>${order.product.name}</p>
<p>เพื่อนของคุณขาดอีกเพียง <b>${rest}</b> บาท / 您的好友仅差 <b>${rest}</b> 泰铢</p>`;
};

/**
 * Friends are shown to the member without their full number: 0890000001 becomes 089***01.
 */
const masked = (mobile: string) => `${mobile.slice(0, 3)}***${mobile.slice(-2)}`;

/** Where the link of an order leads: whoever then registers in the app, and is certified, helps. */
export const invitePage =
  (orders: PresentOrders): Area =>
  ({ newcomers, shopUrl }) => ({
    "GET /free/*": ({ rest }) => {
      const order = orders.byCode(rest);
      if (!order) return { status: 404, body: "" };
      if (order.state !== "SPREADING") return linkPage(ended);
      return newcomers.invite(invitation(order, shopUrl));
    },

    "POST /free/*": ({ rest, body }) => {
      const order = orders.byCode(rest);
      if (!order) return { status: 404, body: "" };
      if (order.state !== "SPREADING") return linkPage(ended);
      // Merely applying brings no help; the other steps go on as the kind of help. The order may
      // end before a later step, and `help` then does nothing.
      const host: Host = (step, { mobile }) => {
        if (step !== "APPLIED") orders.help(order, step, { name: masked(mobile) });
      };
      return newcomers.welcome(invitation(order, shopUrl), body.mobile, host);
    },
  });
