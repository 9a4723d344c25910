import { useQuery } from "@tanstack/react-query";
import { getDeviceInfo, ownText, useJumpTo, type ApiEnvelope } from "lib-native";
import { useState } from "react";

import { fitImageWidth } from "../../../../components";
import { CUSTOMIZE_KEY } from "../../../campaigns/customizeKey";
import { onceADay } from "../../../campaigns/onceADay";
import type { AdPositionItem } from "../../../../store/homeRecords";
import type { Step } from "./HomeModal";
import { PicturePopup } from "./PicturePopup";
import { useAnswer } from "./useAnswer";
import { useGate } from "./useGate";

/** An ad that the server has picked for this member, once a day. */
export function CustomizeImageModel({ userId, goNext, goEnd }: Step & { userId: string }) {
  const jumpTo = useJumpTo();
  const enabled = useGate(() => onceADay(`home_modal_ad_customize${userId}`), goNext);
  const { jsVersion, appVersion, platform } = getDeviceInfo();
  const query = useQuery<ApiEnvelope<AdPositionItem | null | undefined>>({
    queryKey: [CUSTOMIZE_KEY, { jsVersion, appVersion, platform }],
    enabled,
  });
  const ad = useAnswer(query, ({ path }) => path, goNext);
  const [size, setSize] = useState({ width: 60, height: 60 });

  return (
    <PicturePopup
      visible={!!ad}
      picture={ad?.path ?? ""}
      size={size}
      label={ownText("offer")}
      onLoad={({ source }) => setSize(fitImageWidth(source.width, source.height))}
      // A veil without a picture would only stand in the way.
      onError={goNext}
      onClose={goEnd}
      onPress={() => {
        goEnd();
        if (ad?.appUrl) jumpTo(ad.appUrl);
      }}
    />
  );
}
