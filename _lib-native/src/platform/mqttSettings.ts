import type { IClientOptions } from "mqtt";

import type { MqttClientOptions } from "./mqttClient";

/** MQTT 3.1.1 with a clean session; what comes after a loss is decided by the caller. */
export const connectionSettings = (options: MqttClientOptions): IClientOptions => ({
  clientId: options.clientId,
  username: options.username,
  password: options.password,
  protocolVersion: 4,
  clean: true,
  keepalive: 60,
  reconnectPeriod: 0,
  connectTimeout: 20_000,
});
