import {
  addToast,
  crashReporter,
  fileSize,
  forgetFile,
  message,
  useOnePress,
  useShownFiles,
  useStillOpen,
  type CameraHandle,
} from "lib-native";
import { useEffect, useEffectEvent, useRef, useState, type RefObject } from "react";

import { knownAuthInfo, saveAuthInfo4 } from "./authInfo";
import { uploadAuthFile, type StoredAuthFile } from "./uploadAuthFile";
import { useComplete } from "./useComplete";
import { tellEvent } from "./useStepEvents";

/**
 * "start" waits for a face; "success" has a clip, which is on its way or was; "error" is a recording
 * that left none.
 */
export type VideoRecordState = "prepare" | "ready" | "start" | "record" | "success" | "error";

/** Whoever shows no face is filmed all the same after so many milliseconds. */
const patience = 3000;
const clipLength = 3200;
const automaticRetries = 3;

const tags = { module: "user-authuplodfile" };

/** Papers and faces never go into a report: only whose clip it was, by number. */
const reportedMember = () => knownAuthInfo()?.member?.id;

async function checkSize(uri: string, received: StoredAuthFile["fileSize"]): Promise<void> {
  if (!received) return;
  const size = await fileSize(uri);
  if (size === undefined || size === received) return;
  crashReporter.tell("认证上传视频大小不一致", tags, {
    user_id: reportedMember(),
    upload_files: size,
    receive_files: received,
  });
}

/** Films the member's face, sends the clip and completes the application with it. */
export function useFaceVideo(camera: RefObject<CameraHandle | null>, active: boolean) {
  const [state, setState] = useState<VideoRecordState>("prepare");
  const [progress, setProgress] = useState(0);
  const [retryMode, setRetryMode] = useState(false);
  const [clip, setClip] = useState("");
  const filming = useRef(false);
  const openTold = useRef(false);
  const isOpen = useStillOpen();
  const complete = useComplete();
  // It stays for as long as the member may send it again.
  useShownFiles([clip || undefined]);

  /** Sends the same clip until the server answers; nothing when it never did, or the member left. */
  const upload = async (uri: string) => {
    for (let retries = 0; isOpen(); retries++) {
      try {
        return await uploadAuthFile({ uri });
      } catch {
        if (retries === automaticRetries || !isOpen()) return undefined;
        addToast(`${message("g++Edu")}${retries}`);
        crashReporter.tell(
          "认证上传视频失败",
          { module: "user - user-authuplodfile" },
          { user_id: reportedMember(), number_retries: retries },
        );
      }
    }
    return undefined;
  };

  const [submit, busy] = useOnePress(
    async (uri: string) => {
      const reply = await upload(uri);
      if (!isOpen()) return;
      const record = knownAuthInfo();
      if (reply) void checkSize(uri, reply.data?.fileSize).catch(() => undefined);
      if (reply?.code !== 0 || !reply.data?.url || !record) return setRetryMode(true);
      const { code, message: text } = await saveAuthInfo4(reply.data.url, record);
      if (code === 0) return complete();
      if (!isOpen()) return;
      addToast(text ?? "");
      setRetryMode(true);
    },
    { takesTime: true },
  );

  const record = async () => {
    if (filming.current || !camera.current) return;
    filming.current = true;
    setState("record");
    let whole = false;
    const end = setTimeout(() => {
      whole = true;
      camera.current?.stopFilming();
    }, clipLength);
    const take = await camera.current.film();
    clearTimeout(end);
    filming.current = false;
    // A call or another app may have cut it short, and half a face proves nothing.
    if (take.end === "filmed" && whole && isOpen()) {
      setClip(take.uri);
      setState("success");
      await submit(take.uri);
      return;
    }
    if (take.end === "filmed") forgetFile(take.uri);
    if (!isOpen()) return;
    if (take.end === "failed") addToast(message("YxIeeF"));
    setState("error");
  };

  const recordNow = useEffectEvent(() => void record());
  const waiting = state === "start" && active;
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(recordNow, patience);
    return () => clearTimeout(timer);
  }, [waiting]);

  // The ring runs by the clock, whatever the upload does.
  const running = state === "record" || state === "success";
  useEffect(() => {
    if (!running) return;
    const timer = setInterval(() => setProgress((now) => Math.min(now + 10, 100)), 1000);
    return () => clearInterval(timer);
  }, [running]);

  const start = () => {
    setProgress(0);
    setState("start");
    if (openTold.current) return;
    void tellEvent("open", "VideoRecordFragment").then(({ code }) => {
      if (code === 0) openTold.current = true;
    });
  };

  return {
    state,
    progress,
    busy,
    retryMode,
    start,
    submitAgain: () => {
      setProgress(100);
      void submit(clip);
    },
    onStarted: () => setState((now) => (now === "prepare" ? "ready" : now)),
    onFaces: (count: number) => {
      if (waiting && count > 0) void record();
    },
  };
}
