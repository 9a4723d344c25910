import { permissionAnswer, type PermissionAnswer } from "./permission";

/** What a film or a voice is recorded with. */
export type Recorder = "camera" | "microphone";

// The picker and the sound package ask as the others do, and tell whether they may ask again; the
// camera's own package does not.
const loadCamera = () => import("expo-image-picker");
const loadMicrophone = () => import("expo-audio");

export async function readRecordingPermission(of: Recorder): Promise<PermissionAnswer> {
  return permissionAnswer(
    await (of === "camera"
      ? (await loadCamera()).getCameraPermissionsAsync()
      : (await loadMicrophone()).getRecordingPermissionsAsync()),
  );
}

export async function requestRecordingPermission(of: Recorder): Promise<PermissionAnswer> {
  return permissionAnswer(
    await (of === "camera"
      ? (await loadCamera()).requestCameraPermissionsAsync()
      : (await loadMicrophone()).requestRecordingPermissionsAsync()),
  );
}
