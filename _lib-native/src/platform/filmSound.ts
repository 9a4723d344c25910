import { setAudioModeAsync } from "expo-audio";
import { Platform } from "react-native";

/** Films sound although the ringer is silent, and turn other apps down for as long. */
export const setFilmSound = (): Promise<unknown> =>
  setAudioModeAsync({
    playsInSilentMode: true,
    interruptionMode: Platform.OS === "ios" ? "mixWithOthers" : "duckOthers",
    allowsRecording: false,
    shouldPlayInBackground: false,
    shouldRouteThroughEarpiece: false,
  }).catch(() => undefined);
