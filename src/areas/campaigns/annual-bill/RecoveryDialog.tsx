/*
 * Lays two see-through buttons over a picture, one leading to LINE and one to the withdraw page.
 * Both go through leaveFor, which closes the dialog, posts the action and moves on once a reply
 * has come and isOpen() still holds. The parent owns visibility.
 */
import { fitImageWidth, LINE_URL, message, navigate, openLink, useStillOpen } from "lib-native";
import { Pressable, StyleSheet } from "react-native";

import { campaignsPictures } from "../../../../assets/campaigns";
import { useAnnualReportActionMutation, type AnnualReportAction } from "./annualBill";
import { PictureDialog } from "./PictureDialog";

interface RecoveryDialogProps {
  visible: boolean;
  onClose: () => void;
}

/** The ways out for who is long overdue: customer service, or the bill. */
export function RecoveryDialog({ visible, onClose }: RecoveryDialogProps) {
  const { mutateAsync } = useAnnualReportActionMutation();
  const isOpen = useStillOpen();

  /** Goes on after any answer, but not without one. */
  const leaveFor = async (action: AnnualReportAction, go: () => unknown) => {
    // Comes before the await, so the closing does not wait for the network.
    onClose();
    const reply = await mutateAsync({ action }).catch(() => undefined);
    // A rejected request has become undefined and stops here, while a reply with an error code
    // still passes. isOpen() is asked after the wait, as the answer may come late.
    if (reply && isOpen()) go();
  };

  return (
    <PictureDialog
      visible={visible}
      picture={campaignsPictures.recover_bg}
      size={size}
      onClose={onClose}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="LINE"
        hitSlop={hitSlop}
        style={[styles.target, { top: "69%" }]}
        onPress={() => void leaveFor("goLine", () => openLink(LINE_URL))}
      />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message("ibJS0+")}
        hitSlop={hitSlop}
        style={[styles.target, { top: "78%" }]}
        onPress={() => void leaveFor("goBill", () => navigate("WithWithdrewPage"))}
      />
    </PictureDialog>
  );
}

const size = fitImageWidth(375, 440, 1);
/**
 * Widens the targets sideways only, since they stand one above the other.
 */
const hitSlop = { left: 24, right: 24 };

const styles = StyleSheet.create({
  target: { position: "absolute", left: "35%", width: "30%", height: 35 },
});
