/*
 * Shows a member's credit figures in place of the upload form: the balance in large type, the
 * whole limit under it, and a line on where the application stands. Refusal adds its lines only
 * for a refused application, while LineOffer and the button to the Mine screen are there in every
 * state.
 */
import { Button, navigate, plainBaht, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { scalePx2dp } from "../../../components";
import type { UserInfo } from "../../../store/userRecords";
import { LineOffer } from "./LineOffer";
import { Refusal } from "./Refusal";

/** The member's limits, and why no papers can be sent now. */
export function LimitSummary({ userInfo }: { userInfo: UserInfo }) {
  // `banlance` is spelled as the field of UserInfo is; correcting it here alone would leave the
  // amount undefined.
  const { banlance, amountLimit, creditPromote, showInfoMessage } = userInfo;
  const { colors } = useTheme<MD3Theme>();

  // PROMOTE_ING gets the fixed waiting text; any other state shows showInfoMessage as it came with
  // the user record.
  return (
    <View style={styles.page}>
      <View style={[styles.card, { backgroundColor: colors.surfaceVariant }]}>
        <Text variant="bodyMedium">{strings("limit_words")}</Text>
        <Text variant="displaySmall" style={{ color: colors.primary }}>
          {plainBaht(banlance)}
        </Text>
        <Text variant="bodyMedium">
          {strings("limit_allwords")}:{plainBaht(amountLimit)}
        </Text>
        <Text variant="bodyMedium" style={styles.center}>
          {creditPromote === "PROMOTE_ING" ? strings("limit_wait") : showInfoMessage}
        </Text>
      </View>
      <Refusal userInfo={userInfo} />
      <LineOffer />
      <Button mode="contained" onPress={() => navigate("Root", { screen: "Mine" })}>
        {strings("limit_goshop")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16 },
  card: {
    minHeight: scalePx2dp(170),
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    padding: 16,
    borderRadius: 12,
  },
  center: { textAlign: "center" },
});
