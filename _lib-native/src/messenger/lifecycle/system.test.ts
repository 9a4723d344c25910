import type { MqttClient, MqttClientOptions } from "../../platform/mqttClient";
import * as turns from "../../platform/databaseTurn";
import * as sqlite from "../../platform/sqlite";
import { cells } from "../../cells/cells";
import { getRealmData } from "../database/realmHolder";
import { chatChannelAtom, setChat } from "../messages/chatWindow";
import { setShutDownFlushes } from "./shutDownFlushes";
import { bootSystem, shutSystem } from "./system";

const never = new Promise<void>(() => undefined);

/** What happened, in order; and how long the broker takes. */
const mockNetwork = { events: [] as string[], closing: Promise.resolve() };
const { events } = mockNetwork;

jest.mock("../../platform/mqttClient", () => ({
  createMqttClient: async ({ username }: MqttClientOptions): Promise<Partial<MqttClient>> => {
    mockNetwork.events.push(`connect ${username}`);
    return {
      // Without a network this takes for ever.
      connect: () => new Promise(() => undefined),
      async close() {
        mockNetwork.events.push(`disconnect ${username}`);
        await mockNetwork.closing;
      },
      onConnect() {},
      onMessage() {},
      onDisconnect() {},
    };
  },
}));

const openFile = sqlite.openSqliteFile;

beforeEach(() => {
  events.length = 0;
  mockNetwork.closing = Promise.resolve();
  jest.spyOn(sqlite, "openSqliteFile").mockImplementation(async (name) => {
    const file = await openFile(`${name}-${process.pid}`);
    events.push(`open ${name}`);
    return {
      ...file,
      async close() {
        events.push(`close ${name}`);
        await file.close();
      },
    };
  });
  setShutDownFlushes([async () => void events.push(`flush with ${getRealmData().name}`)]);
});

const boot = (member: string) => void bootSystem(member, false, `chat${member}`, "secret");
/** Passes when the messenger has done all that it was asked for. */
const settled = async () => {
  await shutSystem("nobody", false);
  await new Promise(setImmediate);
};

test("one member's messenger starts once, the database first, and ends in order", async () => {
  boot("1");
  boot("1");
  await settled();
  boot("1");
  await settled();
  expect(events.splice(0)).toEqual(["open chat-1", "connect chat1"]);
  expect(getRealmData()).toMatchObject({ name: "chat-1", realm: { isClosed: false } });

  await setChat("P_5");
  await shutSystem("2", false);
  expect(events).toEqual([]);
  await shutSystem("1", false);
  expect(events).toEqual(["disconnect chat1", "flush with undefined", "close chat-1"]);
  expect(getRealmData()).toEqual({});
  expect(cells.get(chatChannelAtom)).toEqual({});
});

test("whatever is asked meanwhile, the member wanted last is there, after the former one", async () => {
  boot("1");
  boot("2");
  void shutSystem("2", false);
  boot("3");
  await settled();
  expect(events.splice(0)).toEqual(["open chat-3", "connect chat3"]);

  boot("4");
  await new Promise(setImmediate);
  boot("5");
  await settled();
  const opened = events.filter((event) => event.startsWith("open"));
  const closed = events.filter((event) => event.startsWith("close"));
  expect(events.slice(0, 3)).toEqual(["disconnect chat3", "flush with undefined", "close chat-3"]);
  expect(opened.length).toBe(closed.length);
  expect(opened.at(-1)).toBe("open chat-5");
  boot("0");
  await settled();
  expect(events.at(-1)).toBe("close chat-5");
});

test("a logout waits three seconds at most for whatever does not end", async () => {
  boot("1");
  await settled();
  jest.useFakeTimers();
  mockNetwork.closing = never;
  setShutDownFlushes([() => never]);
  let ended = false;
  void shutSystem("1", false).then(() => (ended = true));
  await jest.advanceTimersByTimeAsync(3000);
  expect(getRealmData()).toEqual({});
  await jest.advanceTimersByTimeAsync(3000);
  expect(ended).toBe(true);
  jest.useRealTimers();
});

test("a second tab of the browser waits with everything until the first has closed", async () => {
  let closeFirst = () => {};
  const free = new Promise<void>((resolve) => (closeFirst = resolve));
  jest.spyOn(turns, "databaseTurn").mockReturnValue(free);
  boot("1");
  await new Promise(setImmediate);
  await shutSystem("1", false);
  boot("2");
  await new Promise(setImmediate);
  expect(events).toEqual([]);
  closeFirst();
  await new Promise(setImmediate);
  expect(events).toEqual(["open chat-2", "connect chat2"]);
  await shutSystem("2", false);
});

test("a database that does not open is left alone until the next login", async () => {
  jest.mocked(sqlite.openSqliteFile).mockRejectedValueOnce(new Error("locked"));
  boot("1");
  await settled();
  boot("1");
  await settled();
  expect(getRealmData()).toEqual({ name: "chat-1" });
  expect(events.splice(0)).toEqual(["connect chat1"]);
  await shutSystem("1", false);
  boot("1");
  await settled();
  expect(getRealmData().realm).toBeDefined();
  await shutSystem("1", false);
});
