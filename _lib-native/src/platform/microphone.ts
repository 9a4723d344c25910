import { Platform } from "react-native";

export interface Recording {
  /** Milliseconds so far. */
  length(): number;
  /** The address of the file; nothing when the phone could not finish it. */
  stop(): Promise<string | undefined>;
}

/** Asks for the microphone where that is still to do, and records until it is stopped. */
export async function startRecording(): Promise<Recording> {
  const { AudioModule, RecordingPresets, requestRecordingPermissionsAsync, setAudioModeAsync } =
    await import("expo-audio");
  const mode = (allowsRecording: boolean) =>
    setAudioModeAsync({
      allowsRecording,
      interruptionMode: "doNotMix",
      playsInSilentMode: true,
      shouldPlayInBackground: false,
      shouldRouteThroughEarpiece: false,
    });
  if (!(await requestRecordingPermissionsAsync()).granted) throw new Error("No microphone.");
  await mode(true);
  const { android, ios, web: _web, ...common } = RecordingPresets.HIGH_QUALITY!;
  const recorder = new AudioModule.AudioRecorder({
    ...common,
    ...(Platform.OS === "ios" ? ios : android),
  });
  const close = async () => {
    recorder.release();
    // While recording is allowed, some phones play through the earpiece.
    await mode(false).catch(() => undefined);
  };
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    await close();
    throw error;
  }
  return {
    length: () => recorder.getStatus().durationMillis,
    async stop() {
      try {
        // Android tells of a file that is broken, as after a tap too short for a single frame, only
        // by leaving out its address here.
        const end = (await recorder.stop()) as { url?: string } | undefined | void;
        return end && !end.url ? undefined : recorder.uri || undefined;
      } finally {
        await close();
      }
    },
  };
}
