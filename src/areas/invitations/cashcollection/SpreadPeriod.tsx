/*
 * Shows a notice about the member's invitations as a row on a card, with a dialog behind its
 * button for the longer text. Both texts come from the info, and the dialog offers a way on to
 * ActivePage.
 */
import { message, navigate, QuestionDialog } from "lib-native";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Surface, useTheme, type MD3Theme } from "react-native-paper";

import type { CashCollectionInfo } from "../cashCollection";
import { RewardRow } from "./RewardRow";

/** What holds for this member's invitations for the time being. */
export function SpreadPeriod({ info }: { info: CashCollectionInfo }) {
  const { colors } = useTheme<MD3Theme>();
  const [dialog, setDialog] = useState(false);
  const { spreadPeriodAttentionContent: notice, spreadPeriodDialogContent: detail } = info;

  // Without a notice the whole card is left out, even if there is a detail.
  if (!notice) return null;
  // Pressing opens the dialog only when there is a detail, so it never comes up empty.
  return (
    <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
      <RewardRow text={notice} button={message("7HDCCc")} onPress={() => setDialog(!!detail)} />
      <QuestionDialog
        visible={dialog}
        title={message("5tNImB")}
        text={detail}
        answers={[
          { text: message("7HDCCc") },
          { text: message("jjli4T"), act: () => navigate("ActivePage") },
        ]}
        onClose={() => setDialog(false)}
      />
    </Surface>
  );
}

const styles = StyleSheet.create({ card: { padding: 16, borderRadius: 12 } });
