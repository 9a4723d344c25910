/*
 * Draws the row of a challenge and its dialog, and turns the status into the next step: join, look
 * at the progress, receive, or see the records. Joining and receiving both hand their answer to
 * show, which opens the dialog on it. The row follows the status from the account, the dialog the
 * one last shown.
 */
import { navigate } from "lib-native";
import { useState } from "react";

import { LevelDialog } from "../LevelDialog";
import {
  useSpreadLevelRecordJoinMutation,
  useSpreadLevelRecordReceiveMutation,
} from "../rewardClaims";
import type { SpreadLevelStatus } from "../spreadLevel";
import { RewardRow } from "./RewardRow";

/** The challenge of the reward centre: joined, followed and rewarded here. */
export function SpreadLevelRow({ level }: { level?: SpreadLevelStatus | null }) {
  const [dialog, setDialog] = useState(false);
  const [result, setResult] = useState<SpreadLevelStatus>();

  const show = (shown?: SpreadLevelStatus | null) => {
    // Any other status, or none, opens nothing and leaves the last result in place.
    if (!["NOT_QUALIFIED", "QUALIFIED", "RECEIVED"].includes(shown?.status ?? "")) return;
    setResult(shown ?? undefined);
    setDialog(true);
  };

  const [join, joining] = useSpreadLevelRecordJoinMutation(show);
  const [receive, receiving] = useSpreadLevelRecordReceiveMutation(show);

  const press = () => {
    if (level?.status === "NOT_JOINED") void join();
    else if (level?.status === "NOT_QUALIFIED") show(level);
    else if (level?.status === "QUALIFIED") void receive();
    else if (level?.status === "RECEIVED") navigate("MarketingAwardRecords");
  };

  // The result is kept on closing, so the dialog does not lose its content.
  const close = () => setDialog(false);

  // This goes by the dialog's result, which can be newer than level: straight after joining, level
  // may still say NOT_JOINED.
  const follow = () => {
    if (result?.status === "RECEIVED") navigate("MarketingAwardRecords");
    else if (result?.status === "NOT_QUALIFIED") navigate("ActivePage");
    else void receive();
  };

  return (
    <>
      {!!level?.qualified && (
        <RewardRow
          text={level.messageText}
          button={level.buttonText}
          loading={joining || receiving}
          onPress={press}
        />
      )}
      <LevelDialog visible={dialog} level={result} onClose={close} onFollow={follow} />
    </>
  );
}
