/*
 * Shows a single invitation banner, picked by the reward that is active, and opens
 * CashcollectionPage when pressed.
 */
import { navigate, strings } from "lib-native";

import { accountPictures } from "../../../../assets/account";
import { fitImageWidth } from "../../../components";
import { useSpreadRegisterActiveAd } from "../memberQueries";
import { Banner } from "./Banner";

/** The reward for friends who register, while one is on. */
export function SpreadRegisterNewAd() {
  // Undefined until an answer brings a payload, and then no banner shows. With both rewards active
  // the new user picture wins, being tested first.
  const ad = useSpreadRegisterActiveAd().data?.payload;
  const picture = ad?.newUserRegisterRewardActive
    ? accountPictures.new_user_ad
    : ad?.spreadLevelRegisterRewardActive && accountPictures.level_reward_ad;

  if (!picture) return null;
  return (
    <Banner
      picture={picture}
      size={fitImageWidth(750, 94, 0.9)}
      label={strings("user_invite_rewards_title")}
      onPress={() => navigate("CashcollectionPage")}
    />
  );
}
