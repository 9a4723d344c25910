import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef } from "react";

import type { FilmPlayerProps } from "./film";
import { forgetFilm, takeFilm } from "./preparedFilm.web";

/** With these a person shows to be there; from then on a page may sound. */
const touches = ["pointerup", "touchend", "mousedown", "keydown"];

/** Before the first touch browsers play in silence only. */
function soundFromFirstTouch(video: HTMLVideoElement, signal: AbortSignal): void {
  const sound = () => {
    if (navigator.userActivation?.hasBeenActive === false) return;
    video.muted = false;
    for (const touch of touches) document.removeEventListener(touch, sound, true);
  };
  for (const touch of touches) document.addEventListener(touch, sound, { capture: true, signal });
}

/** Plays a film once, with the browser's own controls, and tells its end. */
export function FilmPlayer({ ref, url, onReady, onEnd }: FilmPlayerProps) {
  const place = useRef<HTMLDivElement>(null);
  const shown = useRef<{ video: HTMLVideoElement; closing: AbortSignal; open: () => void }>(
    undefined,
  );
  const wanted = useRef(false);

  useImperativeHandle(ref, () => {
    const play = async () => {
      if (!shown.current) return;
      const { video, closing, open } = shown.current;
      wanted.current = true;
      try {
        await video.play();
      } catch (error) {
        if ((error as Error).name !== "NotAllowedError" || !wanted.current) return;
        video.muted = true;
        soundFromFirstTouch(video, closing);
        // Left to the person then, who must see the controls.
        await video.play().catch(() => wanted.current && open());
      }
    };
    return {
      play: () => void play(),
      pause: () => {
        wanted.current = false;
        shown.current?.video.pause();
      },
      rewind: () => {
        if (shown.current) shown.current.video.currentTime = 0;
      },
      leaveFullScreen: async () =>
        document.fullscreenElement ? document.exitFullscreen() : undefined,
    };
  }, []);

  const ready = useEffectEvent(onReady);
  const end = useEffectEvent(onEnd);
  useLayoutEffect(() => {
    const video = takeFilm(url);
    const closing = new AbortController();
    const { signal } = closing;
    Object.assign(video, { playsInline: true, disablePictureInPicture: true });
    Object.assign(video.style, fill);
    // To draw the controls takes a third of the time to the first picture, and they have nothing to do yet.
    const open = () => {
      video.controls = true;
      ready();
    };
    shown.current = { video, closing: signal, open };
    video.addEventListener("loadeddata", open, { signal });
    video.addEventListener("error", open, { signal });
    video.addEventListener("ended", () => end(), { signal });
    place.current?.append(video);
    if (video.readyState >= video.HAVE_CURRENT_DATA || video.error) open();
    return () => {
      closing.abort();
      shown.current = undefined;
      video.pause();
      video.remove();
      // It takes its time, which belongs to the next film until that one plays.
      setTimeout(() => forgetFilm(video), 300);
    };
  }, [url]);

  return <div ref={place} style={fill} />;
}

const fill = {
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  objectFit: "contain",
} as const;
