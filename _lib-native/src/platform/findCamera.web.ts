import type { CameraCheck, CameraFacing } from "./camera";

/** Computers have one camera, which counts for both sides. */
export async function findCamera(_facing: CameraFacing): Promise<CameraCheck> {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some(({ kind }) => kind === "videoinput") ? "found" : "no-camera";
}
