/*
 * Turns stored messages into chat bubbles and bubbles back into bodies. On the way in, the body's
 * text is parsed and its kind letter picks a function from a table, whose result is laid over the
 * common fields. On the way back there is no table: the first filled field decides the kind. The
 * hook adds the sender to each bubble from roster queries, one for each distinct sender.
 */
import { useQueries } from "@tanstack/react-query";

import { onPhone } from "../database/databaseQueries";
import type { Message } from "../database/rows";
import { rosterItemByRosterIdQueryFn } from "../rosters/rosterQueries";
import { rosterItemByRosterIdQueryKey } from "../rosters/rosterKeys";
import { rosterToChatDialogUserWithId, type ChatDialogUser } from "../rosters/rosterTitle";
import {
  MESSAGE_CATE_A,
  MESSAGE_CATE_B,
  MESSAGE_CATE_M,
  MESSAGE_CATE_P,
  MESSAGE_CATE_R,
  MESSAGE_CATE_S,
  MESSAGE_CATE_T,
  MESSAGE_CATE_U,
  MESSAGE_CATE_V,
  ofKind,
  type MessageKind,
} from "./kinds";
import { getMessageBodyFromBody, type MessageBody } from "./messageBody";

/** A message in the form of a chat bubble. */
export interface ChatDialogMessage {
  _id: string;
  category?: string;
  text?: string;
  serverId?: string;
  createdAt: Date;
  /** Tells the upload of a file that is not sent yet what to do. */
  uploadParam?: string;
  thumbnailUrl?: string;
  blurHash?: string;
  image?: string;
  video?: string;
  audio?: string;
  /**
   * Holds the body's `L` as it came, without conversion; `getMessageBodyFromIMessage` writes it
   * back as a number.
   */
  audioMillis?: number | string;
  walletId?: string;
  groupCard?: string;
  userCard?: string;
  productId?: string;
  system?: boolean;
  user?: ChatDialogUser;
}

type ToBubble = (body: MessageBody, uploadParam?: string) => Partial<ChatDialogMessage>;

const text: ToBubble = ({ T }) => ({ text: T });
const media: ToBubble = ({ P, V, TN, BH }, uploadParam) => ({
  text: "",
  image: P,
  video: V,
  thumbnailUrl: TN,
  blurHash: BH,
  uploadParam,
});

/** Absent for what this form has no place for. */
const toBubble: Record<MessageKind, ToBubble | undefined> = {
  T: text,
  L: text,
  P: media,
  V: media,
  A: ({ A, L }, uploadParam) => ({ text: "", audio: A, audioMillis: L, uploadParam }),
  // `String` would turn a missing `I` into the text "undefined"; `chatMessageToChatDialogMessage`
  // turns such bodies away beforehand.
  R: ({ T, I }) => ({ text: T, walletId: String(I) }),
  B: ({ T }) => ({ text: "", groupCard: String(T) }),
  U: ({ T }) => ({ text: "", userCard: String(T) }),
  M: ({ T }) => ({ text: "", productId: String(T) }),
  S: ({ T }) => ({ text: T, system: true }),
  W: undefined,
};

/**
 * Does not throw on a body it can't read: that gives a bubble with the text "error" and no
 * category. A readable body without an entry in the table keeps its category and says
 * "unsupported".
 */
export function chatMessageToChatDialogMessage(message: Message): ChatDialogMessage {
  const { id: _id, serverId, createdTime: createdAt } = message;
  const body = getMessageBodyFromBody(message.body);
  if (!body || (body.C === MESSAGE_CATE_R && body.I === undefined)) {
    return { _id, text: "error", createdAt };
  }
  // While a row has no `serverId`, the `T` of a file holds its upload descriptor: `{ C: "P", P:
  // "p", T: "{}" }` gives `uploadParam` "{}". Once there is a `serverId`, it is left out.
  const found = ofKind(toBubble, body.C)?.(body, serverId === undefined ? body.T : undefined);
  return found
    ? { _id, category: body.C, createdAt, serverId, ...found }
    : { _id, category: body.C, createdAt, text: "unsupported" };
}

/**
 * The order of the checks matters, as several fields may be filled: a system notice also has text,
 * and plain text is what remains when nothing else matches. `uploadParam` is not carried over, so
 * the body of a file has no `T`.
 */
export function getMessageBodyFromIMessage(message: ChatDialogMessage): MessageBody {
  const { text: T, thumbnailUrl: TN, blurHash: BH } = message;
  if (message.system) return { C: MESSAGE_CATE_S, T };
  if (message.productId) return { C: MESSAGE_CATE_M, T: message.productId };
  if (message.video) return { C: MESSAGE_CATE_V, V: message.video, TN, BH };
  if (message.audio) {
    // A missing or unreadable length is NaN as a number and becomes 0.
    return { C: MESSAGE_CATE_A, A: message.audio, L: Number(message.audioMillis) || 0 };
  }
  if (message.image) return { C: MESSAGE_CATE_P, P: message.image, TN, BH };
  // Other phones open these three by `T`.
  if (message.walletId) return { C: MESSAGE_CATE_R, I: message.walletId, T };
  const { groupCard, userCard } = message;
  if (groupCard) return { C: MESSAGE_CATE_B, B: groupCard, T: groupCard };
  if (userCard) return { C: MESSAGE_CATE_U, U: userCard, T: userCard };
  return { C: MESSAGE_CATE_T, T };
}

/** The bubbles of some messages with who sent them; empty until every sender has been looked up. */
export function useChatDialogMessages(messages: Message[]): ChatDialogMessage[] {
  // Results come back in the order of the queries, so a sender's place in this list also finds the
  // matching roster below.
  const senders = [...new Set(messages.map(({ fromId }) => fromId))];
  const rosters = useQueries({
    queries: senders.map((fromId) => ({
      queryKey: [rosterItemByRosterIdQueryKey, fromId, "P"],
      queryFn: rosterItemByRosterIdQueryFn,
      ...onPhone,
    })),
  });
  // A failed query is no longer pending: its messages are shown, with undefined in place of the
  // roster.
  if (rosters.some(({ isPending }) => isPending)) return [];
  return messages.map((message) => ({
    ...chatMessageToChatDialogMessage(message),
    user: rosterToChatDialogUserWithId(
      rosters[senders.indexOf(message.fromId)]?.data,
      message.fromId,
    ),
  }));
}
