import { Button, message, navigate, ScreenDialog, strings } from "lib-native";
import { StyleSheet } from "react-native";
import { Dialog, Text } from "react-native-paper";

interface RegisteredDialogProps {
  /** What may be done with the number; the dialog shows while there is one. */
  status?: string;
  onClose: () => void;
  onRegisterAgain: () => void;
}

/** The number has an account: what its owner may do instead of registering. */
export function RegisteredDialog({ status, onClose, onRegisterAgain }: RegisteredDialogProps) {
  const closeThen = (next: () => void) => () => {
    onClose();
    next();
  };

  return (
    <ScreenDialog visible={status !== undefined} onDismiss={onClose}>
      <Dialog.Icon icon="account-check-outline" />
      <Dialog.Title style={[styles.text, styles.title]}>{message("x/fznB")}</Dialog.Title>
      <Dialog.Content>
        <Text variant="bodyMedium" style={styles.text}>{`${message("RcbuKz")}:`}</Text>
      </Dialog.Content>
      <Dialog.Actions style={styles.actions}>
        <Button mode="contained" style={styles.button} onPress={closeThen(() => navigate("Login"))}>
          {strings("member_free_coupon_receive_nologin_button")}
        </Button>
        <Button
          mode="outlined"
          style={styles.button}
          onPress={closeThen(() => navigate("ForgetPasswordPage"))}
        >
          {message("xYDXKm")}
        </Button>
        {status === "loginOrPasswordOrRegister" && (
          <Button onPress={closeThen(onRegisterAgain)}>{message("rM94fi")}</Button>
        )}
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: "center" },
  // Any larger, and the Thai text breaks inside a word.
  title: { fontSize: 20, lineHeight: 28 },
  actions: { flexDirection: "column", alignItems: "stretch", gap: 8 },
  // A dialog keeps its buttons apart in a row, which this is not.
  button: { marginRight: 0 },
});
