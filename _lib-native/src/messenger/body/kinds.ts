/** Kind letters of a message body, shared with every other client of the chat server. */
export const MESSAGE_CATE_T = "T";
export const MESSAGE_CATE_L = "L";
export const MESSAGE_CATE_P = "P";
export const MESSAGE_CATE_V = "V";
export const MESSAGE_CATE_A = "A";
export const MESSAGE_CATE_R = "R";
export const MESSAGE_CATE_B = "B";
export const MESSAGE_CATE_U = "U";
export const MESSAGE_CATE_M = "M";
export const MESSAGE_CATE_S = "S";
export const MESSAGE_CATE_W = "W";

/**
 * What a message can be. All that differs by kind stands in tables over these, each beside its use: a
 * new letter here compiles once every table has an entry for it.
 */
export type MessageKind =
  | typeof MESSAGE_CATE_T
  | typeof MESSAGE_CATE_L
  | typeof MESSAGE_CATE_P
  | typeof MESSAGE_CATE_V
  | typeof MESSAGE_CATE_A
  | typeof MESSAGE_CATE_R
  | typeof MESSAGE_CATE_B
  | typeof MESSAGE_CATE_U
  | typeof MESSAGE_CATE_M
  | typeof MESSAGE_CATE_S
  | typeof MESSAGE_CATE_W;

/** A kind's entry; nothing for a letter that this version does not know, or for none. */
export const ofKind = <Entry>(
  table: Record<MessageKind, Entry>,
  kind: string | undefined,
): Entry | undefined =>
  kind !== undefined && Object.hasOwn(table, kind) ? table[kind as MessageKind] : undefined;

/** Long-press actions; a body's `FH` lists the ones that it takes away. */
export const FH_COPY = "C";
export const FH_FORWARD = "F";
export const FH_FAVORITE = "S";
export const FH_REMOVE = "R";
export const FH_EXPOSE = "E";
export const FH_DOWNLOAD = "D";
