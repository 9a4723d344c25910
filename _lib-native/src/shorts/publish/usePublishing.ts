import { useIsMutating } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";

import { cells } from "../../cells/cells";
import { message } from "../../i18n/texts";
import { navigationRef } from "../../navigation/navigationRef";
import { useOnePress } from "../../press/onePress";
import { useStillOpen } from "../../press/useStillOpen";
import { tellWhenLost } from "../../query/tellWhenLost";
import { addToast } from "../../toast/toast";
import { recommendCurrent } from "../../web-series/recommendCurrent";
import {
  cameraStatusInit,
  recordResultAtom,
  setRecordResultItem,
  thisTake,
  useRecordResult,
} from "../capture";
import {
  chunkUploadWithProgress,
  setUploadProgress,
  type TusUploadResult,
} from "../chunkUploadWithProgress";
import {
  publishingOf,
  refreshPersonalShortsPageInfo,
  usePublishShortsMutation,
} from "../shortsServices";
import type { PublishForm } from "./publishForm";

export type PublishStatus =
  "publishPending" | "uploading" | "uploadError" | "publishing" | "published";

/** The feed of shorts, with nothing of the finished take under it. */
function showFeed(): void {
  cameraStatusInit();
  if (!navigationRef.isReady()) return;
  navigationRef.reset({
    index: 1,
    routes: [{ name: "Root" }, { name: "ShortRoot", state: { routes: [{ name: "WebSeries" }] } }],
  });
}

/** Whoever went back to the edit step is still busy with the same take. */
const isOnTheWay = () =>
  ["ShortEdit", "ShortPublishPage"].includes(
    (navigationRef.isReady() && navigationRef.getCurrentRoute()?.name) || "",
  );

/** Uploads the film of a take once, however often publishing it is tried, and publishes it. */
export function usePublishing(form: PublishForm) {
  const [status, drawStatus] = useState<PublishStatus>("publishPending");
  const now = useRef(status);
  const setStatus = (next: PublishStatus) => {
    now.current = next;
    drawStatus(next);
  };
  const is = (one: PublishStatus) => now.current === one;
  const { mutateAsync } = usePublishShortsMutation();
  const isStillOpen = useStillOpen();
  const { uploadResult, isPublished } = useRecordResult();
  // Sent off by a page of this take that was left before the reply came.
  const [hasSent, setHasSent] = useState(false);
  const isUnderWay = useIsMutating(publishingOf(uploadResult?.originalUrl)) > 0 && !hasSent;
  const upload = useRef<AbortController>(undefined);
  useEffect(() => () => upload.current?.abort(), []);

  async function uploadOnce(): Promise<TusUploadResult | undefined> {
    const { tempPath, uploadResult } = cells.get(recordResultAtom);
    if (uploadResult?.originalUrl) return uploadResult;
    if (!tempPath) return undefined;
    const isOn = thisTake();
    const own = new AbortController();
    upload.current = own;
    // The last upload's 100 would pass for this one's.
    await setUploadProgress(0);
    setStatus("uploading");
    const type = form.read().shortsType === "VIDEO" ? "video" : "image";
    const file = { type, fileName: tempPath, uri: tempPath };
    try {
      const result = await chunkUploadWithProgress("shorts", "original", file, {
        signal: own.signal,
      });
      if (isOn()) await setRecordResultItem("uploadResult", result);
      return result;
    } catch {
      setStatus("uploadError");
      return undefined;
    }
  }

  const [publish] = useOnePress(async () => {
    if (!is("publishPending")) return;
    setHasSent(true);
    const isOn = thisTake();
    const result = await uploadOnce();
    // Whoever leaves the page gives the short up.
    if (!isStillOpen()) return;
    if (!result?.originalUrl) {
      addToast(message(is("uploadError") ? "bNGA6B" : "2r9pv9"));
      setStatus("publishPending");
      return;
    }

    const { originalUrl, coverUrl = "", coverBlurHash = "" } = result;
    const request = { ...form.read(), coverUrl, coverBlurHash, originalUrl };
    try {
      const reply = await tellWhenLost(
        mutateAsync(request),
        refreshPersonalShortsPageInfo,
        message("XOYgSB"),
      );
      if (reply.code !== 0) {
        if (reply.message) addToast(reply.message);
        return setStatus("publishPending");
      }
      void refreshPersonalShortsPageInfo();
      // A take begun meanwhile goes on undisturbed.
      if (isOn()) void setRecordResultItem("isPublished", true);
      if (!isStillOpen()) {
        addToast(message("e8cksn"));
        if (!isOn() || !isOnTheWay()) return;
      }
      if (reply.payload && request.visiblePermission === "ALL") {
        void recommendCurrent(String(reply.payload));
      }
      setStatus("published");
      setTimeout(showFeed, 1000);
    } catch (error) {
      setStatus("publishPending");
      throw error;
    }
  });

  return {
    status: isPublished ? "published" : isUnderWay ? "publishing" : status,
    /** What the foot bar concludes from the progress; by then the upload may have failed. */
    setStatus: (next: PublishStatus) => is("uploading") && setStatus(next),
    publish,
  };
}
