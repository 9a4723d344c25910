/*
 * Brings a take from a local file to a published short in two stages: the file is uploaded and its
 * result kept with the take, then the form is sent together with the resulting addresses. The
 * order is fixed, because the request needs originalUrl. Both stages last a while, so each
 * remembers which take it began with, and publishing stops between them if the page has been left.
 * The status shown is put together from the take's record, the running write and a local upload
 * state.
 */
import { useEffect, useRef, useState } from "react";

import { cells } from "../../cells/cells";
import { message } from "../../i18n/texts";
import { navigationRef } from "../../navigation/navigationRef";
import { useOnePress } from "../../press/useOnePress";
import { useStillOpen } from "../../press/useStillOpen";
import { useWrite } from "../../press/useWrite";
import type { ApiEnvelope } from "../../request/createHttpClient";
import { addToast, dropToasts } from "../../toast/toast";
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
  isLoginAsked,
  ownWorks,
  publishShort,
  refreshPersonalShortsPageInfo,
  type ShortsPublishRequest,
} from "../shortsServices";
import type { PublishForm } from "./publishForm";

/**
 * The usual way is publishPending, uploading, publishing, published. A failed upload passes
 * through uploadError and returns to publishPending.
 */
export type PublishStatus =
  "publishPending" | "uploading" | "uploadError" | "publishing" | "published";

/** The feed of shorts, with nothing of the finished take under it. */
function showFeed(): void {
  // Comes before the check of the navigation, so the take is cleared even when no page can be
  // changed.
  cameraStatusInit();
  if (!navigationRef.isReady()) return;
  // Index 1 puts the feed in front and leaves Root beneath it for going back. The edit and publish
  // pages drop out of the stack.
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
  const [uploading, drawUploading] = useState<PublishStatus>("publishPending");
  // Mirrors the state for code that runs across awaits. publish would otherwise see the status of
  // the render it was pressed in and could not tell that the upload has failed since.
  const now = useRef(uploading);
  const setUploading = (next: PublishStatus) => {
    now.current = next;
    drawUploading(next);
  };
  const isStillOpen = useStillOpen();
  const { tempPath, isPublished } = useRecordResult();
  const upload = useRef<AbortController>(undefined);
  // The controller is looked up when the page goes, so the latest upload is the one aborted.
  // Before the first upload there is none, and nothing happens.
  useEffect(() => () => upload.current?.abort(), []);

  async function uploadOnce(): Promise<TusUploadResult | undefined> {
    const { tempPath, uploadResult } = cells.get(recordResultAtom);
    // A try that failed after the upload finds the result here and goes straight on to the
    // request.
    if (uploadResult?.originalUrl) return uploadResult;
    if (!tempPath) return undefined;
    const isOn = thisTake();
    const own = new AbortController();
    upload.current = own;
    // The last upload's 100 would pass for this one's.
    await setUploadProgress(0);
    // Must follow the reset: the foot bar reports "publishing" as soon as this status meets a
    // progress of 90 or more.
    setUploading("uploading");
    const type = form.read().shortsType === "VIDEO" ? "video" : "image";
    const file = { type, fileName: tempPath, uri: tempPath };
    try {
      const result = await chunkUploadWithProgress("shorts", "original", file, {
        signal: own.signal,
      });
      // Stored just while the same take is current, or the address of the old film would end up
      // with a new take.
      if (isOn()) await setRecordResultItem("uploadResult", result);
      return result;
    } catch {
      setUploading("uploadError");
      return undefined;
    }
  }

  const [send, isSending] = useWrite(`short ${tempPath}`, (short: ShortsPublishRequest) => {
    const isOn = thisTake();
    const show = ({ payload }: ApiEnvelope<string | number | null>) => {
      // Recommending needs an id in the reply and a short that everyone may see; a private one is
      // left out.
      if (payload && short.visiblePermission === "ALL") void recommendCurrent(String(payload));
      setTimeout(showFeed, 1000);
    };
    return {
      send: () => publishShort(short),
      changes: refreshPersonalShortsPageInfo,
      records: ownWorks,
      // A take begun meanwhile goes on undisturbed.
      spent: () => isOn() && setRecordResultItem("isPublished", true),
      done: (reply) => {
        // The feed may replace the pages only if this take is still the current one and its edit
        // or publish page is in front. Otherwise the returned message is all that happens here.
        if (isOn() && isOnTheWay()) show(reply);
        return message("e8cksn");
      },
      next: show,
    };
  });

  const [publish] = useOnePress(
    async () => {
      if (isPublished || isSending) return;
      const result = await uploadOnce();
      // Whoever leaves the page gives the short up.
      if (!isStillOpen()) return;
      if (!result?.originalUrl) {
        // Read before the status is reset below, which would wipe out the difference between a
        // failed upload and a take without a file.
        const why = message(now.current === "uploadError" ? "bNGA6B" : "2r9pv9");
        addToast(why);
        // The foot bar enables its button for this status alone, so a new try depends on it.
        setUploading("publishPending");
        // The answer comes later than the toast, which is therefore shown first and withdrawn if a
        // login is being asked for.
        void isLoginAsked().then((isAsked) => isAsked && dropToasts(why));
        return;
      }
      const { originalUrl, coverUrl = "", coverBlurHash = "" } = result;
      // Reads the form at this moment, so changes made during the upload are sent too. The
      // uploaded addresses come after the spread and replace the form's own.
      const sent = send({ ...form.read(), coverUrl, coverBlurHash, originalUrl });
      // From here isSending supplies the status. With the local one reset, the button is free
      // again if the write ends without success.
      setUploading("publishPending");
      await sent;
    },
    { takesTime: true },
  );

  // The first that holds wins: a published take stays published, whatever the local upload state
  // says.
  return {
    status: isPublished ? "published" : isSending ? "publishing" : uploading,
    /** What the foot bar concludes from the progress; by then the upload may have failed. */
    setStatus: (next: PublishStatus) => now.current === "uploading" && setUploading(next),
    publish,
  } as const;
}
