import { message, navigate, strings } from "lib-native";
import { useState } from "react";

import type { CashCollectionInfo } from "../cashCollection";
import { TipDialog } from "../TipDialog";
import { RewardRow } from "./RewardRow";

/** The bonus for so many friends in a month, and how far the member is. */
export function GradedIncentive({ info }: { info: CashCollectionInfo }) {
  const [dialog, setDialog] = useState(false);
  const { gradedIncentivesStart, gradedIncentivesGetAmount: received = 0 } = info;
  const { gradedIncentivesTotalNumber: goal, gradedIncentivesAmount: amount } = info;
  const met = received > 0;

  if (!gradedIncentivesStart || received < 0) return null;
  const close = () => setDialog(false);
  const follow = () => {
    close();
    if (met) navigate("MarketingAwardRecords");
    else navigate("ActivePage");
  };
  const invited = info.shareMonthInfo?.shareRegisterOneCount || 0;
  return (
    <>
      <RewardRow
        text={met ? message("xj03QX", { 0: goal, 1: received }) : message("Hp7EaL", { 0: amount })}
        button={message("EBwkpE")}
        onPress={() => setDialog(true)}
      />
      <TipDialog
        visible={dialog}
        title={strings("withdraw_tips")}
        text={
          met
            ? message("R3SX1U", { 0: goal, 1: received })
            : message("OP3HH7", { 0: goal, 1: amount, 2: invited })
        }
        buttons={[{ text: message(met ? "H5fmHz" : "1dHkAB"), press: follow }]}
        onClose={close}
      />
    </>
  );
}
