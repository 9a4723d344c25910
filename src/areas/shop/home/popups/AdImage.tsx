import { useQuery } from "@tanstack/react-query";
import { ownText, useJumpTo, type ApiEnvelope } from "lib-native";
import { useState } from "react";

import { fitImageWidth } from "../../../../components";
import { adLink, type AdPositionItem } from "../../../../store/homeRecords";
import type { Step } from "./HomeModal";
import { PicturePopup } from "./PicturePopup";
import { useAnswer } from "./useAnswer";
import { useGate } from "./useGate";

let offered = false;

/** True the first time in a run of the app. */
function firstInThisRun(): boolean {
  const first = !offered;
  offered = true;
  return first;
}

/** One ad each time the app is started; the next pop-up may follow it. */
export function AdImage({ goNext }: Step) {
  const jumpTo = useJumpTo();
  const enabled = useGate(async () => firstInThisRun(), goNext);
  const query = useQuery<ApiEnvelope<AdPositionItem | null | undefined>>({
    queryKey: ["/api/public/ad"],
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
      onClose={goNext}
      onPress={() => {
        goNext();
        if (ad) jumpTo(adLink(ad));
      }}
    />
  );
}
