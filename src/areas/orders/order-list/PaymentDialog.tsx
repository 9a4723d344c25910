/*
 * Shows the account for a transfer in a modal, with a cross to leave and a button that leads on to
 * the slip. It decides nothing itself: the upload button only calls onUpload, so the caller has to
 * navigate and to take `visible` back.
 */
import { Button, message, ownText, ScreenModal } from "lib-native";
import { StyleSheet } from "react-native";
import { IconButton, Text, useTheme, type MD3Theme } from "react-native-paper";

import { BankInfo } from "../../../components/BankInfo";
import type { BankTransferAccount } from "../../../store/orderRecords";

interface PaymentDialogProps {
  visible: boolean;
  /**
   * May be missing: spreading undefined adds no props, and BankInfo then gets the logo sizes
   * alone.
   */
  account?: BankTransferAccount;
  onClose: () => void;
  onUpload: () => void;
}

/** Where to transfer to, and the way on to the slip. */
export function PaymentDialog({ visible, account, onClose, onUpload }: PaymentDialogProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <ScreenModal
      visible={visible}
      still
      contentContainerStyle={[styles.card, { backgroundColor: colors.elevation.level3 }]}
      onDismiss={onClose}
    >
      <IconButton
        icon="close"
        accessibilityLabel={ownText("close")}
        style={styles.close}
        onPress={onClose}
      />
      <BankInfo {...account} bankLogoWidth={60} bankLogoHeight={60} />
      <Text style={styles.hint}>{message("ljlP8p")}</Text>
      <Button mode="contained" onPress={onUpload}>
        {message("3S7eHD")}
      </Button>
    </ScreenModal>
  );
}

/**
 * The cross's bottom margin of -16 cancels the card's gap of 16, so the bank details start right
 * below it.
 */
const styles = StyleSheet.create({
  card: { margin: 16, padding: 16, paddingTop: 8, gap: 16, borderRadius: 16 },
  close: { alignSelf: "flex-end", marginRight: -8, marginBottom: -16 },
  hint: { textAlign: "center" },
});
