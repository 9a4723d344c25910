import { Button, message } from "lib-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { useRestTime } from "../useRestTime";

interface DiscountBuyProps {
  cardPrice: number | string;
  /** Until then the order may be paid. */
  lastTime?: number | string | null;
  goBuy: (cardType: "DISCOUNT") => void;
}

/** Leads to an open order at the special price while there is time. */
export function DiscountBuyButton({ cardPrice, lastTime, goBuy }: DiscountBuyProps) {
  const { colors } = useTheme<MD3Theme>();
  const rest = useRestTime(lastTime);

  if (!rest) return null;
  return (
    <Button
      mode="contained"
      buttonColor={colors.error}
      textColor={colors.onError}
      onPress={() => goBuy("DISCOUNT")}
    >
      {message("S/mKaZ", { cardPrice, restTime: rest })}
    </Button>
  );
}
