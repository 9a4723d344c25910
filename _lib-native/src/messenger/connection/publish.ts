import { log } from "../../log/log";
import { encodePacket } from "../protocol/packetText";
import type { MqttPacket } from "../protocol/packets.generated";
import { failureText } from "./failureText";
import { getMqttDataAtom } from "./mqttData";
import { reconnectAfterLoss } from "./reconnect";

/** Sends one packet; its promise never rejects and tells nothing but that the attempt is over. */
export type Publish = (packet: MqttPacket) => Promise<unknown>;

const lostConnection = ["not connected", "已断开连接"];

/**
 * Whether the packet went out, for the few who write down what the server must know. Everything up
 * to the client's own send runs before the first wait, so packets leave in the order of the calls.
 */
export async function sendPacket(packet: MqttPacket): Promise<boolean> {
  const { mqttClient, publishTopic } = getMqttDataAtom();
  if (!mqttClient || !publishTopic) {
    log.warn("mqtt", "Mqtt还没有连接");
    return false;
  }
  log.debug("mqtt", "发送Mqtt消息请求:", packet);
  try {
    await mqttClient.publish(publishTopic, encodePacket(packet));
    return true;
  } catch (failure) {
    log.error("mqtt", "发送Mqtt消息失败", failureText(failure));
    if (lostConnection.includes(String(failure))) {
      log.info("mqtt", "发送Mqtt失败后, 重新连接");
      reconnectAfterLoss(mqttClient);
    }
    return false;
  }
}

export const publish: Publish = async (packet) => {
  await sendPacket(packet);
};
