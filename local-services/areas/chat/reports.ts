/*
 * Offers the reasons for reporting a message and checks reports without storing them.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { isChinese } from "../../http";

/**
 * The codes before the bar must be the same in both languages, since a report is checked against
 * the Thai list alone.
 */
const reasons = {
  th: [
    "FRAUD|หลอกลวงหรือขอให้โอนเงิน",
    "SPAM|โฆษณาหรือข้อความรบกวน",
    "ABUSE|ด่าทอ คุกคาม หรือข่มขู่",
    "PORN|เนื้อหาลามกอนาจาร",
    "OTHER|อื่น ๆ",
  ],
  zh: [
    "FRAUD|诈骗或要求转账",
    "SPAM|广告骚扰",
    "ABUSE|辱骂、骚扰或威胁",
    "PORN|色情内容",
    "OTHER|其他",
  ],
};

/** Messages that members find bad. */
export const reports: Area = () => ({
  "GET /api/public/exposeTypes": ({ headers }) => ok(reasons[isChinese(headers) ? "zh" : "th"]),

  "POST /api/expose/submit": forMembers(({ member, body }) => {
    // The bar makes the code match as a whole: "SPA" does not pass for "SPAM".
    const isKnown = reasons.th.some((reason) => reason.startsWith(`${String(body.exposeType)}|`));
    const isOwn = String(body.exposeUserId) === member.nabriId;
    return isKnown && isOwn && body.targetId ? ok() : refuse(1, "ไม่สามารถรับรายงานนี้ได้");
  }),
});
