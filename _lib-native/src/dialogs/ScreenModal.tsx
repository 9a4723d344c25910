import { useIsFocused } from "@react-navigation/native";
import { Modal, Portal, type ModalProps } from "react-native-paper";

/**
 * Lies over the whole window, but for its own screen alone: while another one is in front, it neither
 * shows nor takes the back button, and it is there again afterwards.
 */
export function ScreenModal({ visible, ...modal }: ModalProps) {
  const focused = useIsFocused();

  return (
    <Portal>
      <Modal {...modal} visible={visible && focused} />
    </Portal>
  );
}
