export interface MqttClientOptions {
  clientId: string;
  protocol: "mqtts" | "wss";
  host: string;
  port: number;
  username: string;
  password: string;
  /** The certificate, as PEM text, that the broker's must chain to. */
  ca?: string;
  path: string;
  automaticReconnect: boolean;
}

export interface MqttMessage {
  topic: string;
  base64Message: string;
}

/** One client of the broker; payloads pass as base64 text. */
export interface MqttClient {
  /** Joins a connection that is up or under way. */
  connect: () => Promise<void>;
  /** Nothing is reported from here on; it takes 3 s at most. */
  close: () => Promise<void>;
  subscribe: (topic: string) => void;
  /** Rejects with the bare text "not connected" where there is no connection. */
  publish: (topic: string, base64Message: string) => Promise<void>;
  onConnect: (handler: () => void) => void;
  onMessage: (handler: (message: MqttMessage) => void) => void;
  onDisconnect: (handler: () => void) => void;
}
