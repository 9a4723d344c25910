/*
 * Frames the home page's pop-ups: title, content and, if given, a row of actions, drawn through a
 * portal.
 */
import { useIsFocused } from "@react-navigation/native";
import type { ReactNode } from "react";
import type { StyleProp, TextStyle } from "react-native";
import { Dialog, Portal } from "react-native-paper";

interface HomeDialogProps {
  visible: boolean;
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  onClose: () => void;
  children: ReactNode;
  actions?: ReactNode;
}

export function HomeDialog(props: HomeDialogProps) {
  const { visible, title, titleStyle, onClose, children, actions } = props;
  // The portal lies over all screens; this belongs to the home page alone.
  const focused = useIsFocused();

  // Losing focus hides the dialog without calling onClose, so it is back when the home page is, as
  // long as visible still holds.
  return (
    <Portal>
      <Dialog visible={visible && focused} onDismiss={onClose}>
        <Dialog.Title style={titleStyle}>{title}</Dialog.Title>
        <Dialog.Content>{children}</Dialog.Content>
        {actions && <Dialog.Actions>{actions}</Dialog.Actions>}
      </Dialog>
    </Portal>
  );
}
