/*
 * Puts the pointMessage of a credit record into a dialog with one or two buttons and a link under
 * the text. The caller owns the open state: this code reads visible and asks for the closing
 * through onClose, which both the buttons and the link run.
 */
import { LINE_URL, message, useJumpTo } from "lib-native";
import { Pressable, StyleSheet } from "react-native";
import { Text, useTheme } from "react-native-paper";

import type { CreditInfo } from "../creditQueries";
import { CreditDialog } from "./CreditDialog";

interface PointMessageProps {
  info: CreditInfo;
  visible: boolean;
  onClose: () => void;
}

/** Why the member cannot draw now, and what to do about it. */
export function PointMessageDialog({ info, visible, onClose }: PointMessageProps) {
  const { pointMessage, buttonText, buttonAppUrl } = info;
  const { colors } = useTheme();
  const jumpTo = useJumpTo();
  // Builds the press handler and runs nothing during rendering. The dialog is told to close before
  // the jump, so a return to the tab does not find it still open.
  const leave = (link: string) => () => {
    onClose();
    jumpTo(link);
  };

  // The first button takes its label from buttonText alone, while the second also needs
  // buttonAppUrl: with a text but no target, one button is left.
  return (
    <CreditDialog
      visible={visible}
      onClose={onClose}
      buttons={[
        { text: message(buttonText ? "jxD+iQ" : "6Ql6i3"), press: onClose },
        ...(buttonText && buttonAppUrl ? [{ text: buttonText, press: leave(buttonAppUrl) }] : []),
      ]}
    >
      <Text variant="bodyMedium">{pointMessage}</Text>
      <Pressable accessibilityRole="link" style={styles.link} onPress={leave(LINE_URL)}>
        <Text style={[styles.underlined, { color: colors.primary }]}>{message("aGeRLL")}</Text>
      </Pressable>
    </CreditDialog>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: "center", alignSelf: "flex-start" },
  underlined: { textDecorationLine: "underline" },
});
