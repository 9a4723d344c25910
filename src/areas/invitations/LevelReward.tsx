import { navigate, refreshAll, useOnePress } from "lib-native";
import { useState } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { invitationsPictures } from "../../../assets/invitations";
import { flushCashCollectionInfo } from "./cashCollection";
import { LevelDialog } from "./LevelDialog";
import {
  flushSpreadLevelExchangeShow,
  useSpreadLevelExchangeJoinMutation,
  useSpreadLevelExchangeReceiveMutation,
  useSpreadLevelExchangeShow,
  type SpreadLevelStatus,
} from "./spreadLevel";

/** One line about the reward for so many friends; it takes no room where there is none. */
export function LevelReward() {
  const { colors } = useTheme<MD3Theme>();
  const level = useSpreadLevelExchangeShow().data?.payload;
  const join = useSpreadLevelExchangeJoinMutation();
  const receive = useSpreadLevelExchangeReceiveMutation();
  const [dialog, setDialog] = useState(false);
  const [result, setResult] = useState<SpreadLevelStatus>();

  const [press] = useOnePress(async () => {
    const receiving = level?.status === "QUALIFIED";
    if (!receiving && level?.status !== "NOT_QUALIFIED") return;
    let shown = false;
    try {
      const { code, payload } = await (receiving ? receive : join).mutateAsync();
      shown = code === 0 && (payload?.status === "NOT_QUALIFIED" || payload?.status === "RECEIVED");
      if (shown) setResult(payload ?? undefined);
      setDialog(shown);
    } finally {
      if (receiving) void flushCashCollectionInfo();
      // The next press goes by the new state, which comes while the person reads the dialog.
      const refreshed = refreshAll(flushSpreadLevelExchangeShow());
      if (!shown) await refreshed;
    }
  });

  const close = () => {
    setDialog(false);
    void flushSpreadLevelExchangeShow();
  };

  const follow = () => {
    close();
    if (result?.status === "RECEIVED") navigate("MarketingAwardRecords");
    else navigate("ActivePage");
  };

  return (
    <>
      {!!level?.qualified && (
        <View style={styles.row}>
          <Image source={invitationsPictures.horn} style={styles.horn} />
          <Pressable accessibilityRole="button" style={styles.area} onPress={() => void press()}>
            <Text style={[styles.text, { color: colors.onSurfaceVariant }]}>
              {level.messageText}
            </Text>
            <View style={[styles.button, { backgroundColor: colors.secondaryContainer }]}>
              <Text variant="labelLarge" style={{ color: colors.onSecondaryContainer }}>
                {`>> ${level.buttonText ?? ""}`}
              </Text>
            </View>
          </Pressable>
        </View>
      )}
      <LevelDialog visible={dialog} level={result} onClose={close} onFollow={follow} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { margin: 10, flexDirection: "row", alignItems: "center", gap: 8 },
  horn: { width: 20, height: 20 },
  area: {
    flex: 1,
    minHeight: 44,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: 8,
    rowGap: 4,
  },
  text: { flexShrink: 1, textDecorationLine: "underline" },
  button: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 16 },
});
