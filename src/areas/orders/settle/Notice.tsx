import { ScreenDialog, strings } from "lib-native";
import { StyleSheet } from "react-native";
import { Button, Dialog, Text } from "react-native-paper";

interface NoticeProps {
  visible: boolean;
  title: string;
  content: string;
  cancelText?: string;
  /** Without it there is nothing to decide. */
  onConfirm?: () => void;
  onClose: () => void;
}

/** What stands in the way of an order, and what can be done about it. */
export function Notice({ visible, title, content, onClose, ...props }: NoticeProps) {
  const { cancelText = strings("public_action_cancel"), onConfirm } = props;

  const confirm = () => {
    onClose();
    onConfirm?.();
  };

  return (
    <ScreenDialog visible={visible} onDismiss={onClose}>
      <Dialog.Title>{title}</Dialog.Title>
      <Dialog.Content>
        <Text variant="bodyMedium">{content}</Text>
      </Dialog.Content>
      <Dialog.Actions>
        <Button contentStyle={styles.button} onPress={onClose}>
          {cancelText}
        </Button>
        {onConfirm && (
          <Button contentStyle={styles.button} onPress={confirm}>
            {strings("public_action_confirm")}
          </Button>
        )}
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({ button: { height: 44 } });
