/*
 * Asks a yes-or-no question about a payment in a dialog whose open state belongs to the caller.
 * Cancelling and dismissing call onClose alone, while the confirming button calls onClose and then
 * onConfirm.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Button, Dialog, Text } from "react-native-paper";

import { ScreenDialog } from "../../dialogs/ScreenDialog";
import { message } from "../../i18n/texts";

interface PayDialogProps {
  visible: boolean;
  onClose: () => void;
  onConfirm: () => void;
  children: ReactNode;
}

/** Asks before anything is paid; it closes before the payment goes out. */
export function PayDialog({ visible, onClose, onConfirm, children }: PayDialogProps) {
  // The order matters: if onConfirm ran first and threw, onClose would not be reached and the
  // dialog would stay open.
  const confirm = () => {
    onClose();
    onConfirm();
  };

  return (
    <ScreenDialog visible={visible} onDismiss={onClose}>
      <Dialog.Title>{message("5tNImB")}</Dialog.Title>
      <Dialog.Content>
        <Text variant="bodyLarge">{children}</Text>
      </Dialog.Content>
      <Dialog.Actions>
        <Button contentStyle={styles.button} onPress={onClose}>
          {message("jxD+iQ")}
        </Button>
        <Button contentStyle={styles.button} onPress={confirm}>
          {message("7HDCCc")}
        </Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({ button: { height: 44 } });
