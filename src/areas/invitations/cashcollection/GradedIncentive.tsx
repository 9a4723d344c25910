/*
 * Draws a row and a dialog for the monthly bonus, both worded by whether an amount has been
 * received. Before that they speak of the goal, the bonus and the friends so far, and the answer
 * leads to inviting; afterwards they name what came, and it leads to the award records.
 */
import { message, navigate, QuestionDialog, strings } from "lib-native";
import { useState } from "react";

import type { CashCollectionInfo } from "../cashCollection";
import { RewardRow } from "./RewardRow";

/** The bonus for so many friends in a month, and how far the member is. */
export function GradedIncentive({ info }: { info: CashCollectionInfo }) {
  const [dialog, setDialog] = useState(false);
  const { gradedIncentivesStart, gradedIncentivesGetAmount: received = 0 } = info;
  const { gradedIncentivesTotalNumber: goal, gradedIncentivesAmount: amount } = info;
  const met = received > 0;

  // A negative received amount hides the row, just as a bonus that has not started does.
  if (!gradedIncentivesStart || received < 0) return null;
  // Null, undefined and 0 all become 0, so the dialog has a number to show.
  const invited = info.shareMonthInfo?.shareRegisterOneCount || 0;
  return (
    <>
      <RewardRow
        text={met ? message("xj03QX", { 0: goal, 1: received }) : message("Hp7EaL", { 0: amount })}
        button={message("EBwkpE")}
        onPress={() => setDialog(true)}
      />
      <QuestionDialog
        visible={dialog}
        title={strings("withdraw_tips")}
        text={
          met
            ? message("R3SX1U", { 0: goal, 1: received })
            : message("OP3HH7", { 0: goal, 1: amount, 2: invited })
        }
        answers={[
          {
            text: message(met ? "H5fmHz" : "1dHkAB"),
            act: () => (met ? navigate("MarketingAwardRecords") : navigate("ActivePage")),
          },
        ]}
        onClose={() => setDialog(false)}
      />
    </>
  );
}
