/*
 * Joins the campaign handlers into one area around a single desk, through which they share their
 * state.
 */
import type { Area } from "../../handlers";
import { annualBill } from "./annualBill";
import { CampaignDesk } from "./campaignDesk";
import { couponGifts } from "./couponGifts";
import { dailyDraw } from "./dailyDraw";
import { freeCoupons } from "./freeCoupons";
import { homeAds } from "./homeAds";
import { seedCampaigns } from "./seeds";

/** Prize draws, coupons and the annual bill. */
export const campaigns: Area[] = [
  (world) => {
    const desk = new CampaignDesk();
    const handlers = {
      ...dailyDraw(world, desk),
      ...freeCoupons(world, desk),
      ...couponGifts(world, desk),
      ...annualBill(world),
      ...homeAds(world, desk),
    };
    // The seeds must get the same desk as the handlers, or their purchases and ads would not show.
    seedCampaigns(world, desk);
    return handlers;
  },
];
