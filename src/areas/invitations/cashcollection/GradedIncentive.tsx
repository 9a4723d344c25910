import { message, navigate, ScreenDialog, strings } from "lib-native";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Button, Dialog, Text } from "react-native-paper";

import type { CashCollectionInfo } from "../cashCollection";
import { RewardRow } from "./RewardRow";

/** The bonus for so many friends in a month, and how far the member is. */
export function GradedIncentive({ info }: { info: CashCollectionInfo }) {
  const [dialog, setDialog] = useState(false);
  const { gradedIncentivesStart, gradedIncentivesGetAmount: received = 0 } = info;
  const { gradedIncentivesTotalNumber: goal, gradedIncentivesAmount: amount } = info;
  const met = received > 0;

  if (!gradedIncentivesStart || received < 0) return null;
  const close = () => setDialog(false);
  const invited = info.shareMonthInfo?.shareRegisterOneCount || 0;
  return (
    <>
      <RewardRow
        text={met ? message("xj03QX", { 0: goal, 1: received }) : message("Hp7EaL", { 0: amount })}
        button={message("EBwkpE")}
        onPress={() => setDialog(true)}
      />
      <ScreenDialog visible={dialog} onDismiss={close}>
        <Dialog.Title>{strings("withdraw_tips")}</Dialog.Title>
        <Dialog.Content>
          <Text variant="bodyMedium">
            {met
              ? message("R3SX1U", { 0: goal, 1: received })
              : message("OP3HH7", { 0: goal, 1: amount, 2: invited })}
          </Text>
        </Dialog.Content>
        <Dialog.Actions>
          <Button
            mode="contained"
            contentStyle={styles.button}
            onPress={() => {
              close();
              if (met) navigate("MarketingAwardRecords");
              else navigate("ActivePage");
            }}
          >
            {message(met ? "H5fmHz" : "1dHkAB")}
          </Button>
        </Dialog.Actions>
      </ScreenDialog>
    </>
  );
}

const styles = StyleSheet.create({ button: { height: 44, paddingHorizontal: 12 } });
