import { useIsFocused } from "@react-navigation/native";
import { keyValueStore, navigate, useCurrentUserLogin } from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";

import { useAppstoryReviewPopup, usePromotionIncentivePopup } from "../../account/memberQueries";
import { today } from "../onceADay";
import { isDue } from "../sevenDays";
import { PromotionIncentiveItem } from "./PromotionIncentiveItem";
import { reviewState } from "./reviewKeys";
import { useStay } from "./useStay";

const lastShownKey = "app_promotion_incentive_7day";

interface PromotionIncentivePopupProps {
  /** It was shown a short while ago, and will not show now. */
  goNextInfo?: () => void;
  /** Somebody has closed it. */
  goEndInfo?: () => void;
  /** On the tab "Mine" it gives way to the request for a review. */
  fromPersonalCenter: boolean;
}

/** Tells a member who stays on a screen, once in seven days, what inviting friends brings. */
export function PromotionIncentivePopup(props: PromotionIncentivePopupProps) {
  const memberId = useCurrentUserLogin().data?.payload?.id;

  // A count that has begun for one member is none for the next.
  return memberId ? <MemberIncentive key={memberId} {...props} /> : null;
}

function MemberIncentive(props: PromotionIncentivePopupProps) {
  const { goNextInfo, goEndInfo, fromPersonalCenter } = props;
  const focused = useIsFocused();
  const info = usePromotionIncentivePopup().data?.payload;
  const review = useAppstoryReviewPopup(fromPersonalCenter);
  const asksForReview = !!review.data?.payload?.appStoryReview;
  /** Which of the two pop-ups counts is decided once both have what they go by. */
  const isKnown = !fromPersonalCenter || !review.isPending;
  const [visible, setVisible] = useState(false);

  const stay = useStay(10, () => {
    if (!info?.message) return;
    setVisible(true);
    void keyValueStore.setItem(lastShownKey, today()).catch(() => undefined);
  });

  const decide = async () => {
    if (stay.restart() || !info?.message) return;
    if (fromPersonalCenter) {
      const state = await reviewState();
      if (state === "done" || (state === "due" && asksForReview)) return;
    }
    if (isDue(await keyValueStore.getItem(lastShownKey))) stay.start();
    else goNextInfo?.();
  };
  const step = useEffectEvent(() => void decide().catch(() => undefined));
  useEffect(() => {
    if (focused && isKnown) step();
  }, [focused, isKnown, info, asksForReview]);

  const closeAnd = (go?: () => void) => () => {
    setVisible(false);
    goEndInfo?.();
    go?.();
  };
  return (
    <PromotionIncentiveItem
      visible={visible}
      message={info?.message}
      activeMessage={info?.activeMessage}
      buttonType={info?.buttonType}
      dismiss={closeAnd()}
      goBonusPage={closeAnd(() => navigate("CashcollectionPage"))}
      goShare={closeAnd(() => navigate("ActivePage"))}
    />
  );
}
