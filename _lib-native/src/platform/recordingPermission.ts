import { permissionAnswer, type PermissionAnswer } from "./permission";

/** The permissions of the camera view that records inside the app. */
export type Recorder = "camera" | "microphone";

const load = async () => (await import("expo-camera")).Camera;

export async function readRecordingPermission(of: Recorder): Promise<PermissionAnswer> {
  const camera = await load();
  return permissionAnswer(
    await (of === "camera"
      ? camera.getCameraPermissionsAsync()
      : camera.getMicrophonePermissionsAsync()),
  );
}

export async function requestRecordingPermission(of: Recorder): Promise<PermissionAnswer> {
  const camera = await load();
  return permissionAnswer(
    await (of === "camera"
      ? camera.requestCameraPermissionsAsync()
      : camera.requestMicrophonePermissionsAsync()),
  );
}
