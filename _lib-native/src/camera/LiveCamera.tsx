import { Suspense } from "react";

import { loadable } from "../guards/loadable";
import type { CameraViewProps } from "../platform/camera";

const CameraView = loadable(() => import("../platform/CameraView"));

/** What the camera sees, over the whole of the view around it; films and reads codes. */
export function LiveCamera(props: CameraViewProps) {
  return (
    <Suspense fallback={null}>
      <CameraView {...props} />
    </Suspense>
  );
}
