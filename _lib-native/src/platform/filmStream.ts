/*
 * Records a media stream into memory and settles one promise with how the take ended. Chunks
 * gather in `parts`, and the recorder's stop event then either joins them into a named file or
 * reports what `broken` holds.
 */
import type { Filming, Take } from "./camera";
import { nameFile } from "./localFiles";

/** The first that phones play too; a browser that writes no mp4 takes its own format. */
const formats = ["video/mp4;codecs=avc1.42E01F,mp4a.40.2", "video/mp4"];

async function keep(parts: Blob[], format: string): Promise<Take> {
  // "video/mp4;codecs=avc1" becomes the type "video/mp4", and from that the name "film.mp4".
  const type = format.replace(/;.*$/, "") || "video/mp4";
  const film = new Blob(parts, { type });
  if (!film.size) return { end: "empty" };
  const name = `film.${type.replace(/^.*\//, "")}`;
  return { end: "filmed", uri: await nameFile(URL.createObjectURL(film), name) };
}

/** Films what a browser's camera sees. */
export function filmStream(stream: MediaStream): Filming {
  const recorder = new MediaRecorder(stream, {
    mimeType: formats.find((format) => MediaRecorder.isTypeSupported(format)),
    videoBitsPerSecond: 2_500_000,
  });
  const parts: Blob[] = [];
  let broken: Take | undefined;

  const take = new Promise<Take>((resolve, reject) => {
    recorder.ondataavailable = ({ data }) => parts.push(data);
    // An error after a cancel leaves "cancelled" in place.
    recorder.onerror = () => (broken ??= { end: "failed" });
    recorder.onstop = () =>
      broken ? resolve(broken) : keep(parts, recorder.mimeType).then(resolve, reject);
  });
  recorder.start();

  const stop = () => {
    if (recorder.state !== "inactive") recorder.stop();
  };
  return {
    take,
    stop,
    cancel: () => {
      // Set before stopping, since the stop event reads it to choose the outcome.
      broken = { end: "cancelled" };
      stop();
    },
  };
}
