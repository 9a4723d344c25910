/*
 * Shows the front camera in a round window and lets the member record a clip and send it again.
 * VideoRecordPage waits for the camera check and mounts Recorder only when a camera can be used.
 * Recorder draws what useFaceVideo reports and hands camera events and presses back to it. The
 * hook's state, busy and retryMode together decide the label, the handler and the disabled flag of
 * the buttons, so these have to be changed together.
 */
import { useIsFocused } from "@react-navigation/native";
import {
  addToast,
  Button,
  LiveCamera,
  LoadingPage,
  message,
  RequireLocation,
  useCameraCheck,
  type CameraHandle,
} from "lib-native";
import { useEffect, useRef, useState } from "react";
import { AppState, Image, StyleSheet, useWindowDimensions, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { creditPictures } from "../../../../assets/credit";
import { ProgressRing } from "./ProgressRing";
import { StepHeader } from "./StepHeader";
import { useFaceVideo, type VideoRecordState } from "./useFaceVideo";

function useAppInFront(): boolean {
  // At the start anything but "background" counts as in front; after that only "active" does, so a
  // passing "inactive" also switches the camera off.
  const [inFront, setInFront] = useState(AppState.currentState !== "background");
  useEffect(() => {
    const subscription = AppState.addEventListener("change", (state) =>
      setInFront(state === "active"),
    );
    return () => subscription.remove();
  }, []);
  return inFront;
}

interface VideoRecordPageProps {
  setStepView: (step: number) => void;
}

export function VideoRecordPage({ setStepView }: VideoRecordPageProps) {
  const focused = useIsFocused();
  const inFront = useAppInFront();
  // Both are needed: another screen of the app takes the focus without a change of AppState, and
  // another app changes AppState without taking the focus.
  const active = focused && inFront;
  const check = useCameraCheck("front", active);

  // The camera and the recording hook live in Recorder, so nothing can be filmed before the check
  // has passed. A check that became empty again would unmount them.
  if (!check) return <LoadingPage />;
  if (check === "no-formats") return <Text style={styles.text}>{message("H88hvX")}</Text>;
  if (check === "no-camera") {
    return (
      <View style={styles.notice}>
        <Text variant="titleMedium" style={styles.text}>
          {message("LarAhp")}
        </Text>
        <Text style={styles.text}>{message("gM5/rH")}</Text>
        <RequireLocation>
          <Text style={styles.text}>{message("SIvZEb")}</Text>
        </RequireLocation>
      </View>
    );
  }
  return <Recorder active={active} setStepView={setStepView} />;
}

/**
 * In these states the outline hides the camera picture, and outside retryMode only these let the
 * member go back.
 */
const isBefore = (state: VideoRecordState) => state === "prepare" || state === "ready";

/**
 * Used outside retryMode only. A failed take shares the label of the states before it, because the
 * same button begins a new one.
 */
function mainLabel(state: VideoRecordState, busy: boolean): string {
  if (isBefore(state) || state === "error") return message("GGYg+t");
  if (state === "start") return message("M5AWqM");
  return busy ? message("s6DgBI") : message("85tprF");
}

/**
 * Busy is asked first, so the text for it wins whatever the state says. The same text is also the
 * spoken label of the ring.
 */
function statusText(state: VideoRecordState, busy: boolean): string {
  if (busy) return message("0VR2FS");
  return state === "record" ? message("Fqi0mG") : message("QeoGxZ");
}

function Recorder({ active, setStepView }: VideoRecordPageProps & { active: boolean }) {
  const { colors } = useTheme<MD3Theme>();
  // Null until LiveCamera is mounted. The hook gets the ref itself and not its content, so it can
  // reach the camera later.
  const camera = useRef<CameraHandle>(null);
  const video = useFaceVideo(camera, active);
  const { state, busy, retryMode } = video;
  // A window 390 wide gives 156, and with the ratio of 3 to 4 a camera picture 208 high.
  const width = Math.round(useWindowDimensions().width * 0.4);
  // In "prepare" the main button stays shut, and "error" opens it for another take. Busy blocks it
  // in any case.
  const maySubmit = retryMode || state === "ready" || state === "error";

  // LiveCamera stays mounted in every state and is merely covered before a take, so it can report
  // its start while the outline is still showing.
  return (
    <>
      <StepHeader
        percent={100}
        duration={100}
        purpose={[message("/dlYe9"), message("gOqyuA")]}
        note={message("ofEif0")}
      />
      <View style={[styles.window, { width, height: (width * 4) / 3 }]}>
        <LiveCamera
          ref={camera}
          facing="front"
          active={active}
          filmHeight={480}
          sound
          onStarted={video.onStarted}
          onFaces={video.onFaces}
          onError={() => addToast(message("SLWywY"))}
        />
        {isBefore(state) ? (
          <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]}>
            <Image source={creditPictures.face_outline} style={{ width, height: width }} />
          </View>
        ) : (
          <>
            <Porthole width={width} color={colors.background} />
            <View style={styles.ring}>
              <ProgressRing
                value={video.progress}
                radius={width / 2}
                duration={1000}
                colors={["#36fefb", "#2465fd"]}
                ground={colors.surfaceVariant}
                label={statusText(state, busy)}
              />
            </View>
          </>
        )}
      </View>
      <View style={styles.texts}>
        <Text variant="titleMedium" accessibilityLiveRegion="polite" style={styles.text}>
          {statusText(state, busy)}
        </Text>
        <Text variant="bodyMedium" style={[styles.text, { color: colors.onSurfaceVariant }]}>
          {message("13PWA5")}
        </Text>
      </View>
      <View style={styles.buttons}>
        <Button
          mode="outlined"
          disabled={retryMode ? busy : !isBefore(state)}
          style={styles.button}
          onPress={() => setStepView(3)}
        >
          {message("pu0x8w")}
        </Button>
        <Button
          mode="contained"
          loading={busy}
          disabled={busy || !maySubmit}
          style={styles.button}
          onPress={retryMode ? video.submitAgain : video.start}
        >
          {retryMode ? message("+oG5xv") : mainLabel(state, busy)}
        </Button>
      </View>
    </>
  );
}

/** Covers the camera but for a circle. Phones do not cut the camera's picture itself. */
function Porthole({ width, color }: { width: number; color: string }) {
  // With a width of 156 the square is 468 and its border 156 thick, which leaves a hole 156
  // across. Moved by -156 both ways, the hole begins at the window's upper left corner, just where
  // the ring of radius 78 lies. The border covers the 52 below it.
  const side = width * 3;
  return (
    <View
      style={{
        position: "absolute",
        left: -width,
        top: -width,
        width: side,
        height: side,
        borderRadius: side / 2,
        borderWidth: width,
        borderColor: color,
      }}
    />
  );
}

/**
 * The window has to clip its overflow: Porthole reaches one width beyond it at the top and on both
 * sides.
 */
const styles = StyleSheet.create({
  notice: { gap: 12 },
  text: { textAlign: "center" },
  window: { alignSelf: "center", overflow: "hidden" },
  ring: { position: "absolute", top: 0, left: 0 },
  texts: { gap: 8 },
  // At the lower end of the screen, where no floating button lies over them.
  buttons: { flexDirection: "row", justifyContent: "center", gap: 16, marginTop: "auto" },
  button: { width: "40%" },
});
