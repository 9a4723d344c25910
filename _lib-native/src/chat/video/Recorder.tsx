/*
 * Shows either the live camera with its controls or, once there is a film, its preview.
 * `useRecorder` owns the status, the film and the countdown, and drives the camera through the ref
 * that `LiveCamera` fills. A sent film goes to the parent along with a function that closes the
 * preview, so the parent decides when that happens. Discarding returns to the live picture, where
 * the shutter appears again only after the camera reports that it has started.
 */
import AntDesign from "@expo/vector-icons/AntDesign";
import Ionicons from "@expo/vector-icons/Ionicons";
import { useRef, useState, type ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { LiveCamera } from "../../camera/LiveCamera";
import { useCameraCheck } from "../../camera/useCameraCheck";
import { Button } from "../../components/Button";
import { Spinner } from "../../components/Spinner";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { DEFAULT_VIDEO_BLUR_HASH } from "../../media/blurHash";
import { VideoRender } from "../../media/VideoRender";
import { useBackButton } from "../../navigation/useBackButton";
import type { CameraFacing, CameraHandle } from "../../platform/camera";
import { useFirstPress } from "../../press/useFirstPress";
import { addToast } from "../../toast/toast";
import { useAppActive } from "../../visit/useAppActive";
import { ProgressRing } from "./ProgressRing";
import { LONGEST_FILM, useRecorder } from "./useRecorder";

interface RecorderProps {
  /**
   * Only moves the preview's back button: 8% from the top instead of 5%.
   */
  isFullScreen: boolean;
  /** Draws the elapsed time around the shutter. */
  showsProgress?: boolean;
  /** A film is on its way: nothing else can be sent. */
  isSending?: boolean;
  /** The person wants to leave. */
  onBackPress: () => void;
  /** The film on show is thrown away. */
  onDiscard?: () => void;
  /** Takes the film; `done` closes its preview. */
  onSend: (uri: string, done: () => void) => void;
}

/** The live camera with its shutter, and a look at the film before it goes out. */
export function Recorder(props: RecorderProps) {
  const { isFullScreen, showsProgress, isSending, onBackPress, onDiscard, onSend } = props;
  const [facing, setFacing] = useState<CameraFacing>("back");
  // Null while no camera is mounted; `useRecorder` reaches through it with `?.` and so copes with
  // that.
  const camera = useRef<CameraHandle>(null);
  const recorder = useRecorder(camera);
  // `remaining` runs from 60 down to 0 and is undefined when nothing is counted. Since 0 is a real
  // value, the drawing below compares with undefined. With 45 seconds left the ring gets 1 - 45 /
  // 60 = 0.25.
  const { status, film, remaining } = recorder;
  // The camera rests while a film is on show.
  const active = useAppActive() && !film;
  // Has no value until the check is done; until then neither the camera nor a notice is drawn.
  const check = useCameraCheck(facing, active);
  const isFilming = status === "record";
  const isFirstPress = useFirstPress();

  // The parent hears of it first and can end what it does with the film, such as an upload.
  const discard = () => {
    onDiscard?.();
    recorder.discard();
  };
  // Resets the recorder as well, because the parent may keep it mounted after `onBackPress`. A
  // running film is cancelled, not stopped, so that it does not end in a preview.
  const leave = () => {
    onBackPress();
    if (isFilming) recorder.cancel();
    discard();
  };
  // Set up before the preview branch, so it also holds while a film is on show. There it leaves
  // the recorder altogether, while the arrow on the preview only discards the film.
  useBackButton(leave);

  if (film) {
    return (
      <View style={styles.dark}>
        <View style={styles.film}>
          <VideoRender url={film} blurHash={DEFAULT_VIDEO_BLUR_HASH} videoIsPlaying />
        </View>
        <RoundButton
          label={ownText("back")}
          style={{ top: isFullScreen ? "8%" : "5%", left: 16 }}
          onPress={discard}
        >
          <AntDesign name="left" size={26} color="#fff" />
        </RoundButton>
        <View style={styles.send}>
          {isSending ? (
            <Spinner size="large" />
          ) : (
            <Button
              mode="contained"
              contentStyle={styles.sendButton}
              onPress={() => {
                // Passes `recorder.discard` and not the local `discard`: closing the preview after
                // a successful send must not call `onDiscard`, which stands for a film thrown
                // away.
                if (isFirstPress()) onSend(film, recorder.discard);
              }}
            >
              {message("yFzc9v")}
            </Button>
          )}
        </View>
      </View>
    );
  }

  // No shutter while the camera prepares, nor after an empty take, which sets the status to
  // "error". The close button stays in those cases.
  const hasShutter = status === "ready" || isFilming;
  return (
    <View style={styles.dark}>
      {check === "found" && (
        <LiveCamera
          ref={camera}
          facing={facing}
          active={active}
          filmHeight={720}
          sound
          onStarted={recorder.onStarted}
          onError={() => addToast(message("SLWywY"))}
        />
      )}
      {check && check !== "found" ? (
        <Text variant="titleMedium" style={[styles.white, styles.trouble]}>
          {message(check === "no-camera" ? "LarAhp" : "H88hvX")}
        </Text>
      ) : (
        <RoundButton
          label={ownText("turnCamera")}
          style={{ top: "8%", right: 16 }}
          onPress={() => setFacing(facing === "back" ? "front" : "back")}
        >
          <Ionicons name="camera-reverse-outline" size={30} color="#fff" />
        </RoundButton>
      )}

      <View style={styles.foot}>
        {isFilming && remaining !== undefined && (
          <Text variant="titleMedium" style={styles.white}>
            {remaining}s
          </Text>
        )}
        {hasShutter && (
          <Text variant="bodyLarge" style={styles.white}>
            {message(isFilming ? "oBsMMt" : "gVpjv2")}
          </Text>
        )}
        <View style={styles.controls}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={ownText("close")}
            hitSlop={8}
            style={styles.close}
            onPress={leave}
          >
            <AntDesign name="down" size={18} color="#000" />
          </Pressable>
          {hasShutter && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={message(isFilming ? "oBsMMt" : "gVpjv2")}
              style={styles.shutter}
              onPress={() => {
                // Stopping skips `isFirstPress`, so a stop soon after the start is not swallowed;
                // starting has to pass it.
                if (isFilming || isFirstPress()) recorder.pressShutter();
              }}
            >
              {showsProgress && isFilming && remaining !== undefined && (
                <ProgressRing radius={40} stroke={10} part={1 - remaining / LONGEST_FILM} />
              )}
              <View style={isFilming ? styles.stop : styles.start} />
            </Pressable>
          )}
        </View>
      </View>
    </View>
  );
}

