/*
 * Shows a wide picture that leads to the cash collection page, but only once the member's period
 * has arrived and marks them as taking part.
 */
import { navigate, strings } from "lib-native";

import { shopPictures } from "../../../assets/shop";
import { useMemberSpreadPeriod } from "../../screens/account/memberSpreadPeriod";
import { WideEntry } from "./WideEntry";

/** For members whose invitations are paid at present. */
export function SpreadPeriodAd() {
  const period = useMemberSpreadPeriod().data?.payload;

  // Covers loading and failure as well, so nothing flashes up before the answer.
  if (!period?.spreadPeriodMember) return null;
  return (
    <WideEntry
      picture={shopPictures.home_spread_period_ad}
      label={strings("user_invite_rewards_withdraw")}
      onPress={() => navigate("CashcollectionPage")}
    />
  );
}
