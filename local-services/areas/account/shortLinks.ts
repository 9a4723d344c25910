/*
 * Makes three share links for a member, each with the same invitation text, and serves the page
 * that such a link opens.
 */
import { ok, type Area } from "../../handlers";

const invitation = {
  th: "ฉันใช้ Lumora อยู่ ผ่อนสินค้าได้ ถอนเงินสดได้ สมัครผ่านลิงก์นี้แล้วรับสิทธิพิเศษด้วยกัน",
  zh: "我正在用 Lumora，购物可以分期，还能提取现金。通过这个链接注册，我们一起领奖励。",
};

/** The links by which a member's friends register. */
export const shortLinks: Area = ({ shopUrl }) => ({
  "GET /d/shortShareActive": ({ member, headers }) => {
    if (!member) return ok([]);
    const spreadText = headers["x-language"] === "zh_CN" ? invitation.zh : invitation.th;
    // The id in base 36 keeps the link short: 1000 becomes "rs", so the first link ends in
    // "/d/ars".
    const code = member.id.toString(36);
    return ok(
      ["a", "b", "c"].map((way) => ({ shareUrl: `${shopUrl}/d/${way}${code}`, spreadText })),
    );
  },

  "GET /d/*": ({ rest }) => {
    // One way letter, then at least one base 36 digit: "ars" passes, "a" and "xrs" get a 404.
    if (!/^[abc][0-9a-z]+$/.test(rest)) return { status: 404, body: "" };
    return {
      headers: { "Content-Type": "text/html; charset=utf-8" },
      body: `<!doctype html><meta name="viewport" content="width=device-width"><title>Lumora</title><h1>Lumora</h1><p>${invitation.th}</p><p>${invitation.zh}</p>`,
    };
  },
});
