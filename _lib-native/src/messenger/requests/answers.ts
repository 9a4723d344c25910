import { log } from "../../log/log";
import { getNabriId } from "../connection/mqttData";
import { ownRequest } from "../connection/ownRequest";
import { sendPacket } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import type { MqttPacket } from "../protocol/packets.generated";
import { flushSubscriptionList } from "./flushSubscriptions";
import type { SubscriptionItem } from "./subscriptionList";

/** Sends an answer and, once the server has it, notes it on the request. */
async function answer(packet: MqttPacket, rosterId: string, result: string): Promise<boolean> {
  // By the time the packet is out, another member's database may be open.
  const database = databaseCallback((open) => open);
  const isSent = await sendPacket(packet);
  if (!isSent || !database || database.isClosed) return false;
  database.update("Subscription", { rosterId, result: null }, { result });
  void flushSubscriptionList();
  return true;
}

async function answerFriend(request: SubscriptionItem, agree: boolean): Promise<void> {
  const self = getNabriId();
  const { rosterId } = request;
  const verb = agree ? "同意" : "拒绝";
  log.info("subscription", `点击${verb}好友请求`, JSON.stringify(request));
  const type = agree ? "agreeSubscribeRoster" : "refuseSubscribeRoster";
  const packet = { memberRosterRequest: { ...ownRequest(), friendId: rosterId, type } };
  if (await answer(packet, rosterId, agree ? "agree" : "reject")) {
    log.info("subscription", `${self}${verb}好友${rosterId}申请响应, 并刷新页面清除已审核记录`);
  }
}

async function answerGroup(request: SubscriptionItem, authResult: string): Promise<void> {
  const { rosterId: groupId, groupMemberId = "" } = request;
  await answer(
    {
      groupConfigRequest: {
        ...ownRequest(),
        groupId,
        type: "d",
        authResult,
        members: [groupMemberId],
      },
    },
    `${groupId}_${groupMemberId}`,
    authResult,
  );
}

export const agreeSubscribeRoster = (request: SubscriptionItem) => void answerFriend(request, true);
export const refuseSubscribeRoster = (request: SubscriptionItem) =>
  void answerFriend(request, false);
export const agreeSubscriptionGroupMember = (request: SubscriptionItem) =>
  void answerGroup(request, "agree");
export const refuseSubscriptionGroupMember = (request: SubscriptionItem) =>
  void answerGroup(request, "refuse");
