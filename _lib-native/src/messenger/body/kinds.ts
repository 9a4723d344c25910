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

/** Long-press actions; a body's `FH` lists the ones that it takes away. */
export const FH_COPY = "C";
export const FH_FORWARD = "F";
export const FH_FAVORITE = "S";
export const FH_REMOVE = "R";
export const FH_EXPOSE = "E";
export const FH_DOWNLOAD = "D";
