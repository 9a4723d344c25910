import { useEffect, useRef } from "react";

import { ShareSheet, type ShareSheetProps } from "./ShareSheet";
import { ShareSheetFrame } from "./ShareSheetFrame";

interface NativeShareProps extends ShareSheetProps {
  /** The sheet is open while this holds. */
  visible: boolean;
}

/** The app's one share sheet, at the bottom of the screen that hosts it. */
export function NativeShare({ visible, onClose, ...content }: NativeShareProps) {
  const reported = useRef(false);
  useEffect(() => {
    reported.current = !visible;
  }, [visible]);

  // Hosts flip their flag in `onClose`: a second report of one close would open the sheet again.
  const close = () => {
    if (!reported.current) onClose();
    reported.current = true;
  };

  return (
    <ShareSheetFrame visible={visible} onClose={close}>
      <ShareSheet {...content} onClose={close} />
    </ShareSheetFrame>
  );
}
