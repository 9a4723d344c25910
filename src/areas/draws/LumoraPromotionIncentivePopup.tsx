import { keyValueStore, navigate, openTab, useCurrentUserLogin } from "lib-native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { usePromotionIncentivePopup } from "../account/memberQueries";
import { today } from "../campaigns/onceADay";
import { PromotionIncentiveItem } from "../campaigns/promotion/PromotionIncentiveItem";

export const APP_LUMORA_PROMOTION_INCENTIVE_7DAY_KEY = "app_lumora_promotion_incentive_7day";

interface LumoraPromotionIncentivePopupProps {
  /** Whether giving up the chance also opens the credit tab. */
  visibleJump: boolean;
  /** There is nothing to show: the member is a guest, or the server has no message, or did not answer. */
  onNothing?: () => void;
}

/** What the member could earn, at the end of a draw, a repayment or a verification. */
export function LumoraPromotionIncentivePopup(props: LumoraPromotionIncentivePopupProps) {
  const { visibleJump, onNothing } = props;
  const user = useCurrentUserLogin().data?.payload;
  const query = usePromotionIncentivePopup(!!user?.id);
  const info = user?.id ? query.data?.payload : undefined;
  const [visible, setVisible] = useState(true);
  const [shownInfo, setShownInfo] = useState(info);

  // What the server says anew shows again.
  if (info !== shownInfo) {
    setShownInfo(info);
    setVisible(true);
  }

  const hasShown = useRef(false);
  useEffect(() => {
    if (info?.message) {
      hasShown.current = true;
      void keyValueStore
        .setItem(APP_LUMORA_PROMOTION_INCENTIVE_7DAY_KEY, today())
        .catch(() => undefined);
    }
  }, [info]);

  // Nobody waits for the further tries after a lost reply.
  const nothing = !info?.message && (!query.isFetching || query.failureCount > 0);
  const giveUp = useEffectEvent(() => {
    // A message that is withdrawn later sends nobody away who has stayed.
    if (!hasShown.current) onNothing?.();
  });
  useEffect(() => {
    if (nothing) giveUp();
  }, [nothing]);

  if (!info?.message) return null;
  const hideAnd = (go?: () => void) => () => {
    setVisible(false);
    go?.();
  };
  return (
    <PromotionIncentiveItem
      visible={visible}
      message={info.message}
      buttonType={info.buttonType}
      dismiss={hideAnd(visibleJump ? () => openTab("Lumora", user) : undefined)}
      goBonusPage={hideAnd(() => navigate("CashcollectionPage"))}
      goShare={hideAnd(() => navigate("ActivePage"))}
    />
  );
}
