import { useQuery } from "@tanstack/react-query";
import { useJumpTo, type ApiEnvelope } from "lib-native";

import { adLink, type AdPositionItem } from "../../../../store/homeRecords";
import { AdPopup } from "./AdPopup";
import type { Step } from "./HomeModal";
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

  return (
    <AdPopup
      ad={ad}
      onMissing={goNext}
      onClose={goNext}
      onPress={(shown) => {
        goNext();
        jumpTo(adLink(shown));
      }}
    />
  );
}
