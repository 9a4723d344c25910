/*
 * Offers the e-mail form in a dialog as one step of the pop-up chain. The gate opens at most once
 * a day for each user id, then the request decides whether the member is picked. Both saving and
 * dismissing end the chain.
 */
import { useQuery } from "@tanstack/react-query";
import { message, ScreenDialog, useCurrentUserLogin, type ApiEnvelope } from "lib-native";
import { StyleSheet } from "react-native";
import { Dialog } from "react-native-paper";

import { onceADay } from "../../../campaigns/onceADay";
import { EmailForm } from "./EmailForm";
import type { Step } from "./HomeModal";
import { useAnswer } from "./useAnswer";
import { useGate } from "./useGate";

/** A coupon for an e-mail address, offered to members whom the server has picked. */
export function FillEmail({ userId, goNext, goEnd }: Step & { userId: string }) {
  // EmailForm takes this as its starting text only; a later change here does not overwrite what is
  // being typed.
  const email = useCurrentUserLogin().data?.payload?.email ?? "";
  const enabled = useGate(() => onceADay(`home_email_update_modal${userId}`), goNext);
  const query = useQuery<ApiEnvelope<unknown>>({ queryKey: ["/api/public/showAd"], enabled });
  // Any payload at all counts as picked, such as { amount: 20 }; null passes to the next step.
  const picked = useAnswer(query, () => true, goNext);

  return (
    <ScreenDialog visible={!!picked} onDismiss={goEnd}>
      <Dialog.Title style={styles.title}>{message("SJZemC")}</Dialog.Title>
      <Dialog.Content>
        <EmailForm dismiss={goEnd} email={email} />
      </Dialog.Content>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 12, lineHeight: 18 } });
