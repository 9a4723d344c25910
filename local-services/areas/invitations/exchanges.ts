/*
 * Lets members spend commission on coins, coupons, a higher credit limit or a direct pass, and
 * lists what they have spent. Each purchase checks its conditions, then takes the price from the
 * reward ledger, and a failed booking is answered as too little commission. `use` gives such moves
 * a kind from `uses`, and the history picks its entries by those same kinds. `offer` describes the
 * limit and pass offers, and the routes selling them ask it again before they charge.
 */
import { forMembers, ok, refuse, type Handlers, type MemberRequest } from "../../handlers";
import { bookAll, type Move } from "../../ledger";
import type { World } from "../../world";
import { thaiTime } from "../credit/verifications";
import type { Inviters } from "./inviters";
import { say } from "./say";
import { COINS, typedSum } from "./terms";

/** Baht of commission for a coupon of that value. */
const couponPrices: Record<string, { value: number; price: number }> = {
  COUPON_20: { value: 20, price: 18 },
  COUPON_50: { value: 50, price: 45 },
  COUPON_100: { value: 100, price: 90 },
};

/** Baht of credit limit for so much commission. */
const limitOptions: Record<string, number> = { 50: 500, 100: 1200, 300: 4000 };

/**
 * Both the price charged for the pass and the least balance shown beside the offer.
 */
const PASS_DIRECT = 300;

/** What commission has gone to, in the words of the history. */
const uses: Record<string, [string, string]> = {
  USE_COINS: ["แลก Velko", "兑换Velko"],
  USE_COUPON: ["ซื้อฟรีคูปอง", "购买免还券"],
  USE_CARD: ["ซื้อบัตรสมาชิก", "购买会员卡"],
  USE_LIMIT: ["แลกวงเงิน", "兑换额度"],
  USE_PASS: ["สิทธิ์ผ่านโดยตรง", "直接通过权益"],
};

/**
 * Takes a positive price and makes it a negative move. The kind must be a key of `uses`, or
 * looking up the reason fails; a new way to spend needs an entry there, which also brings it into
 * the history.
 */
const use = (kind: string, amount: number): Move => ({
  kind,
  amount: -amount,
  reason: uses[kind]![0],
});

const PAGE = 10;

/**
 * `amount` is what the coupon costs in commission, not its value: the coupon of 50 is listed at
 * 45.
 */
export const couponsFor = (request: MemberRequest) =>
  Object.entries(couponPrices).map(([key, { value, price }]) => ({
    key,
    name: say(request, `คูปอง ${value} บาท`, `${value}泰铢优惠券`),
    amount: price,
  }));

const notEnough = () => refuse(1, "ค่าคอมมิชชั่นคงเหลือไม่เพียงพอ");

