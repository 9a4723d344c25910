import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { QuestionDialog } from "../dialogs/QuestionDialog";
import { message } from "../i18n/texts";
import { useOnePress } from "../press/useOnePress";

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
    <QuestionDialog
      visible={visible}
      answers={[
        { text: message("jxD+iQ") },
        {
          text: confirmText ?? message("7HDCCc"),
          act: () => void confirm(),
          stays: true,
          disabled: isUnderWay,
        },
      ]}
      onClose={onClose}
    >
      <View style={styles.content}>
        <Text variant="bodyLarge">{text}</Text>
        {children}
      </View>
    </QuestionDialog>
  );
}

const styles = StyleSheet.create({ content: { gap: 16 } });
