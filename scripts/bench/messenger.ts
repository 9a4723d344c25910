import { createRequire } from "node:module";
import { performance } from "node:perf_hooks";
import { setTimeout } from "node:timers/promises";

import { QueryObserver } from "@tanstack/query-core";

import type { Store } from "../../_lib-native/src/messenger/database/store";
import type { MemberMessageResponse } from "../../_lib-native/src/messenger/protocol/packets.generated";
import { median } from "./median";
import { standInForPhone } from "./phoneStandIn";

/**
 * A type alone, which is erased and loads nothing. A plain import would load the engine before the
 * phone is stood in for.
 */
type Engine = typeof import("./messengerEngine");

const messageCount = 10_000;
const chatCount = 50;
const pageSize = 10;
const rounds = 9;
const self = "1000";

const chatId = (number: number) => String(2000 + number);

/**
 * Messages lie one second apart and end a second before now. The factor 7919 shares no divisor
 * with 50 or 10, so neighbouring messages fall into different chats and all chats get equally
 * many: with 50 chats the order begins 0, 19, 38, 7, and 10,000 messages give 200 to each.
 */
function conversation(engine: Engine, count: number, chats: number): MemberMessageResponse[] {
  const start = Date.now() - count * 1000;
  return Array.from({ length: count }, (_, number) => {
    const friend = chatId((number * 7919) % chats);
    return {
      serverId: engine.newObjectId(),
      clientId: engine.newObjectId(),
      createdTime: String(start + number * 1000),
      fromId: friend,
      toId: self,
      channelId: friend,
      channelType: "P",
      body: JSON.stringify({ C: "T", T: `ราคาเท่าไหร่คะ สนใจสินค้าชิ้นที่ ${number}` }),
      deleted: false,
    };
  });
}

/** The history as the broker delivers it, in the pages that the app asks for. */
function historyPackets({ MqttPacket }: Engine, messages: MemberMessageResponse[]): string[] {
  const pages: string[] = [];
  // 10,000 messages make 1,000 packets. The last begins at 9,990, where `hasNext` turns false.
  for (let first = 0; first < messages.length; first += pageSize) {
    const historyMemberMessageResponse = {
      requestId: "",
      memberId: self,
      deviceId: "bench",
      hasNext: first + pageSize < messages.length,
      memberMessageResponse: messages.slice(first, first + pageSize),
    };
    const bytes = MqttPacket.encode({ historyMemberMessageResponse }).finish();
    pages.push(Buffer.from(bytes).toString("base64"));
  }
  return pages;
}

/**
 * Milliseconds of work from the packets to the rows and to a chat list and an unread total on screen.
 * What the app puts off counts too; only its waiting does not.
 */
async function syncHistory(engine: Engine, name: string, packets: string[]): Promise<number> {
  const realm = await engine.openStore(name);
  engine.setRealmData({ name, realm });
  // The friends are written before the clock starts, so the figure covers the messages alone.
  realm.write(() => {
    for (let number = 0; number < chatCount; number += 1) {
      const rosterId = chatId(number);
      realm.upsert("Roster", { rosterId, type: "P", status: "A", nick: `เพื่อน ${number}` });
    }
  });
  const observe = (queryKey: string, queryFn: () => unknown) =>
    new QueryObserver<unknown>(engine.defaultQueryClient, {
      queryKey: [queryKey],
      queryFn: async () => queryFn(),
    });
  const chatList = observe(engine.rosterListQueryKey, engine.rosterListQueryFn);
  const unread = observe(engine.newMessageCountQueryKey, engine.newMessageCountFn);
  // An observer fetches, and fetches again when its query is invalidated, only while something is
  // subscribed to it. The empty listeners play the part of the screen.
  const stops = [chatList, unread].map((observer) => observer.subscribe(() => undefined));

  // The event loop's active time leaves out the time it sits idle, so the 10 ms sleeps below add
  // next to nothing, while work done in timers in between is counted.
  const before = performance.eventLoopUtilization();
  for (const packet of packets) engine.receivePacket(packet);
  // Waits without a time limit for the exact total, so every message of `conversation` has to
  // count as unread.
  while (unread.getCurrentResult().data !== messageCount) await setTimeout(10);
  const { active } = performance.eventLoopUtilization(before);

  const list = chatList.getCurrentResult().data as unknown[];
  if (list.length !== chatCount || realm.count("Message", {}) !== messageCount) {
    throw new Error("The history did not arrive whole.");
  }
  // The order matters: observers stop before their cache is cleared, and the store is let go
  // before it closes. If the cached total of 10,000 stayed, the next round's wait would end at
  // once.
  for (const stop of stops) stop();
  engine.defaultQueryClient.clear();
  engine.setRealmData({});
  await realm.close();
  return active;
}