/** What commission buys. */
export function exchanges(world: World, inviters: Inviters): Handlers {
  const { accounts, clock } = world;

  // An empty button text means that the offer is not open. The buying routes test these same
  // texts, so a change to the conditions here alters both what is shown and what is accepted.
  const offer = (request: MemberRequest) => {
    const { member } = request;
    const { limit, passDirect } = inviters.of(member).offers;
    const verified = member.account.authStatus === "AUTH";
    // A pass already bought hides its button but keeps the offer page active, so the member can
    // still see that it is pending.
    const pending = member.account.passesDirectly;
    return {
      active: limit || passDirect || pending,
      authStatus: member.account.authStatus ?? "UN_AUTH",
      spreadAmountBalance: accounts.of(member).reward.balance,
      exchangeLimitButtonText: limit && verified ? say(request, "แลกวงเงิน", "兑换额度") : "",
      exchangeLimitOptions: limitOptions,
      passDirectButtonText:
        passDirect && !pending ? say(request, "แลกสิทธิ์ผ่านโดยตรง", "兑换直接通过权益") : "",
      minPassDirectBalance: PASS_DIRECT,
      existPending: pending,
      personName: member.nickName,
      mobile: member.mobile,
      idCardNo: verified ? "1-1020-XXXXX-12-3" : "",
      shareButtonText: say(request, "ชวนเพื่อน", "邀请好友"),
      shareButtonUrl: "pages/active/active",
    };
  };

  return {
    "POST /api/member/reward_exchange": forMembers(({ member, body }) => {
      const amount = typedSum(body.exchangeAmount);
      if (!amount) return refuse(1, "จำนวนเงินไม่ถูกต้อง");
      if (member.account.authStatus !== "AUTH") return refuse(1, "กรุณายืนยันตัวตนก่อนแลก Velko");
      const { reward, coins } = accounts.of(member);
      // Rounded because coins are given in whole numbers, while the commission is charged exactly
      // as typed.
      const bought = Math.round(amount * COINS);
      const income = { amount: bought, kind: "REWARD", reason: "แลกจากค่าคอมมิชชั่น" };
      // Both moves go into one call, so the price and the coins stand or fall by a single result.
      return bookAll([reward, use("USE_COINS", amount)], [coins, income]) ? ok() : notEnough();
    }),

    "POST /api/member/free_coupon/exchangeCoupon": forMembers(({ member, body }) => {
      const { couponKey, quantity } = body;
      // `Object.hasOwn` keeps names that objects inherit, such as `toString`, from passing as
      // coupon keys.
      const coupon = Object.hasOwn(couponPrices, String(couponKey))
        ? couponPrices[String(couponKey)]
        : undefined;
      // Only whole numbers from 1 to 99 pass. Anything that is not a number becomes NaN and fails
      // the integer test, and an empty text becomes 0 and fails the lower limit.
      const count = Number(quantity);
      if (!coupon || !Number.isInteger(count) || count < 1 || count > 99) {
        return refuse(1, "ไม่พบคูปองนี้");
      }
      const { reward, coupons } = accounts.of(member);
      // The whole sum is taken at once, before any coupon is added: three coupons of 50 cost 3 ×
      // 45 = 135. Too low a balance therefore yields no coupons at all, rather than some of them.
      if (!reward.book(use("USE_COUPON", coupon.price * count))) return notEnough();
      for (let each = 0; each < count; each++) {
        coupons.add({
          kind: "BILL",
          name: "ฟรีคูปอง",
          value: coupon.value,
          begins: clock.now(),
          ends: clock.daysAhead(60),
          channel: "GIFT",
        });
      }
      return ok();
    }),

    "GET /api/v2/member/spread/exchange/getExchangeInfo": forMembers((request) =>
      ok(offer(request)),
    ),

    "POST /api/v2/member/spread/exchange/exchangeLimit": forMembers((request) => {
      const { member, body } = request;
      // Made into text because the options are looked up by key, so 100 and "100" both find the
      // raise of 1200.
      const price = String(body.exchangeAmount);
      if (!offer(request).exchangeLimitButtonText || !Object.hasOwn(limitOptions, price)) {
        return refuse(1, "ไม่มีข้อเสนอนี้แล้ว");
      }
      const { reward, credit } = accounts.of(member);
      const raise = {
        amount: limitOptions[price]!,
        kind: "LIMIT_EXCHANGE",
        reason: "แลกจากค่าคอมมิชชั่น",
      };
      // The commission spent and the credit gained are booked in one call, so the limit is not
      // raised when the price cannot be paid.
      if (!bookAll([reward, use("USE_LIMIT", Number(price))], [credit, raise])) return notEnough();
      return { body: { code: 0, message: say(request, "เพิ่มวงเงินให้คุณแล้ว", "额度已增加") } };
    }),

    "POST /api/v2/member/spread/exchange/exchangePassDirect": forMembers((request) => {
      const { member } = request;
      if (!offer(request).passDirectButtonText) return refuse(1, "ไม่มีข้อเสนอนี้แล้ว");
      if (!accounts.of(member).reward.book(use("USE_PASS", PASS_DIRECT))) return notEnough();
      // Set after the payment has gone through. From then on `offer` leaves the button text empty,
      // which keeps the pass from being charged a second time.
      member.account.passesDirectly = true;
      const message = say(request, "คุณได้รับสิทธิ์ผ่านโดยตรงแล้ว", "您已获得直接通过权益");
      return { body: { code: 0, message } };
    }),

    "GET /api/v2/member/spread/exchange/consumeLogs": forMembers((request) => {
      // `filter` makes a new array, so reversing it for newest first leaves the ledger's own order
      // untouched.
      const logs = accounts
        .of(request.member)
        .reward.entries.filter(({ kind }) => Object.hasOwn(uses, kind))
        .reverse();
      // Pages count from zero: page 1 holds entries 10 to 19, and 21 entries make 3 pages. Amounts
      // are negated again below, so that spending reads as a positive sum.
      const pageNumber = Number(request.query.pageNumber ?? 0);
      return ok({
        content: logs.slice(pageNumber * PAGE, (pageNumber + 1) * PAGE).map((entry) => ({
          amount: `${-entry.amount}฿`,
          consumeTypeString: say(request, ...uses[entry.kind]!),
          createdDateStr: thaiTime(entry.at),
        })),
        pageable: { pageNumber },
        totalPages: Math.ceil(logs.length / PAGE),
      });
    }),
  };
}
