/*
 * Leads to buying a coupon of either type, or to redeeming a bonus. The two buying buttons go
 * through one function that may put a question first, while the third navigates at once.
 */
import { Button, message, navigate, useQuestion } from "lib-native";
import { StyleSheet, View } from "react-native";

import type { CouponType } from "../freeCoupons";

interface ButtonListProps {
  /** Why nothing can be bought just now. */
  errorMessage?: string;
}

/** The ways to get coupons. */
export function ButtonList({ errorMessage }: ButtonListProps) {
  const [ask, dialog] = useQuestion();

  // Without a message the page opens directly. With one, the member reads it first, and only the
  // second answer carries an action, so the first leaves them here.
  const buy = (couponType: CouponType) => {
    const open = () => navigate("BuyCouponPage", { couponType });
    if (!errorMessage) return open();
    ask({
      title: message("5tNImB"),
      text: errorMessage,
      answers: [{ text: message("jxD+iQ") }, { text: message("7HDCCc"), act: open }],
    });
  };

  return (
    <View style={styles.buttons}>
      <Button mode="contained" onPress={() => buy("IMMEDIATELY")}>
        {message("OLQhR0")}
      </Button>
      <Button mode="contained" onPress={() => buy("PRE_SALE")}>
        {message("qOQcXW")}
      </Button>
      <Button mode="contained" onPress={() => navigate("BonusRedemption")}>
        {message("21lX0v")}
      </Button>
      {dialog}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 8, marginBottom: 4 },
});
