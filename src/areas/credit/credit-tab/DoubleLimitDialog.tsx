/*
 * Shows the member's mail address with two answers: have the mail sent there, or go and change the
 * address. Both close the dialog first, so the outcome of sending is told by a toast.
 */
import { addToast, message, navigate, useOnePress } from "lib-native";
import { Text } from "react-native-paper";

import { sendReceiveEmail } from "../account-limit/accountLimits";
import { CreditDialog } from "./CreditDialog";

interface DoubleLimitProps {
  email?: string;
  visible: boolean;
  onClose: () => void;
}

/** The doubled limit comes by mail; the member looks at the address first. */
export function DoubleLimitDialog({ email, visible, onClose }: DoubleLimitProps) {
  const [sendEmailAction] = useOnePress(async () => {
    onClose();
    const reply = await sendReceiveEmail();
    // Code 0 is success. Any other reply shows the server's own message, and one without a message
    // ends silently.
    if (reply.code === 0) addToast(message("tbflF/"));
    else if (reply.message) addToast(reply.message);
  });

  const changeEmail = () => {
    onClose();
    navigate("EmailScreen");
  };

  return (
    <CreditDialog
      visible={visible}
      onClose={onClose}
      buttons={[
        { text: message("D/U+KY"), press: () => void sendEmailAction(), mode: "outlined" },
        { text: message("pAd47E"), press: changeEmail, mode: "outlined" },
      ]}
    >
      <Text variant="titleMedium">{email}</Text>
      <Text variant="bodyMedium">{message("HlzFyh")}</Text>
    </CreditDialog>
  );
}
