import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { LiveCamera } from "../../camera/LiveCamera";
import { useCameraCheck } from "../../camera/useCameraCheck";
import { message } from "../../i18n/texts";
import type { CameraHandle, Take } from "../../platform/camera";
import { useStillOpen } from "../../press/useStillOpen";
import { addToast } from "../../toast/toast";
import { useAppActive } from "../../visit/useAppActive";
import {
  afterTake,
  cameraStatusInit,
  setRecordResultItem,
  setShortStatus,
  setVideoRecordStatus,
  thisTake,
  useVideoRecordStatus,
  VIDEO_ERROR,
  VIDEO_PREPARE,
  VIDEO_READY,
  VIDEO_RECORD,
  VIDEO_SUCCESS,
  type ShortSideBarConfig,
  type ShortStatus,
  type ShortsType,
} from "../capture";

interface CameraRecordProps {
  shortsType: ShortsType;
  shortConfig: ShortSideBarConfig;
  shortStatus: ShortStatus;
}

/** A film's cover is what the camera saw so many milliseconds after its start. */
const COVER_AFTER = 1000;

/** What the camera sees; it films while the status says so. */
export function CameraRecord({ shortsType, shortConfig, shortStatus }: CameraRecordProps) {
  const { facing, flashed } = shortConfig;
  const recordStatus = useVideoRecordStatus();
  const camera = useRef<CameraHandle>(null);
  const focused = useIsFocused();
  const isStillOpen = useStillOpen();
  // A camera that nobody looks through rests: a film is at hand, or another page is in front.
  const active = useAppActive() && focused && recordStatus !== VIDEO_SUCCESS;
  const check = useCameraCheck(facing, active);
  const [running, setRunning] = useState(false);
  const isFilm = shortsType === "VIDEO";

  // After a rest it has to start anew.
  useEffect(() => () => setRunning(false), [active]);
  useEffect(() => {
    if (active && running && recordStatus === VIDEO_PREPARE) void setVideoRecordStatus(VIDEO_READY);
    if (!running && recordStatus === VIDEO_READY) void setVideoRecordStatus(VIDEO_PREPARE);
  }, [active, running, recordStatus]);

  const record = useEffectEvent(async () => {
    const isOn = thisTake();
    void setVideoRecordStatus(VIDEO_RECORD);
    const cover = setTimeout(() => {
      camera.current?.takePicture().then(
        (uri) => void (isOn() && setRecordResultItem("tempCoverPath", uri)),
        // The film itself is shown in its place.
        () => undefined,
      );
    }, COVER_AFTER);
    const failed: Take = { end: "failed" };
    const take = (await camera.current?.film().catch(() => failed)) ?? failed;
    clearTimeout(cover);
    if (!isOn() || !isStillOpen()) return;
    if (take.end === "filmed") {
      // Also where the phone ended it, as when the app went to the background.
      void setRecordResultItem("tempPath", take.uri);
      void setVideoRecordStatus(VIDEO_SUCCESS);
      void setShortStatus(afterTake());
      return;
    }
    if (take.end !== "empty") {
      addToast(message(take.end === "cancelled" ? "9wldrq" : "YxIeeF"));
    }
    void setVideoRecordStatus(VIDEO_ERROR);
  });

  useEffect(() => {
    if (!isFilm) return;
    if (shortStatus === "taking" && recordStatus === VIDEO_READY) void record();
    if (shortStatus === afterTake() && recordStatus === VIDEO_RECORD) camera.current?.stopFilming();
    // The camera is still there, and so is the person: the next take may begin.
    if (recordStatus === VIDEO_ERROR) cameraStatusInit();
  }, [isFilm, shortStatus, recordStatus]);

  if (check && check !== "found") {
    return (
      <View style={styles.trouble}>
        <Text variant="titleMedium" style={styles.text}>
          {message(check === "no-camera" ? "LarAhp" : "H88hvX")}
        </Text>
      </View>
    );
  }
  return (
    <View style={styles.camera}>
      {check && (
        <LiveCamera
          ref={camera}
          facing={facing}
          active={active}
          filmHeight={720}
          sound={isFilm}
          torch={flashed === "on" && recordStatus === VIDEO_RECORD}
          onStarted={() => setRunning(true)}
          onError={() => addToast(message("SLWywY"))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  camera: { flex: 1 },
  trouble: { flex: 1, justifyContent: "center", paddingHorizontal: 48 },
  text: { textAlign: "center", color: "white" },
});
