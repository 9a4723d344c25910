/*
 * Tells the app which advertisement to show a member and how much an invited friend earns. The ads
 * come from the shared desk, while the award lives here and changes with the word "award".
 */
import { ok, type Handlers } from "../../handlers";
import { isChinese } from "../../http";
import type { World } from "../../world";
import type { CampaignDesk } from "./campaignDesk";

/** What greets members where they browse. */
export function homeAds({ shopUrl, words }: World, desk: CampaignDesk): Handlers {
  /** Baht for each friend. */
  let awardAmount = 3;
  words.add("award", "a friend who registers brings so many baht", ({ rest: [amount = ""] }) => {
    // One to three digits pass, so 0 to 999; a missing amount is "" and throws before the old
    // award is touched.
    if (!/^\d{1,3}$/.test(amount)) throw new Error(`"${amount}" is no number of baht.`);
    awardAmount = Number(amount);
  });

  return {
    "GET /api/public/customize": ({ member, headers }) => {
      const ad = member && desk.ads.get(member);
      // Guests and members without an ad get an empty object, not a refusal.
      if (!ad) return ok({});
      const end = isChinese(headers) ? "-zh" : "";
      return ok({ path: `${shopUrl}/pictures/${ad.picture}${end}.png`, appUrl: ad.link });
    },

    "GET /api/v2/public/spread/award/awardAndPeriod": ({ member }) =>
      ok({
        awardAmount,
        showPromotional: false,
        spreadPeriodMember: member?.account.spreadPeriodMember ?? false,
      }),
  };
}
