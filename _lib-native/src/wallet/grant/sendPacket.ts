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
 * nobody would ever find it otherwise.
 */
export async function sendRedPacket(form: GrantForm, chat: Roster) {
  const request = requestOf(form, chat);
  const reply = await grantWallet(request);
  // Another member's phone book has no place for it.
  if (reply.code !== 0 || getNabriId() !== request.grantUserId) return reply;
  const body = { C: MESSAGE_CATE_R, I: reply.payload?.id, T: JSON.stringify(request) };
  executeSend(
    chatMessageFromChatDialogMessage(body, chat),
    chat,
    getChannelName(chat.rosterId, chat.type),
    publish,
    false,
  );
  return reply;
}
