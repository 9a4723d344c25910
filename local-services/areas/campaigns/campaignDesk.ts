import type { Member } from "../../members";

export type CouponType = "IMMEDIATELY" | "PRE_SALE";

/** A coupon on sale: worth so much for so many days, now or from a day on. */
export interface Offer {
  id: number;
  type: CouponType;
  value: number;
  price: number;
  days: number;
  inDays?: number;
}

export interface Purchase {
  id: number;
  member: Member;
  offer: Offer;
  at: number;
  begins: number;
  ends: number;
  status: "PENDING_REVIEW" | "SUCCESS" | "REJECT";
  reason: string;
}

/** The two coupons that links give away. */
export type Gift = "free" | "series";

/** What the people who run the campaigns have arranged for single members. */
export class CampaignDesk {
  /** Free draws of their own, beside the day's shared places. */
  readonly freeDraws = new Map<Member, number>();
  readonly purchases: Purchase[] = [];
  readonly withoutPreSale = new Set<Member>();
  /** The picture that greets a member on the front page, and where it leads. */
  readonly ads = new Map<Member, { picture: string; link: string }>();
  /** Who has a gift already. */
  readonly received: Record<Gift, Set<Member>> = { free: new Set(), series: new Set() };
  /** Who came when all were gone. */
  readonly late: Record<Gift, Set<Member>> = { free: new Set(), series: new Set() };
}
