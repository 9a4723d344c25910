/*
 * Shows the advice to get verified and hands each way out of it to a callback of its own. The
 * dialog keeps no state: whether it is visible is the caller's to decide, so a press leaves it
 * open until the caller changes that.
 */
import { Button, message, ownText, ScreenDialog } from "lib-native";
import { StyleSheet } from "react-native";
import { Dialog, IconButton, Text } from "react-native-paper";

interface VerifyFirstProps {
  visible: boolean;
  onClose: () => void;
  onCheckIn: () => void;
  onVerify: () => void;
}

/** Whoever gets verified first earns twice as much. */
export function VerifyFirst({ visible, onClose, onCheckIn, onVerify }: VerifyFirstProps) {
  return (
    <ScreenDialog visible={visible} onDismiss={onClose}>
      <IconButton
        icon="close"
        size={16}
        accessibilityLabel={ownText("close")}
        style={styles.close}
        onPress={onClose}
      />
      <Dialog.Title>{message("5tNImB")}</Dialog.Title>
      <Dialog.Content>
        <Text variant="bodyLarge">{message("cbElB1")}</Text>
      </Dialog.Content>
      <Dialog.Actions>
        <Button mode="outlined" style={styles.answer} onPress={onCheckIn}>
          {message("45DXgR")}
        </Button>
        <Button mode="contained" style={styles.answer} onPress={onVerify}>
          {message("i7BZer")}
        </Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

/**
 * The close button takes presses on 44 by 44 around an icon of 16, and the two answers share the
 * row equally.
 */
const styles = StyleSheet.create({
  close: { position: "absolute", top: 0, right: 0, width: 44, height: 44, margin: 0, zIndex: 1 },
  answer: { flex: 1 },
});
