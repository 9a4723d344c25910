import { useEffect, useState } from "react";

import type { CameraCheck, CameraFacing } from "../platform/camera";
import { findCamera } from "../platform/findCamera";

/**
 * Whether there is a camera to film with: nothing until the phone has told. It is asked again when
 * the screen comes back, and the last answer stands meanwhile.
 */
export function useCameraCheck(facing: CameraFacing, active: boolean): CameraCheck | undefined {
  const [check, setCheck] = useState<CameraCheck>();
  useEffect(() => {
    if (!active) return;
    let wanted = true;
    findCamera(facing).then(
      (found) => wanted && setCheck(found),
      () => wanted && setCheck("no-camera"),
    );
    return () => {
      wanted = false;
    };
  }, [facing, active]);
  return check;
}
