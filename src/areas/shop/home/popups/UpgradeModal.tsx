/*
 * Opens the pop-up chain: an expired version gets a dialog with a download button, which holds up
 * the steps behind it, while any other passes on at once.
 */
import { downloadLumoraBySelf, message, QuestionDialog, useCurrentUserLogin } from "lib-native";
import { useEffect, useEffectEvent } from "react";

import { APP_NAME } from "../../../../constants";
import type { Step } from "./HomeModal";

/** Tells whoever runs a version that the server will not serve much longer. */
export function UpgradeModal({ goNext, goEnd }: Step) {
  const { data } = useCurrentUserLogin();
  const expired = !!data?.payload?.expired;
  // Without data neither flag is set, so the step waits.
  const upToDate = !!data && !expired;

  // goNext is a new function on each render; as an effect event it does not set the effect off
  // again.
  const pass = useEffectEvent(goNext);
  useEffect(() => {
    if (upToDate) pass();
  }, [upToDate]);

  return (
    <QuestionDialog
      visible={expired}
      title={message("3mfFkO")}
      text={message("G6dk5n", { APP_NAME })}
      answers={[{ text: message("TIpkbO"), act: downloadLumoraBySelf, stays: true }]}
      onClose={goEnd}
    />
  );
}
