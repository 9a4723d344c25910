import { useEffect, useImperativeHandle, useRef, type CSSProperties } from "react";

import type { FilmPlayerProps } from "./film";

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
  const element = useRef<HTMLVideoElement>(null);
  const wanted = useRef(false);
  const closing = useRef<AbortController>(undefined);

  useImperativeHandle(ref, () => {
    const play = async () => {
      const video = element.current;
      if (!video) return;
      wanted.current = true;
      try {
        await video.play();
      } catch (error) {
        if ((error as Error).name !== "NotAllowedError" || !wanted.current) return;
        video.muted = true;
        if (closing.current) soundFromFirstTouch(video, closing.current.signal);
        await video.play().catch(() => undefined);
      }
    };
    return {
      play: () => void play(),
      pause: () => {
        wanted.current = false;
        element.current?.pause();
      },
      rewind: () => {
        if (element.current) element.current.currentTime = 0;
      },
      leaveFullScreen: async () =>
        document.fullscreenElement ? document.exitFullscreen() : undefined,
    };
  }, []);

  useEffect(() => {
    const video = element.current;
    const open = new AbortController();
    closing.current = open;
    if (video && video.src !== url) video.src = url;
    return () => {
      open.abort();
      video?.pause();
      // Without this the browser goes on loading, and keeps what it has loaded. It takes its time, which
      // belongs to the next film first.
      setTimeout(() => {
        if (closing.current !== open) return;
        video?.removeAttribute("src");
        video?.load();
      });
    };
  }, [url]);

  return (
    <video
      ref={element}
      src={url}
      controls
      playsInline
      preload="auto"
      disablePictureInPicture
      style={fill}
      onLoadedData={onReady}
      onError={onReady}
      onEnded={onEnd}
    />
  );
}

const fill: CSSProperties = {
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  objectFit: "contain",
};
