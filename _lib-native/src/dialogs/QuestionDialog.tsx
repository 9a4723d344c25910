import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Dialog, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../components/Button";
import { ScreenDialog } from "./ScreenDialog";

interface Answer {
  text?: string;
  /** Runs once the question has closed. */
  act?: () => unknown;
  /** The question stays open, and `act` sees to closing it. */
  stays?: boolean;
  disabled?: boolean;
  /** Steps back behind the others. */
  quiet?: boolean;
}

export interface Question {
  title?: string;
  text?: string;
  answers: Answer[];
  /** False: a tap beside it and the back button leave it open. */
  dismissable?: boolean;
  /** Runs once these have closed it. */
  onDismiss?: () => unknown;
}

interface QuestionDialogProps extends Question {
  visible: boolean;
  onClose: () => void;
  /** Another one in the same dialog has to be read first, too. */
  question?: unknown;
  /** What stands under the text, or in its place. */
  children?: ReactNode;
}

/**
 * Asks something, or tells it with a single answer. Before a payment it names the price that `askNow`
 * of `useThisVisit` has just brought, and `useOpenQuestion` closes it when another one is due.
 */
export function QuestionDialog(props: QuestionDialogProps) {
  const { visible, title, text, children, answers, onClose, onDismiss } = props;
  const { colors } = useTheme<MD3Theme>();

  const give = ({ act, stays }: Answer) => {
    if (!stays) onClose();
    act?.();
  };

  return (
    <ScreenDialog
      visible={visible}
      question={props.question}
      dismissable={props.dismissable}
      onDismiss={() => give({ act: onDismiss })}
    >
      {!!title && <Dialog.Title>{title}</Dialog.Title>}
      <Dialog.ScrollArea style={styles.area}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {!!text && <Text variant="bodyMedium">{text}</Text>}
          {children}
        </ScrollView>
      </Dialog.ScrollArea>
      <Dialog.Actions style={styles.answers}>
        {answers.map((answer, place) => (
          <Button
            key={place}
            disabled={answer.disabled}
            textColor={answer.quiet ? colors.outline : undefined}
            onPress={() => give(answer)}
          >
            {answer.text}
          </Button>
        ))}
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({
  area: { borderTopWidth: 0, borderBottomWidth: 0, paddingHorizontal: 0, flexShrink: 1 },
  // Thai tone marks reach above their line, and the area cuts off what leaves it.
  content: { paddingTop: 4, paddingHorizontal: 24, gap: 8 },
  answers: { flexWrap: "wrap" },
});
