import { message, navigate } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Button } from "react-native-paper";

/** In the header of the coupon page. */
export const rewardButtons = () => (
  <View style={styles.row}>
    <Button compact contentStyle={styles.button} onPress={() => navigate("BuyCouponRecordPage")}>
      {message("oHbqv+")}
    </Button>
    <Button compact contentStyle={styles.button} onPress={() => navigate("RewardHistoryPage")}>
      {message("rcVeqJ")}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  button: { height: 44 },
});
