import { navigate, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Button } from "react-native-paper";

/** The rules of member cards, in the headers of their pages. */
export const rulesButton = () => (
  <Button compact contentStyle={styles.button} onPress={() => navigate("Help", { id: "1052" })}>
    {strings("withdraw_repayment_shareTitle")}
  </Button>
);

export const rulesAndHistoryButtons = () => (
  <View style={styles.row}>
    {rulesButton()}
    <Button compact contentStyle={styles.button} onPress={() => navigate("CardBuyRecordPage")}>
      {strings("credit_history")}
    </Button>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: "row" }, button: { height: 44 } });
