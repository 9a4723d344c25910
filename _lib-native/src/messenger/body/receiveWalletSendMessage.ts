import { getNabriId } from "../connection/mqttData";
import type { Publish } from "../connection/publish";
import { newObjectId } from "../database/objectId";
import { MESSAGE_CATE_R } from "./kinds";

/** Tells who granted a red packet that the member has received it; nothing is stored. */
export function receiveWalletSendMessage(
  toId: string,
  channelId: string,
  walletId: string | number,
  publish: Publish,
): void {
  void publish({
    memberMessageRequest: {
      clientId: newObjectId(),
      fromId: getNabriId() ?? "0",
      toId,
      channelId,
      channelType: "S",
      body: JSON.stringify({ C: MESSAGE_CATE_R, I: walletId, T: "receive" }),
    },
  });
}
