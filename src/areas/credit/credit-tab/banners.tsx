/*
 * Wraps the shared Banner for the credit tab and decides which pictures a member sees and where a
 * press leads. Texts and targets are fixed here; just the reward banner waits for data, and it
 * draws nothing until a running reward is known.
 */
import { message, navigate, strings } from "lib-native";
import type { ImageSourcePropType } from "react-native";

import { creditPictures } from "../../../../assets/credit";
import { fitImageWidth } from "../../../components";
import { Banner } from "../../account/mine/Banner";
import { useSpreadRegisterActiveAd } from "../../account/memberQueries";

interface CreditBannerProps {
  picture: ImageSourcePropType;
  width?: number;
  label?: string;
  onPress?: () => void;
}

/**
 * width is taken out and turned into the size; the remaining props reach Banner unchanged.
 */
const CreditBanner = ({ width = 752, ...banner }: CreditBannerProps) => (
  <Banner {...banner} size={fitImageWidth(width, 320, 0.915)} />
);

export const ImageDisable = () => (
  <CreditBanner
    picture={creditPictures.disable}
    label={message("aY3vi1")}
    onPress={() => navigate("BonusRedemption")}
  />
);

/**
 * Has neither a label nor a press handler, unlike the banner above, so it leads nowhere.
 */
export const ImageUnAuth = () => <CreditBanner picture={creditPictures.unauth} width={750} />;

/** The reward for friends who register, while one is on. */
export function RegisterRewardBanner() {
  const ad = useSpreadRegisterActiveAd().data?.payload;
  // The reward for new users wins if both are active. With no ad loaded or both flags off the
  // result is undefined or another falsy value, which the check below turns into no banner.
  const picture = ad?.newUserRegisterRewardActive
    ? creditPictures.new_user_invite
    : ad?.spreadLevelRegisterRewardActive && creditPictures.level_reward_invite;

  if (!picture) return null;
  return (
    <CreditBanner
      picture={picture}
      label={strings("user_invite_rewards_title")}
      onPress={() => navigate("CashcollectionPage")}
    />
  );
}

/** What the tab offers to verified members below their credit. */
export const PromotePage = ({ hasNewUserWithdrawal }: { hasNewUserWithdrawal: boolean }) => (
  <>
    {hasNewUserWithdrawal && <CreditBanner picture={creditPictures.new_user_withdrawal_image} />}
    <ImageDisable />
    <RegisterRewardBanner />
  </>
);
