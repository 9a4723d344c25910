import { message, navigate } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Button } from "react-native-paper";

/** In the header of the page where commission is spent. */
export const redemptionButtons = () => (
  <View style={styles.row}>
    <Button compact contentStyle={styles.button} onPress={() => navigate("BonusRedemptionHistory")}>
      {message("rcVeqJ")}
    </Button>
    <Button compact contentStyle={styles.button} onPress={() => navigate("Help", { id: "1152" })}>
      {message("L+wAXH")}
    </Button>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: "row" }, button: { height: 44 } });
