/*
 * Serves a coupon campaign that repeats by the calendar, and hands its coupons to members. Nothing
 * advances it: each request works out the phase from the clock, so moving the clock moves the
 * campaign. Both the page and the receiving go by that same calculation, and share a record of who
 * took what.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { isChinese } from "../../http";
import type { Member } from "../../members";

/** So long the coupons are there; then the page says that it is over; then the next ones are announced. */
const running = 10;
const over = 5;
const announced = 5;
const DAY = 86_400_000;

/** `left` counts what others have not taken yet. */
const offers = [
  { id: 1, value: 80, from: 800, application: "AMOUNT", left: Infinity },
  { id: 2, value: 200, from: 3000, application: "AMOUNT", left: Infinity },
  { id: 3, value: 100, from: 1500, application: "DOWN_PAYMENT", left: Infinity },
  { id: 4, value: 500, from: 5000, application: "AMOUNT", left: 0 },
] as const;

const texts = {
  th: {
    title: "สัปดาห์คูปองลดทั้งร้าน",
    rules:
      "1. สมาชิก 1 ท่านรับคูปองแต่ละแบบได้ 1 ใบ\n2. ใช้ได้ภายใน 30 วันหลังรับคูปอง\n3. เลือกใช้คูปองได้ในหน้าสั่งซื้อ",
    name: (from: number) => `เมื่อซื้อครบ ${from.toLocaleString("en")} บาท`,
    coupon: (value: number) => `คูปองลด ${value} บาท`,
  },
  zh: {
    title: "全场优惠券周",
    rules: "1. 每位会员每种优惠券限领一张\n2. 领取后30天内有效\n3. 下单时可选择使用",
    name: (from: number) => `满 ${from.toLocaleString("en")} 泰铢可用`,
    coupon: (value: number) => `立减 ${value} 泰铢`,
  },
};

/** One campaign follows the other, as the days pass. */
export const couponCampaign: Area = ({ accounts, clock, shopUrl }) => {
  // The first campaign began two days back, so it is already running at the start.
  const opening = clock.daysAgo(2);
  // Holds keys of campaign and offer, such as `60.1`, so the same offer can be taken again in the
  // next campaign.
  const received = new Map<Member, Set<string>>();

  // A round lasts 20 days: 10 running, 5 over, 5 announcing. On day 12 campaign 60 is over. On day
  // 17 the answer is already campaign 61, which begins on day 20, with both flags false.
  const now = () => {
    const days = Math.floor((clock.now() - opening) / DAY);
    const length = running + over + announced;
    const [number, day] = [Math.floor(days / length), days % length];
    const isAnnounced = day >= running + over;
    const campaign = number + (isAnnounced ? 1 : 0);
    return {
      id: 60 + campaign,
      begins: opening + campaign * length * DAY,
      validBegin: !isAnnounced,
      validEnd: day >= running && !isAnnounced,
    };
  };

  return {
    "GET /api/public/campainCoupon/campain": ({ member, headers }) => {
      const { id, begins, validBegin, validEnd } = now();
      const chinese = isChinese(headers);
      const { title, rules, name } = texts[chinese ? "zh" : "th"];
      // Without a login there is no record, and no offer shows as received.
      const own = member && received.get(member);
      return ok({
        id,
        beginDate: begins,
        validBegin,
        validEnd,
        campainTitle: title,
        photoSrc: `${shopUrl}/pictures/banner-coupons${chinese ? "-zh" : ""}.png`,
        campainContent: rules,
        couponJsonVos: offers.map((offer) => ({
          id: offer.id,
          name: name(offer.from),
          descName: `${offer.value}฿`,
          validStatus: own?.has(`${id}.${offer.id}`)
            ? "RECEIVED"
            : offer.left
              ? "PENDING"
              : "FINISH",
        })),
      });
    },

    "POST /api/campainCoupon/receive": forMembers(({ member, body }) => {
      const { id, validBegin, validEnd } = now();
      // The id is compared as text, and a campaign kept open on the page past its end is turned
      // down here.
      if (String(id) !== body.campainId || !validBegin || validEnd) {
        return refuse(1, "กิจกรรมนี้สิ้นสุดแล้ว");
      }
      const offer = offers.find((each) => String(each.id) === body.couponId);
      // Covers an unknown coupon as well as one with none left, like the offer of 500.
      if (!offer?.left) return refuse(1, "คูปองนี้ถูกรับหมดแล้ว");
      const own = received.get(member) ?? new Set();
      const coupon = `${id}.${offer.id}`;
      if (own.has(coupon)) return refuse(1, "คุณรับคูปองนี้แล้ว");
      received.set(member, own.add(coupon));
      // The coupon keeps its Thai name, whatever language the request came in. Its 30 days count
      // from now, not from the campaign's start.
      accounts.of(member).coupons.add({
        kind: "ORDER",
        code: `WEEK${id}-${offer.id}`,
        name: texts.th.coupon(offer.value),
        value: offer.value,
        from: offer.from,
        application: offer.application,
        lasting: false,
        channel: "CAMPAIGN",
        begins: clock.now(),
        ends: clock.daysAhead(30),
      });
      return ok();
    }),
  };
};
