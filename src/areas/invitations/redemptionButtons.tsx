import { Button, message, navigate } from "lib-native";
import { StyleSheet, View } from "react-native";

/** In the header of the page where commission is spent. */
export const redemptionButtons = () => (
  <View style={styles.row}>
    <Button compact onPress={() => navigate("BonusRedemptionHistory")}>
      {message("rcVeqJ")}
    </Button>
    <Button compact onPress={() => navigate("Help", { id: "1152" })}>
      {message("L+wAXH")}
    </Button>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: "row" } });
