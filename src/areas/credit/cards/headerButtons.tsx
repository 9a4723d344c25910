/*
 * Gives the headers of card pages their buttons: one to the rules in the help, and a row that puts
 * the same button beside one to the purchase records.
 */
import { Button, navigate, strings } from "lib-native";
import { StyleSheet, View } from "react-native";

/** The rules of member cards, in the headers of their pages. */
export const rulesButton = () => (
  <Button compact onPress={() => navigate("Help", { id: "1052" })}>
    {strings("withdraw_repayment_shareTitle")}
  </Button>
);

export const rulesAndHistoryButtons = () => (
  <View style={styles.row}>
    {rulesButton()}
    <Button compact onPress={() => navigate("CardBuyRecordPage")}>
      {strings("credit_history")}
    </Button>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: "row" } });
