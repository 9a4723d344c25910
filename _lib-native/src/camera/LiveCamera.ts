import { loadable } from "../guards/loadable";

/** What the camera sees, over the whole of the view around it; films and reads codes. */
export const LiveCamera = loadable(
  () => import("../platform/CameraView"),
  () => null,
);
