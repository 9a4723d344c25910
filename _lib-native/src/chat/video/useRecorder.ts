import { useEffect, useRef, useState, type RefObject } from "react";

import { message } from "../../i18n/texts";
import type { CameraHandle } from "../../platform/camera";
import { addToast } from "../../toast/toast";

export type RecorderStatus = "prepare" | "ready" | "record" | "success" | "error";

/** Seconds that a film may last. */
export const LONGEST_FILM = 60;

/** Films with the camera until the shutter is pressed again or time is up. */
export function useRecorder(camera: RefObject<CameraHandle | null>) {
  const [status, setStatus] = useState<RecorderStatus>("prepare");
  const [film, setFilm] = useState<string>();
  /** Seconds that are left; nothing while none are counted. */
  const [remaining, setRemaining] = useState<number>();
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  const stopCountdown = () => {
    clearInterval(timer.current);
    setRemaining(undefined);
  };
  const startCountdown = () => {
    let left = LONGEST_FILM;
    setRemaining(left);
    clearInterval(timer.current);
    timer.current = setInterval(() => {
      if (left > 0) {
        setRemaining(--left);
        return;
      }
      clearInterval(timer.current);
      camera.current?.stopFilming();
    }, 1000);
  };
  useEffect(() => () => clearInterval(timer.current), []);

  const record = async () => {
    setStatus("record");
    startCountdown();
    const take = await camera.current?.film();
    stopCountdown();
    if (take?.end === "filmed") {
      setStatus("success");
      setFilm(take.uri);
    } else if (take?.end === "empty") {
      setStatus("error");
    } else {
      setStatus("ready");
      addToast(message(take?.end === "cancelled" ? "9wldrq" : "YxIeeF"));
    }
  };

  return {
    status,
    film,
    remaining,
    pressShutter() {
      if (status === "ready") void record();
      else if (status === "record") camera.current?.stopFilming();
    },
    cancel: () => camera.current?.cancelFilming(),
    /** Back to the live picture, without the film. The camera rested while that was on show. */
    discard() {
      setFilm(undefined);
      setStatus((now) => (film || now === "prepare" ? "prepare" : "ready"));
    },
    onStarted: () => setStatus((now) => (now === "prepare" ? "ready" : now)),
  };
}
