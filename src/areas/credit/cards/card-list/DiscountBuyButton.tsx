import { message } from "lib-native";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { Button, useTheme, type MD3Theme } from "react-native-paper";

import { restTime } from "../restTime";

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
      contentStyle={styles.button}
      onPress={() => goBuy("DISCOUNT")}
    >
      {message("S/mKaZ", { cardPrice, restTime: rest })}
    </Button>
  );
}

/** Worked out from the clock each time: a phone that slept has not counted on. */
function useRestTime(lastTime: DiscountBuyProps["lastTime"]): string {
  const [now, setNow] = useState(Date.now);
  const rest = restTime(lastTime, now);

  useEffect(() => {
    if (!lastTime) return undefined;
    const timer = setInterval(() => {
      setNow(Date.now());
      if (!restTime(lastTime, Date.now())) clearInterval(timer);
    }, 500);
    return () => clearInterval(timer);
  }, [lastTime]);

  return rest;
}

const styles = StyleSheet.create({ button: { minHeight: 48 } });
