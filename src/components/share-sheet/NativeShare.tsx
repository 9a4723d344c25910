import { ShareSheet, type ShareSheetProps } from "./ShareSheet";
import { SlidingSheet } from "./SlidingSheet";

interface NativeShareProps extends ShareSheetProps {
  /** The sheet is open while this holds. */
  visible: boolean;
}

/** The app's one share sheet, at the bottom of the screen that hosts it. */
export const NativeShare = ({ visible, onClose, ...content }: NativeShareProps) => (
  <SlidingSheet visible={visible} onClose={onClose}>
    {(close) => <ShareSheet {...content} onClose={close} />}
  </SlidingSheet>
);
