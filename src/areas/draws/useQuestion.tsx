import { ScreenDialog } from "lib-native";
import { useState, type ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Button, Dialog, Text, useTheme, type MD3Theme } from "react-native-paper";

interface Answer {
  label: string;
  /** Runs once the dialog has closed. */
  act?: () => void;
}

export interface Question {
  title: string;
  text: string;
  /** Missing where there is nothing to decide. */
  left?: Answer;
  right: Answer;
  /** A tap outside or the back button only closes the dialog, and does not do what the left answer does. */
  dismissable?: "closes";
}

/** A dialog with two answers, and the function that asks. */
export function useQuestion(): [ask: (question: Question) => void, dialog: ReactNode] {
  const { colors } = useTheme<MD3Theme>();
  const [visible, setVisible] = useState(false);
  // It stays readable while the dialog fades.
  const [question, setQuestion] = useState<Question>();

  const ask = (next: Question) => {
    setQuestion(next);
    setVisible(true);
  };
  const close = (answer?: Answer) => () => {
    setVisible(false);
    answer?.act?.();
  };

  const dialog = question && (
    <ScreenDialog
      visible={visible}
      question={question}
      onDismiss={close(question.dismissable === "closes" ? undefined : question.left)}
    >
      <Dialog.Title>{question.title}</Dialog.Title>
      <Dialog.Content>
        <Text variant="bodyMedium">{question.text}</Text>
      </Dialog.Content>
      <Dialog.Actions style={styles.actions}>
        {question.left && (
          <Button
            textColor={colors.outline}
            contentStyle={styles.button}
            onPress={close(question.left)}
          >
            {question.left.label}
          </Button>
        )}
        <Button contentStyle={styles.button} onPress={close(question.right)}>
          {question.right.label}
        </Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
  return [ask, dialog];
}

const styles = StyleSheet.create({
  actions: { flexWrap: "wrap" },
  button: { height: 44 },
});
