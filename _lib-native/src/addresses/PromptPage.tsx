/*
 * Shows a notice with one button, such as the server's reason for refusing a change. The caller
 * holds the state, and both the button and a dismissal call `modalAction`.
 */
import { StyleSheet } from "react-native";
import { Dialog, Text } from "react-native-paper";

import { Button } from "../components/Button";
import { message as textOf } from "../i18n/texts";
import { ScreenDialog } from "../dialogs/ScreenDialog";

export interface PromptModal {
  visible: boolean;
  title?: string;
  message?: string;
}

interface PromptPageProps {
  promptModal: PromptModal;
  /** Closes the notice. */
  modalAction: () => void;
}

/** Something that the member has to know, and nothing to decide. */
export function PromptPage({ promptModal, modalAction }: PromptPageProps) {
  const { visible, title, message } = promptModal;
  // Closing replaces the whole state and drops title and message with it, so a dialog that stayed
  // mounted would be left without its text.
  if (!visible) return null;

  return (
    <ScreenDialog visible onDismiss={modalAction}>
      {!!title && <Dialog.Title>{title}</Dialog.Title>}
      <Dialog.Content>
        <Text variant="bodyMedium">{message}</Text>
      </Dialog.Content>
      <Dialog.Actions>
        <Button mode="contained" contentStyle={styles.button} onPress={modalAction}>
          {textOf("6Ql6i3")}
        </Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({ button: { paddingHorizontal: 12 } });
