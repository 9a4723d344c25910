/*
 * Keeps the last reply for the message list. Viewing or deleting a message has no handler here, so
 * the list stays as it was until it is loaded again.
 */
import { createSlice, type Reply } from "../createSlice";

export const MESSAGE_LIST = "MESSAGE_LIST";
export const MESSAGE_VIEW = "MESSAGE_VIEW";
export const MESSAGE_DELETE = "MESSAGE_DELETE";

export interface MessageState {
  messageList: Reply;
  messageView: Reply;
  messageDelete: Reply;
}

export const message = createSlice<MessageState>(
  { messageList: {}, messageView: {}, messageDelete: {} },
  { [MESSAGE_LIST]: (reply) => ({ messageList: reply }) },
);
