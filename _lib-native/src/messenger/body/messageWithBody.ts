import { isZh } from "../../i18n/locale";
import type { Message } from "../database/rows";
import {
  MESSAGE_CATE_A,
  MESSAGE_CATE_P,
  MESSAGE_CATE_R,
  MESSAGE_CATE_T,
  MESSAGE_CATE_V,
  ofKind,
  type MessageKind,
} from "./kinds";
import { getMessageBodyFromBody, type MessageBody } from "./messageBody";

/** A message as the chat window and the send pipeline work with it: the row and its opened body. */
export interface MessageWithBody extends Message, MessageBody {
  image?: string;
  video?: string;
  audio?: string;
  wallet?: string;
}

/** The screens know by these texts that there is nothing to do with a message but to remove it. */
const unknownMessage = isZh ? "[Unknown Message]" : "[ข้อความที่ไม่รู้จัก]";

const texts = ["C", "T", "P", "V", "A", "TN", "BH", "FH", "B", "U"] as const;
const isText = (value: unknown) => typeof value === "string" || typeof value === "number";

/**
 * The keys that a body may give an item. A stranger writes bodies: what else stands in one, and what
 * is no text, must not reach the item's own fields or the screens.
 */
function bodyKeys(body: MessageBody): MessageBody {
  const keys: MessageBody = {};
  for (const key of texts) if (isText(body[key])) keys[key] = String(body[key]);
  if (isText(body.L)) keys.L = body.L;
  if (isText(body.I)) keys.I = body.I;
  return keys;
}

function toItem(message: Message): MessageWithBody {
  const body = getMessageBodyFromBody(message.body);
  if (!body) return { ...message, text: unknownMessage };
  const keys = bodyKeys(body);
  return {
    ...keys,
    ...message,
    image: keys.C === MESSAGE_CATE_P ? keys.P : undefined,
    video: keys.C === MESSAGE_CATE_V ? keys.V : undefined,
    audio: keys.C === MESSAGE_CATE_A ? keys.A : undefined,
    wallet: keys.C === MESSAGE_CATE_R && keys.I !== undefined ? String(keys.I) : undefined,
  };
}

export const convertDbMessageWithBody = (messages: Message[]): MessageWithBody[] =>
  messages.map(toItem);

type ToBody = (item: Partial<MessageWithBody>) => MessageBody;

const toText: ToBody = ({ text }) => ({ C: MESSAGE_CATE_T, T: text });

/** Other phones open red packets and cards by `T`. */
const withText = (body: MessageBody, { T }: Partial<MessageWithBody>) =>
  T ? { ...body, T } : body;

const toBody: Record<MessageKind, ToBody> = {
  T: toText,
  L: toText,
  P: ({ C, image, TN, BH }) => ({ C, P: image, TN, BH }),
  V: (item) =>
    item.video ? { C: MESSAGE_CATE_V, V: item.V, TN: item.TN, BH: item.BH } : toText(item),
  A: ({ C, A, L }) => ({ C, A, L: L || 0 }),
  R: (item) => withText({ C: item.C, I: item.wallet }, item),
  B: (item) => withText({ C: item.C, B: item.B }, item),
  U: (item) => withText({ C: item.C, U: item.U }, item),
  M: ({ C, T }) => ({ C, T }),
  S: ({ C, text }) => ({ C, T: text }),
  W: ({ C, T }) => ({ C, T }),
};

/** The bare body with which an item is sent again or forwarded. */
export const getMessageBodyFromWithBody: ToBody = (item) =>
  (ofKind(toBody, item.video ? MESSAGE_CATE_V : item.C) ?? toText)(item);
