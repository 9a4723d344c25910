/*
 * Drives createMqttClient against the test world's broker, through the phone's transport and the
 * browser's. One login supplies the credentials in `options`, from which `open` builds a client
 * with each test's own changes. The shared `client` lets the clean-up close it, which also ends
 * its reconnecting.
 */
import type { ConnectionOptions, TLSSocket } from "node:tls";

import { directChat } from "../../../test/chat";
import { logIn, world } from "../../../test/world";
import { createMqttClient, type MqttClient, type MqttClientOptions } from "./mqttClient";

/**
 * Read at every dial, so a reconnect uses the chosen transport too. Jest moves the mocks above the
 * imports and lets their factories use outer variables only if the names begin with "mock".
 */
let mockDevice: "phone" | "browser" = "phone";
jest.mock("./mqttTransport", () => ({
  dialBroker: (options: MqttClientOptions) =>
    jest
      .requireActual(mockDevice === "phone" ? "./mqttTransport" : "./mqttTransport.web")
      .dialBroker(options),
}));

/** Node's own TLS in place of the phone's. */
let mockSocket: TLSSocket;
jest.mock("./tlsStream", () => jest.requireActual("./tlsStream"));
jest.mock("react-native-tcp-socket", () => {
  const { connect } = jest.requireActual<typeof import("node:tls")>("node:tls");
  const connectTLS = (to: ConnectionOptions) => (mockSocket = connect(to));
  return { __esModule: true, default: { connectTLS } };
});

let options: MqttClientOptions;
let client: MqttClient | undefined;

async function open(more: Partial<MqttClientOptions> = {}): Promise<MqttClient> {
  client = await createMqttClient({ ...options, ...more });
  return client;
}

beforeAll(async () => {
  await logIn();
  const { getCurrentUserLogin } = jest.requireActual<typeof import("lib-native")>("lib-native");
  const user = (await getCurrentUserLogin()) as { nabriId: string; nabriPassword: string };
  options = {
    clientId: "phone-1",
    protocol: "mqtts",
    host: "localhost",
    port: world.mqttPort,
    username: user.nabriId,
    password: user.nabriPassword,
    ca: world.mqttCa,
    path: "/mqtt",
    automaticReconnect: true,
  };
});
afterEach(() => client?.close());

const command = () => `member/command/${options.username}`;
/** A device report, which the server answers. */
const report = "qgEICgExKgNhYmM=";

describe.each(["phone", "browser"] as const)("in a %s", (device) => {
  beforeEach(() => void (mockDevice = device));
  // The tests after this block never set the device and count on the phone's.
  afterEach(() => void (mockDevice = "phone"));

  it("carries packets both ways, and comes back after a loss, which it reports once", async () => {
    const { connect, subscribe, publish, onConnect, onMessage, onDisconnect } = await open();
    const seen: string[] = [];
    // Holds one waiter for each event, so `until` has to be called before the event can happen; a
    // later call for the same event replaces the earlier.
    const next = new Map<string, () => void>();
    const until = (event: string) => new Promise<void>((resolve) => next.set(event, resolve));
    const note = (event: string) => {
      seen.push(event);
      next.get(event)?.();
    };
    // Each connection is a new client without subscriptions, so subscribing here is what restores
    // them after a loss.
    onConnect(() => {
      subscribe(`member/message/${options.username}`);
      note("connect");
    });
    onDisconnect(() => note("loss"));
    onMessage(({ base64Message }) => note(base64Message));

    // The second call joins the first attempt, which is why "connect" is seen once.
    await Promise.all([connect(), connect()]);
    // Set up before publishing, as the answer may arrive before `publish` resolves.
    const answered = until("sgEICgExKgNhYmM=");
    await publish(command(), report);
    await answered;
    expect(seen).toEqual(["connect", "sgEICgExKgNhYmM="]);

    // Both waiters stand before the cut. The first retry comes 1000 ms after the loss, which
    // leaves time to see a publish refused in between.
    const [lost, back] = [until("loss"), until("connect")];
    await directChat({ cut: true });
    await lost;
    // Nothing is kept for later: whoever publishes hears at once that there is no connection.
    await expect(publish(command(), report)).rejects.toBe("not connected");
    await back;
    expect(seen.slice(2)).toEqual(["loss", "connect"]);
  });
});

// The changes are functions because `otherCertificate` is a constant set further down; reading it
// while the table is built would throw.
it.each([
  ["another certificate", () => ({ ca: otherCertificate }), /certificate/],
  ["a wrong password", () => ({ password: "guess" }), /refused/],
])("does not connect with %s", async (_, more, reason) => {
  const { connect, publish } = await open(more());
  await expect(connect()).rejects.toThrow(reason);
  // The failed attempt leaves a retry pending, but no connection is up, so the refusal is
  // immediate.
  await expect(publish(command(), report)).rejects.toBe("not connected");
});

it("sends each packet in one piece", async () => {
  const { connect, publish } = await open();
  await connect();
  // Spied on only now, so that the handshake's writes are not counted. `publish` resolves on the
  // broker's acknowledgement, by which time the whole packet has been written.
  const write = jest.spyOn(mockSocket, "write");
  await publish(command(), report);
  expect(write).toHaveBeenCalledTimes(1);
});

it("stays closed", async () => {
  const { connect, close, onConnect } = await open();
  const connected = jest.fn();
  onConnect(connected);
  await connect();
  await close();
  // After `close` even an explicit `connect` is refused without dialling, so the handler's count
  // stays at one.
  await expect(connect()).rejects.toBe("not connected");
  expect(connected).toHaveBeenCalledTimes(1);
});

const otherCertificate = `-----BEGIN CERTIFICATE-----
MIIBfjCCASOgAwIBAgIUe6NFKN9s1/fjN1yp5ajgt/OcaVMwCgYIKoZIzj0EAwIw
FDESMBAGA1UEAwwJbG9jYWxob3N0MB4XDTI3MDEwMTAzMjgxNVoXDTM2MTIyOTAz
MjgxNVowFDESMBAGA1UEAwwJbG9jYWxob3N0MFkwEwYHKoZIzj0CAQYIKoZIzj0D
AQcDQgAEH9GBIGJqoLXNySIlXW35IYJ+69DxurfASgkYwQLEMlAsFNTB4GgwEab1
hKLEeum94QnvrFT13wCcpOdrIQ5KpKNTMFEwHQYDVR0OBBYEFGM1fGjqBvEKu+hp
P6xX1zYrz+G7MB8GA1UdIwQYMBaAFGM1fGjqBvEKu+hpP6xX1zYrz+G7MA8GA1Ud
EwEB/wQFMAMBAf8wCgYIKoZIzj0EAwIDSQAwRgIhAMyXD1DTZjjmNyu8JtSH8E1u
BwQncwsmntyhNLNhrQznAiEA2T0vwu0kYScEQF/yeZg+8mG7Mzfi79n6TD4GFs7e
9tc=
-----END CERTIFICATE-----`;
