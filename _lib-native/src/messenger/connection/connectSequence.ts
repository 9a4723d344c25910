/*
 * Brings the phone up to date once the chat broker is reached. It subscribes first, then asks for
 * rosters, groups and message history, reports the device and repeats deletions that were not
 * confirmed as sent. The requests are not awaited, and a step that throws inside a guard is logged
 * without stopping those after it.
 */
import { getDeviceInfo } from "../../config/edition";
import { log } from "../../log/log";
import { deviceModel } from "../../platform/deviceModel";
import type { MqttClient } from "../../platform/mqttClient";
import { setChatConnected } from "./chatStatus";
import { sendDeletionsAgain } from "../body/deletions";
import { forgetUnknown } from "../requests/refreshRoster";
import { countConnection } from "./connections";
import { failureText } from "./failureText";
import { connectionHandlers } from "./handlers";
import { getNabriId } from "./mqttData";
import { ownDeviceRequest } from "./ownRequest";
import { publish } from "./publish";
import { setReconnectAttempts } from "./reconnect";
import { isSystemAccount } from "./systemAccount";

const FIRST_PAGE = 10;

/** Runs at every connection, the first and each later one: all that may have been missed is asked for. */
export function afterConnect(client: MqttClient, subscribeTopic: string): void {
  setChatConnected(true);
  setReconnectAttempts(-1);
  log.info("mqtt", "聊天服务器连接成功");
  try {
    client.subscribe(subscribeTopic);
  } catch (failure) {
    // A failed subscription is only logged; the requests below still go out.
    log.error("mqtt", "订阅消息失败", failureText(failure));
  }
  forgetUnknown();
  const self = getNabriId();

  if (!isSystemAccount(self)) {
    void publish({ memberRosterQueryRequest: { ...ownDeviceRequest(), count: FIRST_PAGE } });
  }
  void publish({ groupQueryRequest: { ...ownDeviceRequest(), count: FIRST_PAGE } });
  // The handlers are looked up inside the guard, so a failure of the lookup itself is caught as
  // well.
  guarded(() => connectionHandlers().enableHistoryMessage(publish));
  void publish({
    deviceInfoRequest: {
      ...ownDeviceRequest(),
      ...deviceModel,
      platform: getDeviceInfo().platform,
    },
  });
  guarded(() => connectionHandlers().refreshRoster(self, publish));
  guarded(sendDeletionsAgain);
  countConnection();
}

/**
 * Catches what a step throws while it runs. A promise that it returns is not awaited, so a later
 * rejection does not arrive here.
 */
function guarded(step: () => unknown): void {
  try {
    step();
  } catch (failure) {
    log.error("mqtt", "连接后的请求失败", failureText(failure));
  }
}
