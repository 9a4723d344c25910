/*
 * Looks up the phone's camera for one side and tells whether it is there and can film.
 */
import type { CameraDevice } from "react-native-vision-camera";

import type { CameraCheck, CameraFacing } from "./camera";

export async function cameraFacing(facing: CameraFacing): Promise<CameraDevice | undefined> {
  // Loaded at the first call, so that importing this module does not load the camera library.
  const { getCameraDevice, VisionCamera } = await import("react-native-vision-camera");
  return getCameraDevice(await VisionCamera.createDeviceFactory(), facing);
}

export async function findCamera(facing: CameraFacing): Promise<CameraCheck> {
  const camera = await cameraFacing(facing);
  if (!camera) return "no-camera";
  return camera.getSupportedResolutions("video").length ? "found" : "no-formats";
}
