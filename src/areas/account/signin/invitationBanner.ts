/*
 * Picks the invitation picture by award amount, with a seasonal or a general one as the fallback.
 */
import { accountPictures } from "../../../../assets/account";
import { isDouble11Active } from "../isDouble11Active";

/** Invites friends for what each of them brings this member now. */
export function invitationBanner(awardAmount?: number) {
  switch (awardAmount) {
    case 2:
      return accountPictures.signin_invite_2;
    case 3:
      return accountPictures.signin_invite_3;
    case 4:
      return accountPictures.signin_invite_4;
    case 5:
      return accountPictures.signin_invite_5;
    case 15:
      return accountPictures.signin_invite_15;
    default:
      // An unknown award and amounts such as 10 end here; an award of 5 keeps its own picture even
      // while isDouble11Active() is true.
      return isDouble11Active()
        ? accountPictures.signin_invite_double11
        : accountPictures.signin_invite_new;
  }
}
