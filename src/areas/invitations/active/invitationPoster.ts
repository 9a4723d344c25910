/*
 * Picks the poster picture by a member's award amount. The amounts 2, 3, 4, 5 and 15 have their
 * own, and showPromotional swaps the one for 2; anything else, a missing amount included, leaves
 * the choice to isDouble11Active.
 */
import { invitationsPictures } from "../../../../assets/invitations";
import { isDouble11Active } from "../../account/isDouble11Active";
import type { MemberSpreadPeriod } from "../../account/memberSpreadPeriod";

/** The poster for what a friend brings this member now; "new" names no sum. */
export function invitationPoster(period: MemberSpreadPeriod = {}) {
  // The match is strict: an amount that came as the text "5" would land in the default.
  switch (period.awardAmount) {
    case 2:
      return period.showPromotional
        ? invitationsPictures.poster_2_promotion
        : invitationsPictures.poster_2;
    case 3:
      return invitationsPictures.poster_3;
    case 4:
      return invitationsPictures.poster_4;
    case 5:
      return invitationsPictures.poster_5;
    case 15:
      return invitationsPictures.poster_15;
    default:
      return isDouble11Active()
        ? invitationsPictures.poster_double11
        : invitationsPictures.poster_new;
  }
}
