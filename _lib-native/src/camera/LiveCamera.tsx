import { lazy, Suspense } from "react";

import type { CameraViewProps } from "../platform/camera";

const CameraView = lazy(() => import("../platform/CameraView"));

/** What the camera sees, over the whole of the view around it; films and reads codes. */
export function LiveCamera(props: CameraViewProps) {
  return (
    <Suspense fallback={null}>
      <CameraView {...props} />
    </Suspense>
  );
}
