import type { MessageBody } from "../../messenger/body/messageBody";

/** A message made from a favourite may hold several pictures. */
export const pictureAddresses = ({ P = "" }: Pick<MessageBody, "P">): string[] =>
  P.startsWith("http") ? P.split(",").filter(Boolean) : [P];
