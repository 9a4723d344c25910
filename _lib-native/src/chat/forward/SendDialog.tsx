/*
 * Asks for a last confirmation before something is sent: it shows what the caller puts inside,
 * takes a few words and hands them to onSend. The caller decides when it is visible and has to
 * hide it again in onCancel and onSend. The words and the mark that something was sent live here.
 */
import { useRef, useState, type ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Dialog, Text, TextInput, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../../components/Button";
import { Line } from "../../components/Line";
import { ScreenDialog } from "../../dialogs/ScreenDialog";
import { message } from "../../i18n/texts";

const MAX_LENGTH = 100;

interface SendDialogProps {
  visible: boolean;
  title: string;
  /** What is about to be sent, and to whom. */
  children: ReactNode;
  onCancel: () => void;
  onSend: (leaveMessage: string) => void;
}

/** The last look at what goes out, with room for a few words. Only its buttons close it. */
export function SendDialog({ visible, title, children, onCancel, onSend }: SendDialogProps) {
  const { colors } = useTheme<MD3Theme>();
  // Stays while the dialog is hidden but mounted, so words typed before a cancel are there when it
  // opens again.
  const [leaveMessage, setLeaveMessage] = useState("");
  // A ref changes at once, whereas a state would still read false in a second tap before the next
  // drawing. It is never set back: one mounted dialog sends once, so the caller has to leave its
  // screen after onSend.
  const isSent = useRef(false);

  const send = () => {
    // Two quick taps come before the screen has gone.
    if (isSent.current) return;
    isSent.current = true;
    onSend(leaveMessage);
  };

  return (
    <ScreenDialog visible={visible} dismissable={false}>
      <Dialog.ScrollArea style={styles.area}>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <Text variant="titleMedium">{title}:</Text>
          {children}
          <TextInput
            mode="outlined"
            value={leaveMessage}
            maxLength={MAX_LENGTH}
            placeholder={message("f+xrf0")}
            accessibilityLabel={message("f+xrf0")}
            onChangeText={setLeaveMessage}
          />
        </ScrollView>
      </Dialog.ScrollArea>
      <Line borderColor={colors.outlineVariant} />
      <Dialog.Actions style={styles.actions}>
        <Button onPress={onCancel}>{message("jxD+iQ")}</Button>
        <Button onPress={send}>{message("yFzc9v")}</Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

/**
 * Content above 420 scrolls, and the buttons stay in view below it.
 */
const styles = StyleSheet.create({
  area: { borderTopWidth: 0, borderBottomWidth: 0, marginBottom: 0, maxHeight: 420 },
  content: { gap: 12, paddingBottom: 16 },
  actions: { paddingTop: 12 },
});
