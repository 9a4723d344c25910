import { message, navigate } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Button } from "react-native-paper";

/** In the header of the coin page. */
export const coinHistoryButtons = () => (
  <View style={styles.row}>
    <Button compact contentStyle={styles.button} onPress={() => navigate("VelkoHistory")}>
      {message("2fIOxb")}
    </Button>
    <Button compact contentStyle={styles.button} onPress={() => navigate("UserPointList")}>
      {message("RzpL6g")}
    </Button>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  button: { height: 44 },
});
