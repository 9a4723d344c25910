import { useIsFocused } from "@react-navigation/native";
import { Dialog, Portal, type DialogProps } from "react-native-paper";

/**
 * A dialog of one screen. While another screen lies over that one, the dialog neither shows nor takes
 * the back button, and it is there again afterwards.
 */
export function ScreenDialog({ visible, ...dialog }: DialogProps) {
  const focused = useIsFocused();

  return (
    <Portal>
      <Dialog {...dialog} visible={visible && focused} />
    </Portal>
  );
}
