/*
 * Gives members the text for sharing a moment, and serves the page that a friend opens from the
 * link. The text needs a member and follows the source named in the query; the page needs no
 * login.
 */
import { forMembers, ok, type Handlers } from "../../handlers";
import { isChinese } from "../../http";

const invitations: Record<string, { th: string; zh: string }> = {
  INDEX: {
    th: "แชร์ประสบการณ์ใช้ Lumora ให้เพื่อนกดไลก์ ยิ่งไลก์มาก ยิ่งได้ส่วนลด",
    zh: "把使用Lumora的体验分享给好友点赞，点赞越多优惠越多",
  },
  BILL: {
    th: "แชร์ให้เพื่อนกดไลก์ ช่วยลดยอดบิลของคุณ",
    zh: "分享给好友点赞，帮您减免账单",
  },
  APPLY: {
    th: "ถอนเงินแล้ว! บอกต่อเพื่อน รับไลก์ไว้ลดยอดบิลครั้งนี้",
    zh: "提现申请已提交！告诉好友，集赞可减免本次账单",
  },
};

/** What a friend sees who follows a shared link. */
const page = (chinese: boolean) => {
  // The language is the only thing that varies, so nothing from the request ends up in the HTML.
  const [title, text, back] = chinese
    ? ["朋友的分享", "您的朋友在使用 Lumora 购物和管理账单。点个赞，帮朋友减免账单！", "点赞"]
    : ["เพื่อนของคุณแชร์มา", "เพื่อนของคุณช้อปและจัดการบิลกับ Lumora กดไลก์เพื่อช่วยลดยอดบิลให้เพื่อน!", "กดไลก์"];
  return `<!doctype html><html lang="${chinese ? "zh" : "th"}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body{margin:0;font:16px/1.6 sans-serif;background:#fffbf5;color:#4d4639;text-align:center}
header{padding:48px 24px;background:#785a00;color:#fffbf5;font-size:24px;font-weight:700}
p{max-width:320px;margin:32px auto}button{border:0;border-radius:24px;padding:14px 40px;font:inherit;
font-weight:700;background:#f1c048;color:#3f2e00}button:disabled{opacity:.5}</style>
<header>${title}</header><p>${text}</p><button onclick="this.disabled=true">♥ ${back}</button></html>`;
};

/**
 * The page goes by the browser's first language: "zh-CN,en" gets Chinese, "en,zh" gets Thai.
 */
export const moments: Handlers = {
  "GET /api/moment/share/getShareText": forMembers(({ member, query, headers }) => {
    const source = String(query.source);
    // `hasOwn` keeps names such as "constructor" from matching something inherited. An unknown
    // source gets a good answer without a payload.
    const text = Object.hasOwn(invitations, source) ? invitations[source] : undefined;
    return ok(
      text && {
        recordId: member.id,
        shareText: isChinese(headers) ? text.zh : text.th,
      },
    );
  }),

  "GET /m/share-moment/*": ({ headers }) => ({
    headers: { "Content-Type": "text/html; charset=utf-8" },
    body: page(/^zh/.test(headers["accept-language"] ?? "")),
  }),
};
