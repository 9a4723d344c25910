/*
 * Records through the browser's MediaRecorder and gives the result an address by nameFile, which
 * also registers it for filePart. The microphone stays open until `stop`, or a failure to start,
 * ends its tracks.
 */
import { nameFile } from "./localFiles";
import type { Recording } from "./microphone";

/** The first that the browser writes; phones play both. */
const formats = [
  { type: "audio/mp4", name: "voice.m4a" },
  { type: "audio/webm", name: "voice.webm" },
];

export async function startRecording(): Promise<Recording> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  const close = () => stream.getTracks().forEach((track) => track.stop());
  try {
    const format = formats.find(({ type }) => MediaRecorder.isTypeSupported(type));
    const recorder = new MediaRecorder(stream, { mimeType: format?.type });
    // `start` gets no interval, so the data come in one piece at the end; the promise keeps them
    // even if that comes before `stop` is called.
    const content = new Promise<Blob>((resolve) => {
      recorder.ondataavailable = ({ data }) => resolve(data);
    });
    recorder.start();
    const begin = performance.now();
    return {
      length: () => performance.now() - begin,
      async stop() {
        // It has stopped by itself when the microphone was pulled out.
        if (recorder.state !== "inactive") recorder.stop();
        const data = await content;
        close();
        return data.size ? nameFile(URL.createObjectURL(data), format?.name ?? "") : undefined;
      },
    };
  } catch (error) {
    close();
    throw error;
  }
}
