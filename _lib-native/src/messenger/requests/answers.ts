import { log } from "../../log/log";
import { getNabriId } from "../connection/mqttData";
import { ownRequest } from "../connection/ownRequest";
import { sendPacket } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import type { MqttPacket } from "../protocol/packets.generated";
import { flushSubscriptionList } from "./flushSubscriptions";
import type { SubscriptionItem } from "./subscriptionList";

/** Sends an answer and, once it is out, notes it on the request. Tells whether it is out. */
async function answer(packet: MqttPacket, rosterId: string, result: string): Promise<boolean> {
  // By the time the packet is out, another member's database may be open.
  const database = databaseCallback((open) => open);
  const isSent = await sendPacket(packet);
  if (isSent && database && !database.isClosed) {
    database.update("Subscription", { rosterId, result: null }, { result });
    void flushSubscriptionList();
  }
  return isSent;
}

async function answerFriend(request: SubscriptionItem, agree: boolean): Promise<boolean> {
  const self = getNabriId();
  const { rosterId } = request;
  const verb = agree ? "同意" : "拒绝";
  log.info("subscription", `点击${verb}好友请求`, JSON.stringify(request));
  const type = agree ? "agreeSubscribeRoster" : "refuseSubscribeRoster";
  const packet = { memberRosterRequest: { ...ownRequest(), friendId: rosterId, type } };
  const isSent = await answer(packet, rosterId, agree ? "agree" : "reject");
  if (isSent) {
    log.info("subscription", `${self}${verb}好友${rosterId}申请响应, 并刷新页面清除已审核记录`);
  }
  return isSent;
}

function answerGroup(request: SubscriptionItem, authResult: string): Promise<boolean> {
  const { rosterId: groupId, groupMemberId = "" } = request;
  return answer(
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

// Each tells whether the answer went out: only then is the request done with.
export const agreeSubscribeRoster = (request: SubscriptionItem) => answerFriend(request, true);
export const refuseSubscribeRoster = (request: SubscriptionItem) => answerFriend(request, false);
export const agreeSubscriptionGroupMember = (request: SubscriptionItem) =>
  answerGroup(request, "agree");
export const refuseSubscriptionGroupMember = (request: SubscriptionItem) =>
  answerGroup(request, "refuse");
