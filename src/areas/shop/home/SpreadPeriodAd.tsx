/*
 * Shows a wide picture that leads to "CashcollectionPage", provided the member's spread period
 * query says that the member takes part.
 */
import { navigate, strings } from "lib-native";

import { shopPictures } from "../../../../assets/shop";
import { useMemberSpreadPeriod } from "../../account/memberSpreadPeriod";
import { PictureButton } from "./PictureButton";
import { wideEntry } from "./wideEntry";

/** For members whose invitations are paid at present. */
export function SpreadPeriodAd() {
  const period = useMemberSpreadPeriod().data?.payload;

  // Without an answer there is no period either, so the place stays empty until the flag has come.
  if (!period?.spreadPeriodMember) return null;
  return (
    <PictureButton
      picture={shopPictures.home_spread_period_ad}
      label={strings("user_invite_rewards_withdraw")}
      style={wideEntry.place}
      pictureStyle={wideEntry.picture}
      onPress={() => navigate("CashcollectionPage")}
    />
  );
}
