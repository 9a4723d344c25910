/*
 * Draws a title, a message and up to two answers from one `ConfirmModal` object. The buttons
 * merely call its functions, so these, or whoever owns `visible`, have to take the question away.
 */
import { StyleSheet } from "react-native";
import { Button, Dialog, Text } from "react-native-paper";

import { ScreenDialog } from "./ScreenDialog";

export interface ConfirmModal {
  title?: string;
  message?: string;
  cancelText?: string;
  confirmText?: string;
  /** A button shows only where there is something for it to do. */
  cancel?: () => unknown;
  /**
   * With neither this nor `cancel` there is no button at all, and only `visible` can end the
   * question.
   */
  confirm?: () => unknown;
}

interface ConfirmPortalProps {
  visible: boolean;
  confirmModal: ConfirmModal;
}

/** A question that only its own buttons close. */
export function ConfirmPortal({ visible, confirmModal }: ConfirmPortalProps) {
  const { title, message, cancelText, confirmText, cancel, confirm } = confirmModal;
  // The whole dialog is unmounted here, so it vanishes at once instead of fading out as
  // `ScreenModal` otherwise does.
  if (!visible) return null;

  return (
    <ScreenDialog visible dismissable={false}>
      {!!title && <Dialog.Title>{title}</Dialog.Title>}
      <Dialog.Content>
        <Text variant="bodyMedium">{message}</Text>
      </Dialog.Content>
      <Dialog.Actions>
        {cancel && (
          <Button contentStyle={styles.button} onPress={cancel}>
            {cancelText}
          </Button>
        )}
        {confirm && (
          <Button contentStyle={styles.button} onPress={confirm}>
            {confirmText}
          </Button>
        )}
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({ button: { height: 44 } });
