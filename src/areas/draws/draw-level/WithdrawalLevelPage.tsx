import { strings, TryAgain, useVisitData } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { getHeightDp, scalePx2dp } from "../../../components";
import { dispatchwithdrawalLevel } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import { LevelBanner } from "./LevelBanner";

/** The member's draw level, and what it means when a bill is paid late. */
export default function WithdrawalLevelPage() {
  const { colors } = useTheme<MD3Theme>();
  const { data, failed, retry } = useVisitData(async () => {
    const { code, payload } = await legacyStore.dispatch(dispatchwithdrawalLevel());
    return code === -2 ? undefined : { level: payload?.currentLevel };
  });

  // The note needs no answer.
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={{ backgroundColor: colors.background }}>
      {data ? (
        <LevelBanner level={data.level} height={bannerHeight} />
      ) : (
        <View style={styles.room}>{failed && <TryAgain onPress={retry} />}</View>
      )}
      <Text style={[styles.note, { color: colors.error }]}>
        {strings("withdraw_level_instructions")}
      </Text>
    </ScrollView>
  );
}

const bannerHeight = getHeightDp(60);

const styles = StyleSheet.create({
  room: { minHeight: bannerHeight },
  note: { padding: 16, fontSize: scalePx2dp(12), lineHeight: scalePx2dp(20) },
});
