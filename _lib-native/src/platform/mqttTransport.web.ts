import { connect, type MqttClient as Connection } from "mqtt";

import { buildSettings } from "./buildSettings";
import type { MqttClientOptions } from "./mqttClient";
import { connectionSettings } from "./mqttSettings";

/** A browser has WebSockets only, and the broker keeps one address for them. */
export const dialBroker = (options: MqttClientOptions): Connection =>
  connect(buildSettings.mqttBrowserUrl, connectionSettings(options));
