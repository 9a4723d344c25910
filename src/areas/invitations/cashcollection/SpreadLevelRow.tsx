import { navigate, useOnePress } from "lib-native";
import { useState } from "react";

import {
  useSpreadLevelRecordJoinMutation,
  useSpreadLevelRecordReceiveMutation,
} from "../cashCollection";
import { LevelDialog } from "../LevelDialog";
import type { SpreadLevelReply, SpreadLevelStatus } from "../spreadLevel";
import { RewardRow } from "./RewardRow";

/** The challenge of the reward centre: joined, followed and rewarded here. */
export function SpreadLevelRow({ level }: { level?: SpreadLevelStatus | null }) {
  const { mutateAsync: join } = useSpreadLevelRecordJoinMutation();
  const { mutateAsync: receive } = useSpreadLevelRecordReceiveMutation();
  const [dialog, setDialog] = useState(false);
  const [result, setResult] = useState<SpreadLevelStatus>();

  const show = (shown?: SpreadLevelStatus | null) => {
    if (!["NOT_QUALIFIED", "QUALIFIED", "RECEIVED"].includes(shown?.status ?? "")) return;
    setResult(shown ?? undefined);
    setDialog(true);
  };

  const [send, sending] = useOnePress(async (request: () => Promise<SpreadLevelReply>) => {
    const { code, payload } = await request();
    if (code === 0) show(payload);
  });

  const press = () => {
    if (level?.status === "NOT_JOINED") void send(join);
    else if (level?.status === "NOT_QUALIFIED") show(level);
    else if (level?.status === "QUALIFIED") void send(receive);
    else if (level?.status === "RECEIVED") navigate("MarketingAwardRecords");
  };

  const close = () => setDialog(false);

  const follow = () => {
    close();
    if (result?.status === "RECEIVED") navigate("MarketingAwardRecords");
    else if (result?.status === "NOT_QUALIFIED") navigate("ActivePage");
    else void send(receive);
  };

  return (
    <>
      {!!level?.qualified && (
        <RewardRow
          text={level.messageText}
          button={level.buttonText}
          loading={sending}
          onPress={press}
        />
      )}
      <LevelDialog visible={dialog} level={result} onClose={close} onFollow={follow} />
    </>
  );
}
