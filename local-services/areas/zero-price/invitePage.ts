import type { Members } from "../../members";
import { ok, type Area } from "../../handlers";
import { pricesOf, type PresentOrder, type PresentOrders } from "./presentOrders";

const page = (text: string, rest = "") => ({
  headers: { "Content-Type": "text/html; charset=utf-8" },
  body: `<!doctype html><meta name="viewport" content="width=device-width"><title>Lumora</title>
<style>
  body { font: 17px sans-serif; max-width: 340px; margin: 32px auto; padding: 0 16px; color: #4D4639 }
  img { display: block; width: 200px; margin: 0 auto } b { color: #C8483A }
  input, button { box-sizing: border-box; width: 100%; height: 48px; margin-top: 12px; font: inherit }
  button { border: 0; border-radius: 24px; background: #C8483A; color: #FFFBF5 }
</style>
<h1>Lumora</h1>${text}${rest}`,
});

const form = `<form method="post">
<input name="mobile" inputmode="numeric" placeholder="เบอร์โทรศัพท์ / 手机号" required>
<input name="password" type="password" placeholder="รหัสผ่าน / 密码" required>
<button>ลงทะเบียนช่วยเพื่อน / 注册助力</button></form>`;

const ended = "<p>กิจกรรมนี้สิ้นสุดแล้ว ขอบคุณที่แวะมาช่วยเพื่อน</p><p>活动已结束，谢谢您来助力。</p>";

const invitation = (order: PresentOrder, shopUrl: string) => {
  const { rest } = pricesOf(order);
  return `<img src="${shopUrl}/pictures/${order.product.picture}.png" alt="">
<p>${order.product.name}</p>
<p>เพื่อนของคุณขาดอีกเพียง <b>${rest}</b> บาท / 您的好友仅差 <b>${rest}</b> 泰铢</p>`;
};

const masked = (mobile: string) => `${mobile.slice(0, 3)}***${mobile.slice(-2)}`;

/** What is wrong with a registration, if anything. */
function faultOf(members: Members, mobile: string, password: string): string | undefined {
  if (!/^0\d{9}$/.test(mobile)) return "เบอร์โทรศัพท์ไม่ถูกต้อง / 手机号不正确";
  if (password.length < 6) return "รหัสผ่านอย่างน้อย 6 ตัว / 密码至少6位";
  if (members.byMobile(mobile)) return "เบอร์นี้ลงทะเบียนแล้ว / 该手机号已注册";
  return undefined;
}

/** Where the link of an order leads: whoever registers there can log in to the app, too. */
export const invitePage =
  (orders: PresentOrders): Area =>
  ({ members, shopUrl }) => ({
    "GET /free/*": ({ rest }) => {
      const order = orders.byCode(rest);
      if (!order) return { status: 404, body: "" };
      if (order.state !== "SPREADING") return page(ended);
      return page(invitation(order, shopUrl), form);
    },

    "POST /free/*": ({ rest, body }) => {
      const order = orders.byCode(rest);
      if (!order) return { ...ok(), status: 404 };
      if (order.state !== "SPREADING") return page(ended);
      const [mobile, password] = [String(body.mobile ?? ""), String(body.password ?? "")];
      const fault = faultOf(members, mobile, password);
      if (fault) return page(`<p><b>${fault}</b></p>${invitation(order, shopUrl)}`, form);
      members.add({ mobile, password });
      orders.help(order, "REGISTERED", { name: masked(mobile) });
      return page("<h2>ขอบคุณที่ช่วยเพื่อน / 助力成功</h2>", invitation(order, shopUrl));
    },
  });
