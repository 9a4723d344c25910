import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Button, Dialog, Text } from "react-native-paper";

import { ScreenDialog } from "../dialogs/ScreenDialog";
import { message } from "../i18n/texts";
import { useOnePress } from "../press/onePress";

interface ConfirmDialogProps {
  visible: boolean;
  text: string;
  /** What the person may add before they agree. */
  children?: ReactNode;
  confirmText?: string;
  onClose: () => void;
  /** Closes the dialog itself, once it is done. */
  onConfirm: () => unknown;
}

/** Asks before something is done to a person or a group. */
export function ConfirmDialog(props: ConfirmDialogProps) {
  const { visible, text, children, confirmText, onClose, onConfirm } = props;
  const [confirm, isUnderWay] = useOnePress(async () => onConfirm());

  return (
    <ScreenDialog visible={visible} onDismiss={onClose}>
      <Dialog.Content style={styles.content}>
        <Text variant="bodyLarge">{text}</Text>
        {children}
      </Dialog.Content>
      <Dialog.Actions>
        <Button onPress={onClose}>{message("jxD+iQ")}</Button>
        <Button disabled={isUnderWay} onPress={() => void confirm()}>
          {confirmText ?? message("7HDCCc")}
        </Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({ content: { gap: 16 } });