/** Milliseconds that the database alone needs for the same rows, in a transaction for each packet. */
async function insertBare(
  engine: Engine,
  name: string,
  messages: MemberMessageResponse[],
): Promise<number> {
  const file = await engine.openSqliteFile(name);
  engine.createTables(file);
  // Rows are converted before the clock starts, so that the time is the database's alone.
  const rows = messages.map((message) => {
    const row = engine.memberMessageResponseToMessageRealm(message);
    const { id, serverId, createdTime, channel, fromId, text, body, contentType } = row;
    return [id, serverId!, createdTime.getTime(), channel, fromId, text!, body, contentType];
  });
  const insert = file.prepare(
    "INSERT INTO Message (id, serverId, createdTime, channel, fromId, text, body, contentType) " +
      "VALUES (?, ?, ?, ?, ?, ?, ?, ?)",
  );
  const begin = file.prepare("BEGIN");
  const commit = file.prepare("COMMIT");

  const start = performance.now();
  // Commits after every 10 rows, as many as a packet holds. One large transaction would be far
  // quicker and no fair match for the sync.
  for (let first = 0; first < rows.length; first += pageSize) {
    begin.run([]);
    for (const row of rows.slice(first, first + pageSize)) insert.run(row);
    commit.run([]);
  }
  const time = performance.now() - start;
  await file.close();
  return time;
}

/**
 * Writes straight into the store in one transaction, without packets, since this step is not
 * measured.
 */
async function fill(engine: Engine, name: string, count: number, chats: number): Promise<Store> {
  const store = await engine.openStore(name);
  store.write(() => {
    for (const message of conversation(engine, count, chats)) {
      store.insert("Message", engine.memberMessageResponseToMessageRealm(message));
    }
  });
  return store;
}

/** Milliseconds for opening each chat and paging back once. */
async function readChats(
  engine: Engine,
  name: string,
  realm: Store,
  chats: number,
): Promise<number> {
  engine.setRealmData({ name, realm });
  const start = performance.now();
  for (let number = 0; number < chats; number += 1) {
    // Chats are opened one at a time, because the engine has a single current chat that
    // `fetchPreviousChat` then pages back in.
    await engine.setChat(`P_${chatId(number)}`);
    await engine.fetchPreviousChat();
  }
  return performance.now() - start;
}

/** The messenger's two figures: a history sync beside bare inserts, and large chats beside small ones. */
export async function measureMessenger() {
  const clear = standInForPhone();
  const engine = createRequire(import.meta.url)("./messengerEngine.ts") as Engine;
  engine.startMessenger();
  engine.setMqttDataAtom({ nabriId: self });

  const history = { app: [] as number[], bare: [] as number[] };
  for (let round = 0; round < rounds; round += 1) {
    // Both sides get the same messages, and each round has new database names, so no round finds
    // rows of an earlier one.
    const messages = conversation(engine, messageCount, chatCount);
    history.bare.push(await insertBare(engine, `bare-${round}`, messages));
    history.app.push(
      await syncHistory(engine, `history-${round}`, historyPackets(engine, messages)),
    );
  }

  const chats = 10;
  const few = await fill(engine, "few", 1000, chats);
  const many = await fill(engine, "many", 100_000, chats);
  const reading = { few: [] as number[], many: [] as number[] };
  // Small and large take turns, so a slow spell of the machine touches both.
  for (let round = 0; round < 200; round += 1) {
    reading.few.push(await readChats(engine, "few", few, chats));
    reading.many.push(await readChats(engine, "many", many, chats));
  }
  engine.setRealmData({});
  await few.close();
  await many.close();
  // Deletes the folder of the database files, so it has to follow the closing of the stores.
  clear();

  // The least disturbed round of each, since other programs only ever add to the time.
  const app = Math.min(...history.app);
  const bare = Math.min(...history.bare);
  // A round covers 10 chats, so a median of 30 ms means 3 ms for one chat.
  const small = median(reading.few) / chats;
  const large = median(reading.many) / chats;
  return {
    /** 10,000 messages of 50 chats, in milliseconds. */
    history: { app, bare, ratio: app / bare },
    /** Opening a chat and paging back, with 1,000 and with 100,000 messages, in milliseconds. */
    reading: { small, large, ratio: large / small },
  };
}
