import { connect, MqttClient as Connection } from "mqtt";

import type { MqttClientOptions } from "./mqttClient";
import { connectionSettings } from "./mqttSettings";
import { openTlsStream } from "./tlsStream";

/** Starts one connection to the broker, over TLS or over a secure WebSocket. */
export function dialBroker(options: MqttClientOptions): Connection {
  const { protocol, host, port, path, ca } = options;
  const settings = connectionSettings(options);
  return protocol === "wss"
    ? connect(`wss://${host}:${port}${path}`, settings)
    : new Connection(() => openTlsStream({ host, port, ca }), settings);
}
