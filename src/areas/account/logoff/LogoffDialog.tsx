/*
 * Shows one question with its two answers, cancel on the left and confirm on the right, and
 * nothing while there is no question. The caller owns the question and its callbacks. The buttons
 * run only those callbacks, so whatever should close the dialog has to do so itself.
 */
import { Button, ScreenDialog } from "lib-native";
import { ScrollView, StyleSheet, useWindowDimensions } from "react-native";
import { Dialog, Text, useTheme, type MD3Theme } from "react-native-paper";

export interface LogoffQuestion {
  text: string;
  confirmText: string;
  cancelText: string;
  confirm: () => void;
  cancel: () => void;
}

interface LogoffDialogProps {
  question?: LogoffQuestion;
  /**
   * Blocks the confirm button alone; the cancel button can still be pressed meanwhile.
   */
  loading: boolean;
  onClose: () => void;
}

/** One question at a time; a tap outside takes it away. */
export function LogoffDialog({ question, loading, onClose }: LogoffDialogProps) {
  const { colors } = useTheme<MD3Theme>();
  // The text gets 40% of the window less the room for the answers: at a height of 800 that is 320
  // - 96 = 224. Longer texts scroll.
  const { height } = useWindowDimensions();

  // This return has to stay below the hooks, since React needs the same hooks at each render.
  if (!question) return null;
  return (
    <ScreenDialog visible question={question} onDismiss={onClose}>
      <Dialog.Content style={{ height: height * 0.4 - answersHeight }}>
        <ScrollView contentContainerStyle={styles.content}>
          <Text variant="bodyLarge" style={[styles.text, { color: colors.error }]}>
            {question.text}
          </Text>
        </ScrollView>
      </Dialog.Content>
      <Dialog.Actions>
        <Button
          compact
          mode="contained"
          style={styles.answer}
          labelStyle={styles.label}
          onPress={question.cancel}
        >
          {question.cancelText}
        </Button>
        <Button
          compact
          mode="contained"
          buttonColor="#f6e1ae"
          textColor="#4D3B10"
          loading={loading}
          disabled={loading}
          style={styles.answer}
          labelStyle={styles.label}
          onPress={question.confirm}
        >
          {question.confirmText}
        </Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

/** What the buttons and the dialog's edges take. */
const answersHeight = 96;

/**
 * Growing to the full height lets a short text stand in the middle, while a long one still
 * scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: "center" },
  text: { textAlign: "center" },
  answer: { flex: 1 },
  label: { marginHorizontal: 8 },
});
