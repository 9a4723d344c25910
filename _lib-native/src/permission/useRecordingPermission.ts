import { useEffect, useRef, useState } from "react";
import { AppState } from "react-native";

import { message } from "../i18n/texts";
import {
  readRecordingPermission,
  requestRecordingPermission,
  type Recorder,
} from "../platform/recordingPermission";
import { addToast } from "../toast/toast";

/**
 * Whether the app may record, which nobody knows until the first answer; asks while it may not, one
 * request at a time.
 */
function useRecordingPermission(recorder: Recorder, refusal: () => string): boolean | undefined {
  const [granted, setGranted] = useState<boolean>();
  const asking = useRef(false);
  const firstRefusal = useRef(false);

  // After every drawing. An answer that changes nothing causes none, so a refusal rests until the
  // screen has a reason of its own to be drawn anew.
  useEffect(() => {
    const ask = async () => {
      if (granted || asking.current) return;
      if (firstRefusal.current) {
        // It draws the screen anew by itself, which is no reason to ask again.
        firstRefusal.current = false;
        return;
      }
      asking.current = true;
      try {
        // Where the phone cannot even ask, the notice has a way on; a loading sign has none.
        const answer = await requestRecordingPermission(recorder).catch(() => "undecided" as const);
        if (answer.startsWith("refused")) addToast(refusal());
        firstRefusal.current = granted === undefined && answer !== "granted";
        setGranted(answer === "granted");
      } finally {
        asking.current = false;
      }
    };
    void ask();
  });

  // The permission may have been given in the settings meanwhile.
  useEffect(() => {
    const subscription = AppState.addEventListener("change", async (state) => {
      if (state !== "active" || asking.current) return;
      setGranted((await readRecordingPermission(recorder)) === "granted");
    });
    return () => subscription.remove();
  }, [recorder]);

  return granted;
}

export const useRequireCameraPermission = () =>
  useRecordingPermission("camera", () => message("GrHWaV"));

export const useRequireMicrophonePermission = () =>
  useRecordingPermission("microphone", () => message("M0293q"));
