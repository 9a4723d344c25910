import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { BillCoupon, Coupon, Coupons } from "../../coupons";
import type { Member } from "../../members";
import { thaiTime } from "../credit/verifications";

/** What is on sale: a coupon worth so much for so many days, now or from a day on. */
const offers = [
  { id: 1, type: "IMMEDIATELY", value: 50, price: 40, days: 30 },
  { id: 2, type: "IMMEDIATELY", value: 100, price: 85, days: 30 },
  { id: 3, type: "PRE_SALE", value: 100, price: 75, days: 30, inDays: 15 },
] as const;

type Offer = (typeof offers)[number];

interface Purchase {
  id: number;
  member: Member;
  offer: Offer;
  at: number;
  begins: number;
  ends: number;
  status: "PENDING_REVIEW" | "SUCCESS" | "REJECT";
  reason: string;
}

const PAGE = 10;

const thaiDay = (time: number) => thaiTime(time).split(" ")[0]!;

/** A coupon under the names that the app knows. */
export function couponRecord(coupons: Coupons, coupon: Coupon<"BILL">) {
  const state = coupons.stateOf(coupon);
  return {
    id: coupon.id,
    channel: coupon.channel,
    amount: coupon.value,
    beginDateTh: thaiDay(coupon.begins),
    endDateTh: thaiDay(coupon.ends),
    valid: state === "UNUSED",
    used: state === "USED",
    pendingEffect: state === "LOCKED",
  };
}

/** Coupons for the bills of cash draws: what a member has, and what can be bought. */
export const freeCoupons: Area = ({ accounts, clock, words }) => {
  const purchases: Purchase[] = [];

  words.add("accept", "the newest coupon purchase is credited");
  words.add("refuse", "the newest coupon purchase is refused, with the reason you say");

  const couponsOf = (member: Member, list: unknown): Coupon<"BILL">[] => {
    const { coupons } = accounts.of(member);
    const since = (time: number | undefined, days: number) => (time ?? 0) > clock.daysAgo(days);
    if (list === "used") return coupons.of("BILL", "USED").filter((c) => since(c.usedAt, 30));
    if (list === "overdue") return coupons.of("BILL", "EXPIRED").filter((c) => since(c.ends, 10));
    return coupons.of("BILL", "UNUSED", "LOCKED");
  };

  const offerOf = (ids: unknown) => {
    const [id] = [ids].flat();
    return offers.find((offer) => String(offer.id) === String(id));
  };

  const datesOf = (offer: Offer) => {
    const begins = clock.daysAhead("inDays" in offer ? offer.inDays : 0);
    return { begins, ends: begins + (clock.daysAhead(offer.days) - clock.now()) };
  };

  const underReview = (member: Member) =>
    purchases.find((each) => each.member === member && each.status === "PENDING_REVIEW");

  const describe = ({ id, offer, begins, ends }: Purchase) => ({
    id,
    couponValue: offer.value,
    thValidDateBegin: thaiDay(begins),
    thValidDateEnd: thaiDay(ends),
  });

  return {
    "GET /api/member/free_coupon/list": forMembers(({ member, query }) => {
      const { coupons } = accounts.of(member);
      return ok(couponsOf(member, query.status).map((coupon) => couponRecord(coupons, coupon)));
    }),

    "GET /api/v2/member/coupon/record/info": forMembers(({ query }) =>
      ok({
        buyCouponConfigVos: offers
          .filter(({ type }) => type === query.couponType)
          .map((offer) => ({
            id: offer.id,
            amount: offer.price,
            optionName: `คูปอง ${offer.value} บาท`,
            validDays: offer.days,
            couponType: offer.type,
            thPreSaleDateBegin: "inDays" in offer ? thaiDay(datesOf(offer).begins) : undefined,
          })),
        bankLogo: "kasikornbank",
        bankName: "ธนาคารกสิกรไทย",
        company: "บริษัท ลูโมร่า ช้อปปิ้ง จำกัด",
        bankAccountNumber: "087-1-23456-7",
      }),
    ),

    "GET /api/v2/member/coupon/record/message": forMembers(({ member, query }) => {
      const waiting = underReview(member);
      const chosen = offerOf(query.couponConfigIds);
      const dates = chosen && datesOf(chosen);
      const overlaps =
        dates &&
        accounts
          .of(member)
          .coupons.of("BILL", "UNUSED", "LOCKED")
          .some(({ begins, ends }) => begins < dates.ends && ends > dates.begins);
      return ok({
        ...(waiting && describe(waiting)),
        errorReviewMessage: waiting ? "คุณมีคูปองที่รอการตรวจสอบอยู่" : "",
        errorOverlapMessage: overlaps ? "คุณมีคูปองที่ใช้ได้ในช่วงเวลาเดียวกันอยู่แล้ว" : "",
      });
    }),

    "POST /api/v2/member/coupon/record": forMembers(({ member, body }) => {
      const offer = offerOf(body.couponConfigIds);
      if (!offer) return refuse(1, "ไม่พบคูปองนี้");
      if (!body.certificationUrl) return refuse(1, "กรุณาอัปโหลดสลิปการโอน");
      if (underReview(member)) return refuse(1, "คุณมีคูปองที่รอการตรวจสอบอยู่");
      const purchase: Purchase = {
        id: purchases.length + 1,
        member,
        offer,
        at: clock.now(),
        ...datesOf(offer),
        status: "PENDING_REVIEW",
        reason: "",
      };
      purchases.push(purchase);
      words.later(member, {
        accept: () => {
          purchase.status = "SUCCESS";
          const { begins, ends } = purchase;
          const coupon: BillCoupon = {
            kind: "BILL",
            name: "ฟรีคูปอง",
            value: offer.value,
            begins,
            ends,
            channel: "BuyCoupon",
          };
          accounts.of(member).coupons.add(coupon);
        },
        refuse: ({ rest }) => {
          purchase.status = "REJECT";
          purchase.reason = rest.join(" ") || "สลิปการโอนไม่ชัดเจน";
        },
      });
      return ok();
    }),

    "GET /api/v2/member/coupon/record/page": forMembers(({ member, query }) => {
      const own = purchases.filter((each) => each.member === member).reverse();
      const number = Number(query.page ?? 0);
      const size = Number(query.pageSize ?? PAGE);
      return ok({
        content: own.slice(number * size, (number + 1) * size).map((purchase) => ({
          ...describe(purchase),
          amountTotal: purchase.offer.price,
          thBuyTime: thaiTime(purchase.at),
          showReviewRecord: true,
          status: purchase.status,
          refuseReasonContent: purchase.reason,
        })),
        page: { size, number, totalElements: own.length, totalPages: Math.ceil(own.length / size) },
      });
    }),
  };
};
