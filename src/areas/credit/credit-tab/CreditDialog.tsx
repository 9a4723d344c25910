/*
 * Lays out a dialog with a title, a cross, a scrolling body and a row of buttons. It holds no
 * state: the caller owns `visible`, and the cross and a dismissal both end in the same `onClose`.
 * Pressing a button runs just its `press`, so a caller that wants the dialog gone must close it
 * there.
 */
import { Button, message, ownText, ScreenDialog } from "lib-native";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Dialog, IconButton } from "react-native-paper";

interface CreditButton {
  /**
   * Serves as the React key too, so two buttons of one dialog must not share a text.
   */
  text: string;
  press: () => void;
  mode?: "text" | "outlined" | "contained";
}

interface CreditDialogProps {
  visible: boolean;
  onClose: () => void;
  children: ReactNode;
  /**
   * Left out or empty, the whole row of actions is dropped, which leaves the cross and a dismissal
   * to close the dialog.
   */
  buttons?: CreditButton[];
}

/** The dialogs of the credit tab have a cross in their corner; all others ask by `QuestionDialog`. */
export function CreditDialog({ visible, onClose, children, buttons = [] }: CreditDialogProps) {
  return (
    <ScreenDialog visible={visible} onDismiss={onClose}>
      <View style={styles.head}>
        <Dialog.Title style={styles.title}>{message("5tNImB")}</Dialog.Title>
        <IconButton icon="close" accessibilityLabel={ownText("close")} onPress={onClose} />
      </View>
      <Dialog.ScrollArea style={styles.area}>
        <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      </Dialog.ScrollArea>
      {buttons.length > 0 && (
        <Dialog.Actions style={styles.actions}>
          {buttons.map(({ text, press, mode }) => (
            <Button
              key={text}
              mode={mode}
              // One long answer takes the whole line, on narrow phones to its last point.
              style={buttons.length === 1 && styles.only}
              labelStyle={buttons.length === 1 && styles.onlyLabel}
              contentStyle={mode === "outlined" && styles.outlined}
              onPress={press}
            >
              {text}
            </Button>
          ))}
        </Dialog.Actions>
      )}
    </ScreenDialog>
  );
}

/**
 * `flexShrink` on the area lets a long body give up height and scroll, instead of pushing the
 * buttons out of the dialog.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", marginTop: 8, paddingRight: 8 },
  title: { flex: 1, marginTop: 0, marginBottom: 0 },
  area: { borderTopWidth: 0, borderBottomWidth: 0, paddingHorizontal: 0, flexShrink: 1 },
  content: { gap: 8, paddingHorizontal: 24, paddingVertical: 12 },
  actions: { flexWrap: "wrap", rowGap: 8, paddingHorizontal: 12 },
  only: { flex: 1 },
  onlyLabel: { marginHorizontal: 6 },
  outlined: { paddingHorizontal: 8 },
});
