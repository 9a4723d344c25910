/*
 * Lays out a dialog with a title, a body and an optional row of actions. It keeps no state: the
 * caller decides on visible and has to change it in onClose.
 */
import { ScreenDialog } from "lib-native";
import type { ReactNode } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { Dialog } from "react-native-paper";

interface HomeDialogProps {
  visible: boolean;
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  onClose: () => void;
  children: ReactNode;
  /**
   * Left out, the row of actions is not drawn at all.
   */
  actions?: ReactNode;
}

export function HomeDialog(props: HomeDialogProps) {
  const { visible, title, titleStyle, onClose, children, actions } = props;

  return (
    <ScreenDialog visible={visible} onDismiss={onClose}>
      <Dialog.Title style={titleStyle}>{title}</Dialog.Title>
      <Dialog.Content>{children}</Dialog.Content>
      {actions && <Dialog.Actions>{actions}</Dialog.Actions>}
    </ScreenDialog>
  );
}
