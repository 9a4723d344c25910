/*
 * Runs one step of the pop-up chain: the gate lets the request out at most once a day for each
 * user id, and an answer with a picture path becomes an ad. A closed gate, an empty answer or a
 * broken picture passes to the next step, whereas closing or pressing the ad ends the chain.
 */
import { useQuery } from "@tanstack/react-query";
import { getDeviceInfo, useJumpTo, type ApiEnvelope } from "lib-native";

import { CUSTOMIZE_KEY } from "../../../campaigns/customizeKey";
import { onceADay } from "../../../campaigns/onceADay";
import type { AdPositionItem } from "../../../../store/homeRecords";
import { AdPopup } from "./AdPopup";
import type { Step } from "./HomeModal";
import { useAnswer } from "./useAnswer";
import { useGate } from "./useGate";

/** An ad that the server has picked for this member, once a day. */
export function CustomizeImageModel({ userId, goNext, goEnd }: Step & { userId: string }) {
  const jumpTo = useJumpTo();
  const enabled = useGate(() => onceADay(`home_modal_ad_customize${userId}`), goNext);
  const { jsVersion, appVersion, platform } = getDeviceInfo();
  // The versions and the platform are part of the key, so another version has an answer of its
  // own.
  const query = useQuery<ApiEnvelope<AdPositionItem | null | undefined>>({
    queryKey: [CUSTOMIZE_KEY, { jsVersion, appVersion, platform }],
    enabled,
  });
  const ad = useAnswer(query, ({ path }) => path, goNext);

  return (
    <AdPopup
      ad={ad}
      onMissing={goNext}
      onClose={goEnd}
      onPress={({ appUrl }) => {
        // An ad without an appUrl just closes.
        goEnd();
        if (appUrl) jumpTo(appUrl);
      }}
    />
  );
}
