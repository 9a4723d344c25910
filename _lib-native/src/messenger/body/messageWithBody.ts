import { isZh } from "../../i18n/locale";
import type { Message } from "../database/rows";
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
  MESSAGE_CATE_W,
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

/** The bare body with which an item is sent again or forwarded. */
export function getMessageBodyFromWithBody(item: Partial<MessageWithBody>): MessageBody {
  const { C, T, TN, BH } = item;
  if (C === MESSAGE_CATE_S) return { C, T: item.text };
  if (C === MESSAGE_CATE_M) return { C, T };
  if (item.video) return { C: MESSAGE_CATE_V, V: item.V, TN, BH };
  if (C === MESSAGE_CATE_A) return { C, A: item.A, L: item.L || 0 };
  if (C === MESSAGE_CATE_P) return { C, P: item.image, TN, BH };
  // Other phones open these three by `T`.
  if (C === MESSAGE_CATE_R) return { C, I: item.wallet, ...(T ? { T } : {}) };
  if (C === MESSAGE_CATE_B) return { C, B: item.B, ...(T ? { T } : {}) };
  if (C === MESSAGE_CATE_U) return { C, U: item.U, ...(T ? { T } : {}) };
  if (C === MESSAGE_CATE_W) return { C, T };
  return { C: MESSAGE_CATE_T, T: item.text };
}
