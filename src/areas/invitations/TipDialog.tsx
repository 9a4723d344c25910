import { message, ScreenDialog } from "lib-native";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Button, Dialog, Text } from "react-native-paper";

interface DialogButton {
  text?: string;
  press: () => void;
}

interface TipDialogProps {
  visible: boolean;
  title?: string;
  text?: string;
  /** What stands under the text. */
  children?: ReactNode;
  buttons: DialogButton[];
  /** A tap beside it and the back button. Without it, only the buttons close the dialog. */
  onClose?: () => void;
}

/** What a reward has come to, and where it leads. */
export function TipDialog(props: TipDialogProps) {
  const { visible, title = message("5tNImB"), text, children, buttons, onClose } = props;

  return (
    <ScreenDialog visible={visible} dismissable={!!onClose} onDismiss={onClose}>
      <Dialog.Title>{title}</Dialog.Title>
      <Dialog.ScrollArea style={styles.area}>
        <ScrollView contentContainerStyle={styles.content}>
          {!!text && <Text variant="bodyMedium">{text}</Text>}
          {children}
        </ScrollView>
      </Dialog.ScrollArea>
      <Dialog.Actions style={styles.actions}>
        {buttons.map((button, place) => (
          <Button key={place} contentStyle={styles.button} onPress={button.press}>
            {button.text}
          </Button>
        ))}
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({
  area: { borderTopWidth: 0, borderBottomWidth: 0, paddingHorizontal: 0, flexShrink: 1 },
  content: { paddingHorizontal: 24, gap: 8 },
  actions: { flexWrap: "wrap" },
  button: { height: 44 },
});
