import { message } from "../../i18n/texts";
import { addAmounts, compareAmounts, subtractAmounts } from "../../money/decimal";
import { idText, type ChatWalletPayload, type ChatWalletRecord } from "../redPacketRequests";

/** What the records come to; a receipt of nothing adds nothing. */
const receivedSum = (records: ChatWalletRecord[]) =>
  addAmounts(
    ...records
      .map(({ receivedAmount }) => receivedAmount)
      .filter((amount) => compareAmounts(amount, 0) > 0),
  );

/** How far a red packet is, for the member who looks: the sender learns what it came to. */
export function recordLine(
  packet: ChatWalletPayload,
  records: ChatWalletRecord[],
  me: string | undefined,
): string {
  const { walletCount, walletTotal, receivedCount, returnedCount, overdueRefunded } = packet;
  const isSender = !!me && idText(packet.grantUserId) === me;
  const isReceiver = !!me && idText(packet.exclusiveUserId) === me;
  const rest = subtractAmounts(walletTotal, packet.receivedTotal);
  const isOverdue = packet.userStatus === "OVERDUE_MONTH" || packet.userStatus === "OVERDUE_DAY";

  const parts = [`${message("TxuTss")} ${receivedCount}/${walletCount}`];
  if (isSender) parts.push(`${message("WHJ6CM")} ${receivedSum(records)}/${walletTotal}Velko`);
  if ((isSender || isReceiver) && subtractAmounts(walletCount, returnedCount) === 0) {
    parts.push(message("i/b6LT"));
  }
  if (overdueRefunded && isSender && rest > 0) parts.push(`${message("8NVvxV")} ${rest} Velko`);
  if ((overdueRefunded || isOverdue) && !isSender) parts.push(message("tmoly3"));
  return parts.join(", ");
}
