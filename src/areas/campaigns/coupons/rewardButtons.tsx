/*
 * Gives two compact buttons, to the purchase records and to the coupon history; it calls no hooks,
 * so it also works as a plain function.
 */
import { Button, message, navigate } from "lib-native";
import { StyleSheet, View } from "react-native";

/** In the header of the coupon page. */
export const rewardButtons = () => (
  <View style={styles.row}>
    <Button compact onPress={() => navigate("BuyCouponRecordPage")}>
      {message("oHbqv+")}
    </Button>
    <Button compact onPress={() => navigate("RewardHistoryPage")}>
      {message("rcVeqJ")}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
});
