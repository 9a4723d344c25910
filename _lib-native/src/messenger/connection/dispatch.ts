/*
 * Turns each incoming message of the chat server into at most one handler call. openMqtt passes on
 * the messages of the current client; receivePacket decodes the text, and dispatch picks the reply
 * and hands it over together with `publish`, so that a handler can send follow-up requests. A
 * packet without a known reply passes silently, while one that fails is logged and dropped.
 */
import { log } from "../../log/log";
import { decodePacket } from "../protocol/packetText";
import type { MqttPacket } from "../protocol/packets.generated";
import { failureText } from "./failureText";
import { connectionHandlers } from "./handlers";
import { publish } from "./publish";

/** The first reply that a packet holds, in this order, is the one that counts. */
function dispatch(packet: MqttPacket): void {
  // Looked up for each packet, so handlers set later apply from the next one on. It throws when
  // none are set, which receivePacket logs like any other failure.
  const to = connectionHandlers();
  // Tests for presence, not content: an empty reply object is truthy and still reaches its
  // handler. Moving a branch changes which reply wins in a packet that holds several.
  if (packet.deviceInfoResponse) {
    log.info("mqtt", "deviceInfoResponse");
    to.enableDeviceInfo(publish, packet.deviceInfoResponse);
  } else if (packet.groupQueryResponses) {
    log.info("mqtt", "groupQueryResponses");
    to.receivedGroupQueryResponses(publish, packet.groupQueryResponses);
  } else if (packet.memberMessageResponses) {
    log.info("mqtt", "memberMessageResponses", packet.memberMessageResponses);
    // Here the reply comes before `publish`, unlike in the branches above; the order for each
    // handler is fixed in ConnectionHandlers.
    to.receivedMemberMessageResponses(packet.memberMessageResponses, publish);
  } else if (packet.memberRosterQueryResponses) {
    log.info("mqtt", "memberRosterQueryResponses");
    to.receivedRosterQueryResponses(packet.memberRosterQueryResponses, publish);
  } else if (packet.memberRosterResponse) {
    log.info("mqtt", "memberRosterResponse", packet.memberRosterResponse);
    to.receivedRosterResponses(packet.memberRosterResponse, publish);
  } else if (packet.historyMemberMessageResponse) {
    log.info("mqtt", "historyMemberMessageResponse");
    to.receivedHistoryMemberMessageResponses(packet.historyMemberMessageResponse, publish);
  } else if (packet.queryMomentInfoResponse) {
    log.info("mqtt", "queryMomentInfoResponse");
    to.receivedQueryMementResponses(packet.queryMomentInfoResponse, publish);
  } else if (packet.momentInfoResponse) {
    log.info("mqtt", "momentInfoResponse");
    to.receivedMementInfoResponses(packet.momentInfoResponse, publish);
  } else if (packet.momentActionResponse) {
    log.info("mqtt", "momentActionResponse");
    to.receivedMementActionResponses(packet.momentActionResponse, publish);
  } else if (packet.momentVelkoResponse) {
    log.info("mqtt", "momentVelkoResponse");
    to.receivedMementVelkoResponses(packet.momentVelkoResponse, publish);
  } else if (packet.groupConfigResponse) {
    log.info("mqtt", "groupConfigResponse", packet.groupConfigResponse);
    to.receiveGroupConfigResponse(publish, packet.groupConfigResponse);
  } else if (packet.groupMemberQueryResponses) {
    log.info("mqtt", "groupMemberQueryResponses:");
    to.receiveGroupMemberQueryResponse(publish, packet.groupMemberQueryResponses);
  } else if (packet.recommendUserResponse) {
    log.info("mqtt", "recommendUserResponse");
    to.receivedRecommendUserResponse(publish, packet.recommendUserResponse);
  }
}

/** A packet that nobody can read or handle must not stop the ones after it. */
export function receivePacket(base64Message: string): void {
  // Covers decoding, the lookup of the handlers and whatever a handler throws before it returns; a
  // promise that it returns is not awaited.
  try {
    dispatch(decodePacket(base64Message));
  } catch (failure) {
    log.error("mqtt", "收到的请求不能解析", failureText(failure));
  }
}
