import { base64Decode, base64Encode } from "@bufbuild/protobuf/wire";
import type { MqttClient as Connection } from "mqtt";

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
  /** Connects again by itself after a loss, for as long as the client is not closed. */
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

/** Whether the wire carries the base64 text itself, or the bytes that it stands for. */
const WIRE_CARRIES_TEXT = false;
const CLOSE_LIMIT = 3000;
const FIRST_RETRY = 1000;
const LONGEST_RETRY = 60_000;
const notConnected = "not connected";

// The package takes any bytes, though its types ask for Node's.
const toWire = (text: string) => (WIRE_CARRIES_TEXT ? text : (base64Decode(text) as Buffer));
const fromWire = (payload: Uint8Array) =>
  WIRE_CARRIES_TEXT ? new TextDecoder().decode(payload) : base64Encode(payload);

/**
 * Every connection gets a client of the package for itself. One that lived on would keep what is
 * published offline and send it later, and report a loss after each failed attempt.
 */
export async function createMqttClient(options: MqttClientOptions): Promise<MqttClient> {
  const { dialBroker } = await import("./mqttTransport");

  let whenConnected = () => {};
  let whenLost = () => {};
  let whenMessage: (message: MqttMessage) => void = () => {};

  let connection: Connection | undefined;
  let attempt: Promise<void> | undefined;
  let closed = false;
  let failures = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;
  const unanswered = new Set<(reason: string) => void>();

  function connect(): Promise<void> {
    if (closed) return Promise.reject(notConnected);
    attempt ??= new Promise((resolve, reject) => {
      clearTimeout(retry);
      let isUp = false;
      let failure: unknown = notConnected;
      const dialled = dialBroker(options);
      connection = dialled;
      dialled.on("connect", () => {
        if (closed) return;
        isUp = true;
        failures = 0;
        whenConnected();
        resolve();
      });
      dialled.on("message", (topic, payload) => {
        if (!closed) whenMessage({ topic, base64Message: fromWire(payload) });
      });
      dialled.on("error", (error) => {
        failure = error;
        dialled.end(true);
      });
      dialled.once("close", () => {
        connection = undefined;
        attempt = undefined;
        for (const refuse of unanswered) refuse(notConnected);
        unanswered.clear();
        if (!isUp) reject(failure);
        if (closed) return;
        if (options.automaticReconnect) connectLater();
        if (isUp) whenLost();
      });
    });
    return attempt;
  }

  function connectLater(): void {
    const delay = Math.min(FIRST_RETRY * 2 ** failures++, LONGEST_RETRY);
    clearTimeout(retry);
    retry = setTimeout(() => void connect().catch(() => undefined), delay);
  }

  return {
    connect,
    async close() {
      closed = true;
      clearTimeout(retry);
      const last = connection;
      if (!last) return;
      let limit: ReturnType<typeof setTimeout> | undefined;
      await Promise.race([
        new Promise<void>((done) => last.end(!last.connected, {}, () => done())),
        new Promise<void>((done) => (limit = setTimeout(done, CLOSE_LIMIT))),
      ]);
      clearTimeout(limit);
      last.stream.destroy();
    },
    subscribe: (topic) => void connection?.subscribe(topic, { qos: 1 }, () => undefined),
    publish(topic, base64Message) {
      const current = connection;
      if (!current?.connected || closed) return Promise.reject(notConnected);
      return new Promise((resolve, reject) => {
        unanswered.add(reject);
        current.publish(topic, toWire(base64Message), { qos: 1 }, (failure) => {
          unanswered.delete(reject);
          if (failure) reject(failure);
          else resolve();
        });
      });
    },
    onConnect: (handler) => void (whenConnected = handler),
    onMessage: (handler) => void (whenMessage = handler),
    onDisconnect: (handler) => void (whenLost = handler),
  };
}
