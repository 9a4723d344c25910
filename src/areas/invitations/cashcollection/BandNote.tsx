/*
 * Shows one of two things under the price list: the fixed text of a campaign while
 * isDouble11Active says so, or else a note with a button that switches between two wordings. The
 * button's own label changes with the note.
 */
import { Button, message } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { APP_NAME } from "../../../constants";
import { isDouble11Active } from "../../account/isDouble11Active";

const double11 = `แคมเปญ 11.11 ของ ${APP_NAME} รับโบนัสเงินสดและคูปอง ตั้งแต่วันที่ 5 - 30 พฤศจิกายน
ชวนครบ 19 คน รับ 20 ฿ และคูปองปลดหนี้ 20 บาท
ชวนครบ 99 คน รับ 100 ฿ และคูปองปลดหนี้ 50 บาท
เกิน 300 คนขึ้นไป ทุก ๆ 300 คน รับเพิ่มอีก 300 ฿
วันที่ 11 พฤศจิกายน รับโบนัส 2 เท่า`;

/** How the bands of the price list work, or the campaign that runs instead. */
export function BandNote() {
  const { colors } = useTheme<MD3Theme>();
  const [expanded, setExpanded] = useState(false);
  const text = [styles.text, { color: colors.onSurfaceVariant }];

  // This return stands after the hooks, because React needs the same hooks on every render, also
  // when the campaign starts or ends while the page is open.
  if (isDouble11Active()) return <Text style={text}>{double11}</Text>;
  return (
    <View style={styles.note}>
      <Text variant="bodySmall" style={text}>
        {message(expanded ? "9gKnnX" : "oTvzmz")}
      </Text>
      <Button compact onPress={() => setExpanded(!expanded)}>
        {message(expanded ? "+ajNMD" : "2bUhij")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { alignItems: "center" },
  text: { textAlign: "center" },
});
