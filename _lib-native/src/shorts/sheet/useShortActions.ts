import { useEffect, useState } from "react";

import { feed } from "../../web-series/recommendCurrent";
import { recommendNext, setVideoLoop } from "../../web-series/recommended";
import { useLeaveTheater } from "../../web-series/theater/useLeaveTheater";
import type { WebShorts } from "../../web-series/webShorts";
import { setShortsForward, useShortsForward } from "../capture";
import { useDeletion } from "../useDeletion";
import { closeSheet } from "./closeSheet";
import { requestPermission } from "./saving";
import type { ShortAction } from "./sheetButtons";

/** What the buttons of the sheet do. It outlives the sheet, which closes first. */
export function useShortActions(webShorts: WebShorts, playLocation: "recommend" | "theater") {
  const { id = "", original, originalUrl = "", downloadPermission } = webShorts;
  const leaveTheater = useLeaveTheater();
  /** The film that was asked for: its item may be read anew while it comes. */
  const [savedUrl, setSavedUrl] = useState<string>();
  const isSaving = savedUrl !== undefined;
  const isDialogOpen = useShortsForward();
  const [isForwarding, setForwarding] = useState(false);
  if (isForwarding && !isDialogOpen) setForwarding(false);

  useEffect(() => {
    if (!isSaving) return;
    setVideoLoop("true");
    return () => setVideoLoop("false");
  }, [isSaving]);

  const moveOn = () => {
    if (playLocation === "theater" && original === "PERSON") leaveTheater();
    // The feed moves on from the film that is gone, and from no other.
    if (String(feed.read().data?.id) === String(id)) void recommendNext();
  };
  const [remove, isBeingDeleted] = useDeletion(id, moveOn);

  const press = async (action: ShortAction) => {
    if (!(await closeSheet())) return;
    if (action === "delete") await remove();
    if (action === "forward") {
      await setShortsForward(true);
      setForwarding(true);
    }
    if (action === "download" && downloadPermission === "Y" && (await requestPermission())) {
      setSavedUrl(originalUrl);
    }
  };

  return {
    press,
    isBeingDeleted,
    /** The dialog is open, and it is this screen's, not that of one over or under it. */
    isForwarding,
    saving: { url: savedUrl, visible: isSaving, close: () => setSavedUrl(undefined) },
  };
}
