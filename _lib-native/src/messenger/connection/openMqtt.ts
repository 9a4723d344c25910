import { getAppConfigWithMqtt } from "../../config/appConfig";
import { log } from "../../log/log";
import { readDeviceId } from "../../platform/deviceId";
import { createMqttClient, type MqttClient } from "../../platform/mqttClient";
import { setChatConnected } from "./chatStatus";
import { afterConnect } from "./connectSequence";
import { receivePacket } from "./dispatch";
import { failureText } from "./failureText";
import { getMqttDataAtom, setMqttDataAtom } from "./mqttData";
import { reconnectAfterLoss, stopReconnecting } from "./reconnect";
import { TOPIC_MEMBER_COMMAND_PREFIX, TOPIC_MEMBER_MESSAGE_PREFIX } from "./topics";

/** Rises with every open and close, so that a set-up which takes its time can tell it is outdated. */
let newest = 0;
let isSettingUp = false;

const isCurrent = (client: MqttClient) => getMqttDataAtom().mqttClient === client;

/**
 * Opens the connection of a member, by chat id and chat password, and gives the client id. A second
 * call for the same member joins the first, unless that one failed before it had a client.
 */
export async function openMqtt(
  nabriId: string | undefined,
  password: string | undefined,
): Promise<string | undefined> {
  const before = getMqttDataAtom();
  const isOpen = before.nabriId === nabriId && (before.mqttClient || isSettingUp);
  if (!nabriId || isOpen) return before.clientId;

  const turn = ++newest;
  isSettingUp = true;
  try {
    setMqttDataAtom({ nabriId });
    if (before.mqttClient) await closeMqttServer(before.mqttClient);
    const subscribeTopic = TOPIC_MEMBER_MESSAGE_PREFIX + nabriId;
    const publishTopic = TOPIC_MEMBER_COMMAND_PREFIX + nabriId;
    const clientId = readDeviceId();
    const config = await getAppConfigWithMqtt();
    const client = await createMqttClient({
      clientId,
      protocol: config.mqttProtocol,
      host: config.mqttHost,
      port: config.mqttPort,
      username: nabriId,
      password: password ?? "",
      ca: config.mqttCa,
      path: "/mqtt",
      automaticReconnect: true,
    });
    if (turn !== newest) return undefined;
    setMqttDataAtom({ clientId, nabriId, publishTopic, subscribeTopic, mqttClient: client });
    isSettingUp = false;

    client.onConnect(() => isCurrent(client) && afterConnect(client, subscribeTopic));
    client.onMessage(({ base64Message }) => isCurrent(client) && receivePacket(base64Message));
    client.onDisconnect(() => isCurrent(client) && afterLoss(client));
    try {
      await client.connect();
    } catch (failure) {
      if (!isCurrent(client)) return undefined;
      log.error("mqtt", "Mqtt连接失败", failureText(failure));
    }
    log.info("mqtt", "Mqtt打开成功%s", clientId);
    return clientId;
  } finally {
    if (turn === newest) isSettingUp = false;
  }
}

function afterLoss(client: MqttClient): void {
  setChatConnected(false);
  log.info("mqtt", "聊天服务器连接断开");
  log.info("mqtt", "意外断开，尝试重连...");
  reconnectAfterLoss(client);
}

/** Closes the connection and gives its client id, or nothing when none was open. */
export async function closeMqtt(): Promise<string | undefined> {
  newest++;
  isSettingUp = false;
  const { clientId, mqttClient } = getMqttDataAtom();
  setMqttDataAtom({});
  if (mqttClient) await closeMqttServer(mqttClient);
  if (clientId) log.info("mqtt", "Mqtt关闭成功%s", clientId);
  else log.info("mqtt", "Mqtt已关闭");
  return clientId;
}

async function closeMqttServer(client: MqttClient): Promise<void> {
  stopReconnecting();
  setChatConnected(false);
  try {
    await client.close();
  } catch (failure) {
    log.error("mqtt", "Mqtt关闭失败", failureText(failure));
  }
}
