import { useNavigation } from "@react-navigation/native";
import { keyValueStore, openTab, useCurrentUserLogin, useStillOpen } from "lib-native";
import { useRef, useState, type ReactNode } from "react";

import { isDue } from "../campaigns/sevenDays";
import {
  APP_LUMORA_PROMOTION_INCENTIVE_7DAY_KEY,
  LumoraPromotionIncentivePopup,
} from "./LumoraPromotionIncentivePopup";

/**
 * How a member leaves the page at the end of a draw, a repayment or a verification: to a tab, or
 * once in seven days first to what could be earned. Every try ends in one of the two, and a second
 * one always leads out. The page draws `popup`, also while it still loads.
 */
export function usePromotionLeave(
  tab: "Lumora" | "Mine",
  visibleJump = false,
): { leave: () => void; popup: ReactNode } {
  const user = useCurrentUserLogin().data?.payload;
  const navigation = useNavigation();
  const isOpen = useStillOpen();
  const tried = useRef(false);
  const [due, setDue] = useState(false);

  const go = () => {
    // Whoever has meanwhile gone elsewhere is not called away from there.
    if (isOpen() && navigation.isFocused()) openTab(tab, user);
  };

  const leave = async () => {
    if (tried.current || !user?.id) return go();
    tried.current = true;
    const day = await keyValueStore.getItem(APP_LUMORA_PROMOTION_INCENTIVE_7DAY_KEY);
    if (isDue(day)) setDue(true);
    else go();
  };

  return {
    leave: () => void leave().catch(go),
    popup: due && <LumoraPromotionIncentivePopup visibleJump={visibleJump} onNothing={go} />,
  };
}
