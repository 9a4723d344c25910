/*
 * Hands out two gift coupons behind links, a free one for bills and one for short dramas, at most
 * once to each member. Both work alike: GET describes where the member stands, and POST gives the
 * coupon if the status is READY, then describes the result. The status is derived from the member
 * and from the received and late sets of the desk, which giving also updates. A link with the
 * wrong details is answered as if the coupons were gone.
 */
import { ok, type HandlerRequest, type Handlers } from "../../handlers";
import type { World } from "../../world";
import { say } from "../invitations/say";
import type { CampaignDesk, Gift } from "./campaignDesk";

const DAY = 86_400_000;

/** The campaign whose links give a coupon for short dramas. */
export const seriesChannel = "new-dramas";

const gone = ["กรุณารอกิจกรรมครั้งถัดไป", "请等待下次活动"] as const;

type Text = readonly [thai: string, chinese: string];

/**
 * READY has no entry, and the series has no NO_AUTH because that gift does not ask for
 * verification. Where an entry is missing, title and message are left undefined.
 */
const texts: Record<Gift, Record<string, readonly [title: Text, content: Text]>> = {
  free: {
    NO_LOGIN: [
      ["ยังไม่ได้เข้าสู่ระบบ", "未登录"],
      ["กรุณาเข้าสู่ระบบก่อนรับฟรีคูปอง", "请登录后领取免还券"],
    ],
    NO_AUTH: [
      ["ยังไม่ได้ยืนยันตัวตน", "未认证"],
      ["ฟรีคูปองสำหรับสมาชิกที่ยืนยันตัวตนแล้ว", "免还券仅限已认证会员领取"],
    ],
    NO_COUPON: [["ฟรีคูปองหมดแล้ว", "免还券已领完"], gone],
    RECEIVED: [
      ["คุณได้รับฟรีคูปองแล้ว", "您已领取免还券"],
      ["ใช้ลดยอดบิลถอนเงินได้ทันที", "可立即用于抵扣提现账单"],
    ],
  },
  series: {
    // Some campaigns say all in one sentence.
    NO_LOGIN: [
      ["", ""],
      ["กรุณาเข้าสู่ระบบก่อนรับคูปองดูซีรีส์", "请登录后领取短剧兑换券"],
    ],
    NO_COUPON: [["คูปองดูซีรีส์หมดแล้ว", "短剧兑换券已领完"], gone],
    RECEIVED: [
      ["คุณได้รับคูปองดูซีรีส์แล้ว", "您已领取短剧兑换券"],
      ["ใช้ปลดล็อกซีรีส์ที่คุณชอบได้เลย", "可解锁您喜欢的短剧"],
    ],
  },
};

/** Coupons that wait behind a link. */
export function couponGifts({ accounts, clock }: World, desk: CampaignDesk): Handlers {
  // The order decides: the sets can only be asked once there is a member, and a member who is in
  // both received and late is told RECEIVED.
  const statusOf = ({ member }: HandlerRequest, gift: Gift) => {
    if (!member) return "NO_LOGIN";
    if (gift === "free" && member.account.authStatus !== "AUTH") return "NO_AUTH";
    if (desk.received[gift].has(member)) return "RECEIVED";
    return desk.late[gift].has(member) ? "NO_COUPON" : "READY";
  };

  // Passing undefined as the status has the same effect as leaving it out: it is worked out from
  // the request. The series GET relies on this.
  const describe = (request: HandlerRequest, gift: Gift, status = statusOf(request, gift)) => {
    const [title, content] = texts[gift][status] ?? [];
    return ok({
      status,
      messageTitle: title && say(request, ...title),
      messageContent: content && say(request, ...content),
      backgroundAdUrl: "",
      ...(gift === "free" ? { id: 61, channel: "link" } : { channel: seriesChannel }),
    });
  };

  // The id is compared as text, although describe sends it out as the number 61.
  const isFree = ({ body }: HandlerRequest) => body.id === "61" && body.channel === "link";
  // Takes the query or the body, since GET and POST carry the channel in different places.
  const isSeries = ({ channel }: Record<string, unknown>) => channel === seriesChannel;

  const give = (request: HandlerRequest, gift: Gift) => {
    const { member } = request;
    if (member && statusOf(request, gift) === "READY") {
      // Recording the member is what turns the status from READY to RECEIVED and so prevents a
      // second coupon.
      desk.received[gift].add(member);
      const begins = clock.now();
      const common = { begins, ends: begins + 7 * DAY, channel: "GIFT" };
      const { coupons } = accounts.of(member);
      if (gift === "free") coupons.add({ ...common, kind: "BILL", name: "ฟรีคูปอง", value: 30 });
      else coupons.add({ ...common, kind: "SERIES", name: "คูปองแลกซีรีส์ฟรี", value: 0 });
    }
    // The status is worked out afresh here, so a coupon just given already answers RECEIVED, and
    // so does a repeated request. Anybody who was not READY learns the reason.
    return describe(request, gift);
  };

  return {
    "GET /api/v2/public/member/free-coupon/receive": (request) => describe(request, "free"),
    "POST /api/v2/public/member/free-coupon/receive": (request) =>
      isFree(request) ? give(request, "free") : describe(request, "free", "NO_COUPON"),

    "GET /api/v2/public/member/web_series_coupon/receive": (request) =>
      describe(request, "series", isSeries(request.query) ? undefined : "NO_COUPON"),
    "POST /api/v2/public/member/web_series_coupon/receive": (request) =>
      isSeries(request.body) ? give(request, "series") : describe(request, "series", "NO_COUPON"),
  };
}
