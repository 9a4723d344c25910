/*
 * Shows the current reward level as a line that can be tapped, and claims it. The tap starts one
 * of two mutations depending on the level's status, and both hand their answer to the same
 * function, which opens the dialog. Closing the dialog flushes the level, so the line catches up
 * with the claim.
 */
import { navigate, Spinner } from "lib-native";
import { useState } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { invitationsPictures } from "../../../assets/invitations";
import { LevelDialog } from "./LevelDialog";
import {
  useSpreadLevelExchangeJoinMutation,
  useSpreadLevelExchangeReceiveMutation,
} from "./rewardClaims";
import {
  flushSpreadLevelExchangeShow,
  useSpreadLevelExchangeShow,
  type SpreadLevelStatus,
} from "./spreadLevel";

/** One line about the reward for so many friends; it takes no room where there is none. */
export function LevelReward() {
  const { colors } = useTheme<MD3Theme>();
  const level = useSpreadLevelExchangeShow().data?.payload;
  const [dialog, setDialog] = useState(false);
  // The answer to a claim, kept apart from `level`, which may change underneath. Closing does not
  // clear it, so the dialog keeps its text.
  const [result, setResult] = useState<SpreadLevelStatus>();
  const show = (shown?: SpreadLevelStatus | null) => {
    // Any other status opens nothing, and neither does a missing answer: undefined differs from
    // both names and returns here.
    if (shown?.status !== "NOT_QUALIFIED" && shown?.status !== "RECEIVED") return;
    setResult(shown);
    setDialog(true);
  };
  const [join, joining] = useSpreadLevelExchangeJoinMutation(show);
  const [receive, receiving] = useSpreadLevelExchangeReceiveMutation(show);

  // `qualified` decides whether the line is drawn, `status` what a tap does, so a line can be
  // there while the status is NOT_QUALIFIED. With any status but these two the tap does nothing.
  const press = () => {
    if (level?.status === "NOT_QUALIFIED") void join();
    else if (level?.status === "QUALIFIED") void receive();
  };

  const close = () => {
    setDialog(false);
    void flushSpreadLevelExchangeShow();
  };

  // Goes by the claim's answer and not by the level: a reward received leads to the award records,
  // one not yet reached to the page for inviting.
  const follow = () => {
    if (result?.status === "RECEIVED") navigate("MarketingAwardRecords");
    else navigate("ActivePage");
  };

  // The dialog stands outside the condition, so it can stay open when a fresh level no longer
  // draws the line.
  return (
    <>
      {!!level?.qualified && (
        <View style={styles.row}>
          <Image source={invitationsPictures.horn} style={styles.horn} />
          <Pressable accessibilityRole="button" style={styles.area} onPress={press}>
            <Text style={[styles.text, { color: colors.onSurfaceVariant }]}>
              {level.messageText}
            </Text>
            <View style={[styles.button, { backgroundColor: colors.secondaryContainer }]}>
              {(joining || receiving) && <Spinner size={16} />}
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
  button: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
  },
});