interface RoundButtonProps {
  label: string;
  /**
   * Has to bring the place on the screen, since the base style is absolute without coordinates.
   */
  style: object;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The children are bare icons, so `label` is the name that screen readers get.
 */
const RoundButton = ({ label, style, onPress, children }: RoundButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    style={[styles.round, style]}
    onPress={onPress}
  >
    {children}
  </Pressable>
);

/**
 * The sizes hang together: the shutter is 80 wide, which a ring of radius 40 fills exactly, and
 * `controls` is as high. `close` is absolute so that the shutter stays in the middle.
 */
const styles = StyleSheet.create({
  dark: { flex: 1, backgroundColor: "#000" },
  white: { color: "#fff", textAlign: "center" },
  trouble: { marginTop: "60%", paddingHorizontal: 32 },
  film: { flex: 1, alignItems: "center", justifyContent: "center" },
  round: {
    position: "absolute",
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 22,
    backgroundColor: "#0006",
  },
  send: { position: "absolute", right: 24, bottom: 40 },
  sendButton: { paddingHorizontal: 12 },
  foot: { position: "absolute", left: 0, right: 0, bottom: 40, gap: 8 },
  controls: { height: 80, alignItems: "center", justifyContent: "center" },
  close: {
    position: "absolute",
    left: 48,
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 16,
    backgroundColor: "#fff",
  },
  shutter: {
    width: 80,
    height: 80,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 40,
    backgroundColor: "#fff6",
  },
  start: { width: 60, height: 60, borderRadius: 30, backgroundColor: "#fff" },
  stop: { width: 25, height: 25, borderRadius: 4, backgroundColor: "#fff" },
});
