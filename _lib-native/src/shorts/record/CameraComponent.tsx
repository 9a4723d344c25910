/*
 * Chooses between a loading page, the permission prompts and the live camera, going by two
 * permission answers and the type of short. The microphone's permission is read for each type,
 * since hooks must run on every render, but it counts only for "VIDEO".
 */
import { LoadingPage } from "../../components/LoadingPage";
import { usePermission } from "../../permission/usePermission";
import { useShortSideBarConfig, useShortStatus, useShortsType } from "../capture";
import { CameraPermission } from "./CameraPermission";
import { CameraRecord } from "./CameraRecord";

/** The camera, once it may see and, for a film, hear. */
export function CameraComponent() {
  const type = useShortsType();
  const status = useShortStatus();
  const config = useShortSideBarConfig();
  const camera = usePermission("camera");
  const microphone = usePermission("microphone");
  const isFilm = type === "VIDEO";

  // An empty answer means that it is not known yet, so no prompt flashes up before it is there.
  if (!camera.answer || (isFilm && !microphone.answer)) return <LoadingPage />;
  if (camera.answer === "granted" && (!isFilm || microphone.answer === "granted")) {
    return <CameraRecord shortsType={type} shortConfig={config} shortStatus={status} />;
  }
  return (
    <CameraPermission
      cameraPermission={camera}
      requestCameraPermission={camera.ask}
      microphonePermission={microphone}
      requestMicrophonePermission={microphone.ask}
    />
  );
}
