/*
 * Checks the order in which bootSystem and shutSystem open and close databases, connect and
 * disconnect the broker client and run the flushes. Client and database files are wrapped so that
 * they write to one shared log, `events`, which the tests compare. Boots are fired without
 * waiting, and `settled` then waits for the work to finish. Each test starts with an empty log,
 * working files and a broker that closes at once.
 */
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

/**
 * Kept before the spy takes its place; calling it through `sqlite` inside the mock would call the
 * mock itself.
 */
const openFile = sqlite.openSqliteFile;
/** What every database file answers to anything, if it fails. */
let failure: Error | undefined;

beforeEach(() => {
  // Emptied in place, because the client mock writes to this same array through mockNetwork.
  events.length = 0;
  failure = undefined;
  mockNetwork.closing = Promise.resolve();
  jest.spyOn(sqlite, "openSqliteFile").mockImplementation(async (name) => {
    const isFile = name !== sqlite.inMemory;
    // The process id keeps parallel Jest workers off each other's files, while the log keeps the
    // plain name.
    const file = await openFile(isFile ? `${name}-${process.pid}` : name);
    events.push(`open ${name}`);
    return {
      ...file,
      prepare(sql) {
        if (isFile && failure) throw failure;
        return file.prepare(sql);
      },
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
  // Nobody by this name has a messenger, so nothing is shut; the wait itself is what counts, and
  // setImmediate gives pending promises a further turn.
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
  // The flushes find no name in the holder because it is emptied before they run, and the file
  // closes after them.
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
  // Chat-4 may or may not get as far as opening. If it does, opens 4 and 5 match closes 3 and 4;
  // if not, open 5 matches close 3.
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
  // Broker and flush both hang. After 3000 ms the holder is already empty, and by 6000 ms in all
  // the logout has ended.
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
  // This logout ends although the turn has not come, and member 1 never opens anything; only
  // member 2 is left when the turn is free.
  await shutSystem("1", false);
  boot("2");
  await new Promise(setImmediate);
  expect(events).toEqual([]);
  closeFirst();
  await new Promise(setImmediate);
  expect(events).toEqual(["open chat-2", "connect chat2"]);
  await shutSystem("2", false);
});

test.each([
  ["is damaged gives way to a new one", "file is not a database", ["delete chat-6", "open chat-6"]],
  ["does not open is replaced by the memory", "unable to open database file", ["open :memory:"]],
])("a database that %s", async (_, reason, expected) => {
  jest.spyOn(sqlite, "deleteSqliteFile").mockImplementation(async (name) => {
    events.push(`delete ${name}`);
  });
  // The failed first attempt leaves no open event, since that is logged only after a file has
  // opened. What follows is either the deletion and a second try, or :memory:.
  jest.mocked(sqlite.openSqliteFile).mockRejectedValueOnce(new Error(reason));
  boot("6");
  await settled();
  expect(events).toEqual([...expected, "connect chat6"]);
  expect(getRealmData().realm?.count("Message", {})).toBe(0);
  await shutSystem("6", false);
});

test("when the disk fails under the messenger, it begins anew with what the server has", async () => {
  boot("7");
  await settled();
  events.length = 0;
  failure = new Error("Error code 13: database or disk is full");
  // Both reads fail, yet the log below shows one restart. The failure noted for chat-7 is not
  // damage, so reopening skips the file and goes straight to :memory:, whose statements the mock
  // lets through.
  expect(() => getRealmData().realm!.count("Roster", { type: "G" })).toThrow("full");
  expect(() => getRealmData().realm!.count("Roster", { type: "P" })).toThrow("full");
  await settled();
  expect(events).toEqual([
    "disconnect chat7",
    "flush with undefined",
    "close chat-7",
    "open :memory:",
    "connect chat7",
  ]);
  expect(getRealmData().realm?.count("Roster", { type: "G" })).toBe(0);
  await shutSystem("7", false);
});
