/*
 * Shows a bank account to transfer to in a modal, with a cross to close it and a button that leads
 * on to the upload. It keeps no state: the owner opens and closes it through visible, and learns
 * of each press through the callbacks.
 */
import { message, ownText } from "lib-native";
import { Modal, StyleSheet, View } from "react-native";
import { Button, IconButton, Surface, Text } from "react-native-paper";

import { BankInfo } from "../../components/BankInfo";
import type { BankTransferAccount } from "../../store/orderRecords";

interface PaymentDialogProps {
  visible: boolean;
  /**
   * May be missing: spreading undefined into BankInfo adds no props, so the dialog can be drawn
   * before there is an account.
   */
  account?: BankTransferAccount;
  onClose: () => void;
  onUpload: () => void;
}

/** Where to transfer to, and the way on to the slip. */
export function PaymentDialog({ visible, account, onClose, onUpload }: PaymentDialogProps) {
  // On Android the back button arrives as onRequestClose, so it does the same as the cross.
  return (
    <Modal transparent animationType="none" visible={visible} onRequestClose={onClose}>
      <View style={styles.dim}>
        <Surface style={styles.card}>
          <IconButton
            icon="close"
            accessibilityLabel={ownText("close")}
            style={styles.close}
            onPress={onClose}
          />
          <BankInfo {...account} bankLogoWidth={60} bankLogoHeight={60} />
          <Text style={styles.hint}>{message("ljlP8p")}</Text>
          <Button mode="contained" contentStyle={styles.button} onPress={onUpload}>
            {message("3S7eHD")}
          </Button>
        </Surface>
      </View>
    </Modal>
  );
}

/**
 * The negative margins of the cross eat into the card's spacing: 24 of padding less 12 leaves 12
 * at the right, and the gap of 16 below it less 16 leaves none.
 */
const styles = StyleSheet.create({
  dim: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: 24,
    backgroundColor: "rgba(0, 0, 0, 0.5)",
  },
  card: { width: "100%", maxWidth: 420, padding: 24, paddingTop: 8, gap: 16, borderRadius: 16 },
  close: { alignSelf: "flex-end", marginRight: -12, marginBottom: -16 },
  hint: { textAlign: "center" },
  button: { height: 48 },
});
