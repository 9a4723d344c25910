import { useQuery } from "@tanstack/react-query";
import { message, useCurrentUserLogin, type ApiEnvelope } from "lib-native";

import { onceADay } from "../../../campaigns/onceADay";
import { EmailForm } from "./EmailForm";
import { HomeDialog } from "./HomeDialog";
import type { Step } from "./HomeModal";
import { useAnswer } from "./useAnswer";
import { useGate } from "./useGate";

/** A coupon for an e-mail address, offered to members whom the server has picked. */
export function FillEmail({ userId, goNext, goEnd }: Step & { userId: string }) {
  const email = useCurrentUserLogin().data?.payload?.email ?? "";
  const enabled = useGate(() => onceADay(`home_email_update_modal${userId}`), goNext);
  const query = useQuery<ApiEnvelope<unknown>>({ queryKey: ["/api/public/showAd"], enabled });
  const picked = useAnswer(query, () => true, goNext);

  return (
    <HomeDialog
      visible={!!picked}
      title={message("SJZemC")}
      titleStyle={{ fontSize: 12, lineHeight: 18 }}
      onClose={goEnd}
    >
      {!!picked && <EmailForm dismiss={goEnd} email={email} />}
    </HomeDialog>
  );
}
