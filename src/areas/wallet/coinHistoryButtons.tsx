/*
 * Draws two compact buttons side by side, one to VelkoHistory and one to UserPointList. It uses
 * neither props nor hooks, so it can be called as a plain render function.
 */
import { Button, message, navigate } from "lib-native";
import { StyleSheet, View } from "react-native";

/** In the header of the coin page. */
export const coinHistoryButtons = () => (
  <View style={styles.row}>
    <Button compact onPress={() => navigate("VelkoHistory")}>
      {message("2fIOxb")}
    </Button>
    <Button compact onPress={() => navigate("UserPointList")}>
      {message("RzpL6g")}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
});
