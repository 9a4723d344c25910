import { message, navigate } from "lib-native";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Surface, useTheme, type MD3Theme } from "react-native-paper";

import type { CashCollectionInfo } from "../cashCollection";
import { TipDialog } from "../TipDialog";
import { RewardRow } from "./RewardRow";

/** What holds for this member's invitations for the time being. */
export function SpreadPeriod({ info }: { info: CashCollectionInfo }) {
  const { colors } = useTheme<MD3Theme>();
  const [dialog, setDialog] = useState(false);
  const { spreadPeriodAttentionContent: notice, spreadPeriodDialogContent: detail } = info;

  const close = () => setDialog(false);
  const share = () => {
    close();
    navigate("ActivePage");
  };

  if (!notice) return null;
  return (
    <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
      <RewardRow text={notice} button={message("7HDCCc")} onPress={() => setDialog(!!detail)} />
      <TipDialog
        visible={dialog}
        text={detail}
        buttons={[
          { text: message("7HDCCc"), press: close },
          { text: message("jjli4T"), press: share },
        ]}
        onClose={close}
      />
    </Surface>
  );
}

const styles = StyleSheet.create({ card: { padding: 16, borderRadius: 12 } });
