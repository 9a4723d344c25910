import { deleteFile } from "../platform/localFiles";
import { startRecording, type Recording } from "../platform/microphone";
import { takeSoundTurn } from "./soundTurn";

export interface VoiceRecording {
  /** False when the microphone was refused or is busy, or the end came before the start. */
  started: Promise<boolean>;
  /** Tells the file's address, once; nothing when there is none, or when it was over already. */
  stop: () => Promise<string | undefined>;
  /** Ends it and drops the file. */
  cancel: () => void;
}

/** Milliseconds between two reports of the length. */
const interval = 200;

const drop = async (recording: Recording) => {
  const uri = await recording.stop();
  if (uri) await deleteFile(uri);
};

/**
 * Records from the microphone, and asks for it first where that is still to do. Whatever sounds in
 * the app ends; a sound that begins later cancels the recording.
 */
export function recordVoice(onLength: (milliseconds: number) => void): VoiceRecording {
  let recording: Recording | undefined;
  let over = false;
  let timer: ReturnType<typeof setInterval> | undefined;

  /** The recording to be ended, for whoever comes first. */
  const end = () => {
    const ended = over ? undefined : recording;
    over = true;
    clearInterval(timer);
    turnOver();
    return ended;
  };
  const cancel = () => {
    const ended = end();
    if (ended) drop(ended).catch(() => undefined);
  };
  const turnOver = takeSoundTurn(cancel);

  const start = async () => {
    try {
      const begun = await startRecording();
      if (over) {
        // Nobody waits for it any more: what it hears now is not meant for anyone.
        await drop(begun);
        return false;
      }
      recording = begun;
      timer = setInterval(() => onLength(begun.length()), interval);
      return true;
    } catch {
      end();
      return false;
    }
  };

  return {
    started: start(),
    stop: async () =>
      end()
        ?.stop()
        .catch(() => undefined),
    cancel,
  };
}
