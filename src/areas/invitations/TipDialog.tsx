import { message, ScreenDialog } from "lib-native";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Button, Dialog, Text } from "react-native-paper";

interface DialogButton {
  text?: string;
  /** What follows the closing, which every button does. */
  press?: () => void;
}

interface TipDialogProps {
  visible: boolean;
  text?: string;
  /** What stands under the text. */
  children?: ReactNode;
  buttons: DialogButton[];
  /** Only the buttons close it. */
  firm?: boolean;
  onClose: () => void;
}

/** What a reward has come to, and where it leads. */
export function TipDialog(props: TipDialogProps) {
  const { visible, text, children, buttons, firm = false, onClose } = props;

  return (
    <ScreenDialog visible={visible} dismissable={!firm} onDismiss={onClose}>
      <Dialog.Title>{message("5tNImB")}</Dialog.Title>
      <Dialog.ScrollArea style={styles.area}>
        <ScrollView contentContainerStyle={styles.content}>
          {!!text && <Text variant="bodyMedium">{text}</Text>}
          {children}
        </ScrollView>
      </Dialog.ScrollArea>
      <Dialog.Actions style={styles.actions}>
        {buttons.map((button, place) => (
          <Button
            key={place}
            contentStyle={styles.button}
            onPress={() => {
              onClose();
              button.press?.();
            }}
          >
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
