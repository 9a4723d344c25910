/*
 * Shows the computer's camera in a video element and offers the same methods through its ref as
 * the phone's view. One effect opens the stream and closes it again. It puts the stream into state
 * only once the video plays, and the torch, the code reader, filming and pictures all wait for
 * that.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from "react";

import type { CameraFacing, CameraViewProps, Filming } from "./camera";
import { filmStream } from "./filmStream";
import { nameFile } from "./localFiles";

/**
 * Both are wishes and not conditions: a camera without the height, or a computer with a single
 * camera, can still be opened.
 */
const wantedPicture = (facing: CameraFacing, height?: number): MediaTrackConstraints => ({
  facingMode: facing === "front" ? "user" : "environment",
  ...(height ? { height: { ideal: height } } : {}),
});

async function setTorch(stream: MediaStream, torch: boolean): Promise<void> {
  const [track] = stream.getVideoTracks();
  // Only some phones' browsers know it, and TypeScript does not.
  const light = { torch } as MediaTrackConstraintSet;
  // A camera without a light is passed over, so asking for the torch there is no error.
  if (track && "torch" in track.getCapabilities()) {
    await track.applyConstraints({ advanced: [light] });
  }
}

/**
 * Draws the present frame at the video's own size, so the picture holds also what the page cuts
 * off. The mirroring is only a style of the element and does not reach the picture.
 */
async function pictureOf(video: HTMLVideoElement): Promise<string> {
  const canvas = document.createElement("canvas");
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext("2d")?.drawImage(video, 0, 0);
  const jpeg = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, "image/jpeg", 0.9),
  );
  // A canvas without width or height gives null, as when no frame has arrived yet.
  if (!jpeg) throw new Error("The camera shows nothing yet.");
  return nameFile(URL.createObjectURL(jpeg), "picture.jpg");
}

/** The computer's camera, as large as its place. */
export default function CameraView(props: CameraViewProps) {
  const { ref, facing, active, filmHeight, sound = false, torch = false } = props;
  const [stream, setStream] = useState<MediaStream>();
  const [busy, setBusy] = useState(false);
  const video = useRef<HTMLVideoElement>(null);
  const filming = useRef<Filming>(undefined);

  // A browser's recorder ends when its camera changes, so a turn waits for the end of a take.
  const [side, setSide] = useState(facing);
  // Set while drawing, so that the effects below run with the new side. Once `busy` is false
  // again, this line makes up for a turn that was asked for during the take.
  if (!busy && side !== facing) setSide(facing);

  const tellStarted = useEffectEvent(() => props.onStarted?.());
  const tellStopped = useEffectEvent(() => props.onStopped?.());
  const tellError = useEffectEvent((error: Error) => props.onError?.(error));
  const tellCode = useEffectEvent((text: string) => props.onCode?.(text));

  useEffect(() => {
    if (!active) return;
    let wanted = true;
    let opened: MediaStream | undefined;
    const close = () => {
      for (const track of opened?.getTracks() ?? []) track.stop();
    };
    const open = async () => {
      opened = await navigator.mediaDevices.getUserMedia({
        video: wantedPicture(side, filmHeight),
        audio: sound,
      });
      // The cleanup may have run while the person was still being asked. It found no stream to
      // stop then, so the tracks are stopped here; otherwise the camera would stay on.
      if (!wanted || !video.current) return close();
      video.current.srcObject = opened;
      await video.current.play();
      // No closing is needed at this point: the cleanup already had the stream and stopped it.
      if (!wanted) return;
      setStream(opened);
      tellStarted();
    };
    open().catch((error) => wanted && tellError(error));
    return () => {
      wanted = false;
      // The take is told to stop before the tracks it records are ended.
      filming.current?.stop();
      close();
      setStream(undefined);
      if (opened) tellStopped();
    };
  }, [active, side, filmHeight, sound]);

  useEffect(() => {
    if (stream) setTorch(stream, torch).catch(tellError);
  }, [stream, torch]);

  // The callback may be a new function at each drawing; as a yes or no it does not start the
  // effect anew.
  const readsCodes = Boolean(props.onCode);
  useEffect(() => {
    if (!stream || !readsCodes) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let wanted = true;
    const look = async () => {
      // Loaded only when codes are wanted, so other screens do without the reader.
      const { readCodes } = await import("./codeReader");
      const texts = video.current ? await readCodes(video.current) : [];
      if (!wanted) return;
      texts.forEach(tellCode);
      // Set after a look has ended, so that looks never overlap: one of 50 ms is followed by the
      // next some 250 ms after its start.
      timer = setTimeout(watch, 200);
    };
    const watch = () => void look().catch((error) => wanted && tellError(error));
    watch();
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [stream, readsCodes]);

  useImperativeHandle(ref, () => ({
    film: async () => {
      // Without `filmHeight` there is no filming, even while the picture shows.
      if (!stream || !filmHeight || filming.current) return { end: "failed" };
      try {
        filming.current = filmStream(stream);
        setBusy(true);
        return await filming.current.take;
      } catch {
        return { end: "failed" };
      } finally {
        // Done before the caller has the result, also after a failure, so the next take can start
        // and a waiting turn can go ahead.
        filming.current = undefined;
        setBusy(false);
      }
    },
    stopFilming: () => filming.current?.stop(),
    cancelFilming: () => filming.current?.cancel(),
    takePicture: async () => {
      if (!stream || !video.current) throw new Error("The camera shows nothing yet.");
      return pictureOf(video.current);
    },
  }));

  // People know themselves from the mirror.
  const transform = side === "front" ? "scaleX(-1)" : undefined;
  // Muted, because the stream may carry the microphone, which the person would otherwise hear
  // played back.
  return <video ref={video} muted playsInline style={{ ...fill, transform }} />;
}

const fill = {
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  objectFit: "cover",
} as const;
