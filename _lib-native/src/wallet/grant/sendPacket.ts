import { message } from "../../i18n/texts";
import { getChannelName } from "../../messenger/body/channelName";
import { chatMessageFromChatDialogMessage } from "../../messenger/body/chatMessage";
import { MESSAGE_CATE_R } from "../../messenger/body/kinds";
import { getNabriId } from "../../messenger/connection/mqttData";
import { publish } from "../../messenger/connection/publish";
import type { Roster } from "../../messenger/database/rows";
import { executeSend } from "../../messenger/send/sendMessages";
import { grantWallet, type GrantWalletRequest } from "../redPacketRequests";
import type { GrantForm } from "./grantForm";

const requestOf = (form: GrantForm, { type, rosterId }: Roster): GrantWalletRequest => ({
  grantUserId: getNabriId(),
  walletType: form.walletType,
  walletTotal: form.walletTotal,
  walletCount: form.walletCount,
  walletMessage: form.message || message("YVyVmW"),
  backgroundId: form.backgroundId,
  exclusiveUserId: form.receiver?.rosterId,
  mucId: type === "G" ? rosterId : undefined,
});

/**
 * Pays for the packet and puts it into its chat, also when the member has left the screen meanwhile:
 * nobody would ever find it otherwise. Tells whether it was accepted.
 */
export async function sendRedPacket(form: GrantForm, chat: Roster): Promise<boolean> {
  const request = requestOf(form, chat);
  const { code, payload } = await grantWallet(request);
  if (code !== 0) return false;
  // Another member's phone book has no place for it.
  if (getNabriId() !== request.grantUserId) return true;
  const body = { C: MESSAGE_CATE_R, I: payload?.id, T: JSON.stringify(request) };
  executeSend(
    chatMessageFromChatDialogMessage(body, chat),
    chat,
    getChannelName(chat.rosterId, chat.type),
    publish,
    false,
  );
  return true;
}
