import type { Recording } from "../_lib-native/src/platform/microphone";
import type { Sound, SoundReport, SoundSource } from "../_lib-native/src/platform/sound";

interface OpenSound {
  source: SoundSource;
  loop: boolean;
  state: "ready" | "playing" | "closed";
  /** What the phone would tell about it. */
  report: (report: Partial<SoundReport>) => void;
}

/** The phone's loudspeaker and microphone, as a test wants them. */
export const phoneSound = {
  /** Every sound that was opened, the newest last. */
  sounds: [] as OpenSound[],
  /** Until this has settled no sound opens and no recording starts; a rejection makes them fail. */
  ready: Promise.resolve() as Promise<unknown>,
  /** Milliseconds that the running recording has lasted. */
  recorded: 0,
  /** Whether the microphone listens. */
  listening: false,
  /** What the next recording leaves behind. */
  file: "file:///cache/voice.m4a" as string | undefined,
};

export const sound = {
  async openSound(
    source: SoundSource,
    loop: boolean,
    report: (report: SoundReport) => void,
  ): Promise<Sound> {
    await phoneSound.ready;
    const opened: OpenSound = {
      source,
      loop,
      state: "ready",
      report: (told) => report({ playing: true, position: 0, duration: 0, ...told }),
    };
    phoneSound.sounds.push(opened);
    return {
      play: () => void (opened.state = "playing"),
      close: () => void (opened.state = "closed"),
    };
  },
};

export const microphone = {
  async startRecording(): Promise<Recording> {
    await phoneSound.ready;
    phoneSound.listening = true;
    return {
      length: () => phoneSound.recorded,
      async stop() {
        phoneSound.listening = false;
        return phoneSound.file;
      },
    };
  },
};
