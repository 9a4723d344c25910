import type { MessageId } from "../../i18n/texts";
import type { ChatWallet } from "../redPacketRequests";

/** What the bubble hands to the opened packet, and what that shows. */
export interface WalletModalOption extends Pick<
  ChatWallet,
  "walletId" | "status" | "walletType" | "grantUserId" | "exclusiveUserId" | "coverId"
> {
  visible: boolean;
  /** The server has refused: `message` says why. */
  isError?: boolean;
  message?: string;
}

type Packet = Pick<
  WalletModalOption,
  "status" | "walletType" | "grantUserId" | "exclusiveUserId" | "isError" | "message"
>;

const isForOne = ({ walletType }: Packet) =>
  walletType === "PERSONAL" || walletType === "EXCLUSIVE";
const isForMany = ({ walletType }: Packet) => walletType === "RANDOM" || walletType === "NORMAL";
/** A missing id is nobody's, not even that of a phone that has none yet. */
const isSame = (id: string | undefined, me: string | undefined) => !!id && id === me;
const isOneOf = (status: string | undefined, ...all: string[]) => all.includes(status ?? "");

/** The line under the greeting: the server's words, or one of ours. */
export function statusLineOf(
  wallet: ChatWallet,
  me: string | undefined,
): { text?: string } | { id: MessageId } {
  const { status, statusString: text } = wallet;
  if (isForMany(wallet)) {
    const told = ["PENDING", "RECEIVED", "RECEIVED_ALL", "OVERDUE_DAY", "OVERDUE_MONTH"];
    return isOneOf(status, ...told) ? { text } : {};
  }
  if (!isForOne(wallet)) return {};
  if (isSame(wallet.exclusiveUserId, me)) return { text };
  if (!isSame(wallet.grantUserId, me)) return {};
  if (status === "RETURNED") return { id: "8x972f" };
  return status === "RECEIVED" ? { id: "aPe9RN" } : {};
}

/** Whether a press leads to the packet's records at once, or opens the packet. */
export function leadsToRecords(packet: Packet, me: string | undefined): boolean {
  const { status } = packet;
  const isSender = isSame(packet.grantUserId, me);
  const isReceiver = isSame(packet.exclusiveUserId, me);
  if (isOneOf(status, "RECEIVED", "RETURNED", "RECEIVED_ALL") && (isSender || isReceiver)) {
    return true;
  }
  if (status === "PENDING" && isForOne(packet) && isSender && !isReceiver) return true;
  return status === "RECEIVED" && isForMany(packet);
}

export interface CoverContent {
  /** A text of ours; without it the packet's own message shows. */
  notice?: MessageId;
  button?: MessageId;
  canReturn?: boolean;
  showDetails: boolean;
}

/** What an opened packet says and offers; nothing where its state is none that we know. */
export function coverContentOf(packet: Packet, me: string | undefined): CoverContent | undefined {
  const { status, isError } = packet;
  const showDetails = isSame(packet.grantUserId, me);
  if (isError) return { showDetails };
  if (isOneOf(status, "OVERDUE_MONTH", "OVERDUE_DAY")) {
    return { notice: "XVxDWr", showDetails: false };
  }
  if (status === "RECEIVED_ALL") return { notice: "lqcVTv", showDetails };
  if (isForOne(packet) && !isSame(packet.exclusiveUserId, me)) {
    return { notice: "rRY4/O", showDetails };
  }
  if (status !== "PENDING") return undefined;
  if (isForMany(packet)) return { button: "Wk2vrN", showDetails };
  return { button: "+YpCZw", canReturn: isForOne(packet), showDetails };
}
