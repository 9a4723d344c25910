/*
 * Registers four sample members, each with a callback that fills their account or the campaign
 * desk. Dates are set relative to the clock, so the states hold whenever the program starts.
 * Purchases go through the same functions as real orders.
 */
import type { World } from "../../world";
import type { CampaignDesk } from "./campaignDesk";
import { seriesChannel } from "./couponGifts";
import { offers, purchaseOf, reviewLater } from "./freeCoupons";

/**
 * Both languages lead to the same link; only the words differ.
 */
const attention = (spreadAttentionLink: string) => ({
  th: {
    spreadRegisterAttention: "รายงานประจำปีของคุณพร้อมแล้ว",
    spreadAttentionLinkText: "ดูรายงาน",
    spreadAttentionLink,
  },
  zh: {
    spreadRegisterAttention: "您的年度账单已生成",
    spreadAttentionLinkText: "查看账单",
    spreadAttentionLink,
  },
});

/** Members at each turn that a campaign can take. */
export function seedCampaigns(world: World, desk: CampaignDesk): void {
  const { clock, seeds } = world;
  const person = { password: "lumora", showWithdraw: true, showWebSeries: true };
  const verified = { ...person, account: { authStatus: "AUTH" } };

  seeds.add(
    { ...verified, mobile: "0851900001", nickName: "นภา สะสมคูปอง" },
    "coupons in every state, one under review, pages of purchases; a free draw, an ad for a coupon",
    ({ coupons }, member) => {
      // Days relative to now, negative ones in the past. The third has yet to begin, the fourth
      // ended 3 days ago and so falls within the 10 days of the "overdue" list, and the last is
      // used below.
      const kinds = [
        { value: 50, channel: "BuyCoupon", from: -5, to: 25 },
        { value: 20, channel: "GIFT", from: -2, to: 12 },
        { value: 100, channel: "BuyCoupon", from: 10, to: 40 },
        { value: 50, channel: "GIFT", from: -33, to: -3 },
        { value: 10, channel: "GIFT", from: -20, to: 10, used: true },
      ];
      // Taking from, to and used out here keeps them from being spread into the coupon.
      for (const { from, to, used, ...each } of kinds) {
        const dates = { begins: clock.daysAhead(from), ends: clock.daysAhead(to) };
        const coupon = coupons.add({ ...each, ...dates, kind: "BILL", name: "ฟรีคูปอง" });
        if (used) coupons.use(coupon, "");
      }
      // Oldest first, 12 days apart: from 300 days ago down to 300 - 23 * 12 = 24 days ago.
      for (let each = 0; each < 24; each++) {
        const purchase = purchaseOf(
          desk,
          member,
          offers[each % 3]!,
          clock.daysAgo(300 - each * 12),
        );
        // True for 3, 8, 13, 18 and 23, so five of the 24 are refused.
        const refused = each % 5 === 3;
        // The verdict is written straight into the purchase. Without reviewLater no coupon is
        // credited for it.
        purchase.status = refused ? "REJECT" : "SUCCESS";
        if (refused) purchase.reason = "สลิปการโอนไม่ชัดเจน";
      }
      // This one stays open for "accept" or "refuse". It is the 25th purchase, which makes three
      // pages of ten.
      reviewLater(world, purchaseOf(desk, member, offers[1]!, clock.daysAgo(1)));
      desk.freeDraws.set(member, 1);
      desk.ads.set(member, { picture: "ad-free-coupon", link: "coupon/receive" });
    },
  );

  seeds.add(
    { ...verified, mobile: "0851900002", nickName: "ธีระ ดูซีรีส์" },
    "a coupon that overlaps with those on sale, none to order early; an ad for a drama coupon",
    ({ coupons }, member) => {
      // Valid until day 20, so it overlaps with the offers that start at once.
      const dates = { begins: clock.daysAgo(3), ends: clock.daysAhead(20) };
      const gift = { kind: "BILL", name: "ฟรีคูปอง", value: 50, channel: "GIFT" } as const;
      coupons.add({ ...gift, ...dates });
      desk.withoutPreSale.add(member);
      desk.received.free.add(member);
      const link = `shorts/coupon/receive?channel=${seriesChannel}`;
      desk.ads.set(member, { picture: "ad-series-coupon", link });
    },
  );

  // The account given here replaces the one in verified as a whole, so authStatus has to be
  // repeated.
  seeds.add(
    {
      ...verified,
      mobile: "0851900003",
      nickName: "มณี ฉลองปี",
      account: { authStatus: "AUTH", attention: attention("AnnualReportPreview") },
    },
    "came too late for the coupons behind links; is led to the report of the year, to share it",
    ({ reward }, member) => {
      const at = clock.daysAgo(100);
      reward.book({ amount: 120, kind: "REGISTRATION", reason: "เพื่อนลงทะเบียน", at });
      desk.late.free.add(member);
      desk.late.series.add(member);
    },
  );

  seeds.add(
    {
      ...person,
      mobile: "0851900004",
      nickName: "กวิน เล่าเรื่อง",
      account: { attention: attention("AnnualReportOther") },
    },
    "not verified, so without a free coupon; has one for dramas, is led to the year's web page",
    (_, member) => void desk.received.series.add(member),
  );
}
