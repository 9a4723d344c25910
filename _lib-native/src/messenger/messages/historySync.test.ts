/*
 * Plays a phone against a simulated mailbox server and checks that the server's messages end up in
 * the phone's database, whatever breaks a sync off. While say puts a message on the server alone,
 * hear delivers it live, and connect starts a sync whose pages come back through publish. The
 * helpers share the database, the server, the list of questions and a fake clock. A message that
 * is said but not heard is a lost one, which a later sync has to bring.
 */
import { Mailboxes } from "../../../../local-services/chat/mailboxes";
import { befriend, friend, message, openMessenger, self } from "../../../../test/messengerMember";
import { setMqttDataAtom } from "../connection/mqttData";
import type { Publish } from "../connection/publish";
import { newObjectId } from "../database/objectId";
import { getRealmData } from "../database/realmHolder";
import type { Store } from "../database/store";
import { openDatabase } from "../lifecycle/realmDatabase";
import type {
  HistoryMemberMessageRequest,
  MemberMessageResponse,
} from "../protocol/packets.generated";
import {
  enableHistoryMessage,
  receivedHistoryMemberMessageResponses,
  receivedLiveMessages,
} from "./historySync";

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** There and back. */
const WAY = 100;

let database: Store;
let server: Mailboxes;
/** All that the phone has asked for, the oldest first. */
let asked: HistoryMemberMessageRequest[];
let spoken: number;
let isNewestFirst = false;
/** How far the phone's clock is ahead of the server's. */
let ahead = 0;

beforeEach(async () => {
  database = await openMessenger();
  befriend(database, friend);
  server = new Mailboxes();
  asked = [];
  spoken = 0;
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  [isNewestFirst, ahead] = [false, 0];
});

/** Somebody writes, five minutes after the last one; whether it gets through is another matter. */
function say(more: Partial<MemberMessageResponse> = {}): MemberMessageResponse {
  // Moves the clock without firing timers, so no page arrives while somebody writes.
  jest.setSystemTime(Date.now() + 5 * MINUTE);
  const place = isNewestFirst ? 1_000_000 - spoken++ : spoken++;
  const said = message({
    serverId: place.toString(16).padStart(24, "0"),
    createdTime: String(Date.now() - ahead),
    ...more,
  });
  if (isNewestFirst) server.of(self).unshift(said);
  else server.of(self).push(said);
  return said;
}
const sayAll = (count: number) => Array.from({ length: count }, () => say());
const hear = (...memberMessageResponse: MemberMessageResponse[]) =>
  receivedLiveMessages({ memberMessageResponse }, publish);

/** The answer reaches the phone on whichever connection it then has. */
const publish: Publish = async ({ historyMemberMessageRequest: request }) => {
  if (!request) return;
  asked.push(request);
  // The page is put together when the question is asked, not when it arrives, so what is said
  // during WAY is not in it.
  const reply = server.page(request);
  setTimeout(() => receivedHistoryMemberMessageResponses(reply, publish), WAY);
};
const connect = () => enableHistoryMessage(publish);
const pass = (time: number) => jest.advanceTimersByTimeAsync(time);
/**
 * Enough for about a hundred pages of 600 ms, and just the time after which an unanswered sync
 * counts as lost.
 */
const settle = () => pass(MINUTE);
const missing = () =>
  server.of(self).filter(({ clientId }) => !database.exists("Message", { id: clientId }));

function refuseNext(): void {
  jest.spyOn(database, "insert").mockImplementationOnce(() => {
    throw new Error("disk full");
  });
}

type Trouble = [string, () => unknown];

/**
 * The 25 messages and the live one fill three pages of ten, so the cuts fall before the first
 * page, between pages and after the last. A page takes WAY for its answer and up to 500 ms until
 * the next question.
 */
const troubles: Trouble[] = [
  ...[0, 1, 2, 3].map((pages): Trouble => [
    `a cut after ${pages} pages`,
    () => pass(pages * (WAY + 500)),
  ]),
  ["a cut while a page is on its way", () => pass(WAY + 500 + WAY / 2)],
  [
    "a page that can't be stored",
    () => {
      refuseNext();
      return settle();
    },
  ],
  [
    "a live message that gets lost",
    async () => {
      await settle();
      // Never heard, while the one after it is: a sync time moved up by live messages would pass
      // over it.
      say();
      hear(say());
    },
  ],
  [
    "another member's visit",
    async () => {
      // The first page is in and the timer for the second is set; when it fires under another
      // member, it must ask for nothing.
      await pass(WAY);
      const { name } = getRealmData();
      setMqttDataAtom({ nabriId: "1001" });
      await openDatabase(newObjectId());
      await settle();
      expect(getRealmData().realm!.count("Message", {})).toBe(0);
      connect();
      await settle();
      setMqttDataAtom({ nabriId: self });
      await openDatabase(name!);
      database = getRealmData().realm!;
    },
  ],
  [
    "a question of the member's other phone, which has nearly all",
    () => {
      const lastModifiedTime = String(Date.now() - ahead);
      const request = { requestId: newObjectId(), memberId: self, deviceId: "other phone" };
      // Taken for an answer to this phone, a last page like this would end the sync before the
      // phone's own pages have come.
      receivedHistoryMemberMessageResponses(server.page({ ...request, lastModifiedTime }), publish);
    },
  ],
];

describe.each([
  ["the oldest first", { isNewestFirst: false, ahead: 0 }],
  ["the newest first", { isNewestFirst: true, ahead: 0 }],
  ["a phone's clock ahead", { isNewestFirst: false, ahead: HOUR }],
  ["a phone's clock behind", { isNewestFirst: false, ahead: -HOUR }],
])("with %s", (_, circumstances) => {
  beforeEach(() => void ({ isNewestFirst, ahead } = circumstances));

  test.each(troubles)("no message is ever skipped after %s", async (_, trouble) => {
    sayAll(25);
    connect();
    hear(say());
    await trouble();
    say();
    connect();
    await settle();
    expect(missing()).toEqual([]);
  });
});

test("a message from tomorrow does not hide what comes today", async () => {
  // This becomes the newest time the server has told of. Without the limit at the phone's present,
  // the next sync would start from tomorrow.
  say({ createdTime: String(Date.now() + 24 * HOUR) });
  connect();
  await settle();
  say();
  connect();
  await settle();
  expect(missing()).toEqual([]);
});

test("the last page of a former connection tells nothing about what came since", async () => {
  say();
  connect();
  // The first answer is halfway now and arrives after the second question, which makes it
  // outdated: its message is stored, but the sync time stays at 0.
  await pass(WAY / 2);
  connect();
  await pass(WAY / 2);
  expect(missing()).toEqual([]);
  connect();
  expect(asked.at(-1)).toMatchObject({ lastModifiedTime: "0" });
});

test("each connection asks for what came since the last whole sync, page by page", async () => {
  // Twelve messages make two pages. The second question goes on behind the tenth message and keeps
  // the start time of the first; only after both does that time move, to the twelfth.
  const last = sayAll(12).at(-1)!;
  connect();
  await settle();
  connect();
  const [first, second, next] = asked;
  expect(first).toMatchObject({ countDay: 7, count: 10, lastModifiedTime: "0" });
  expect(second).toEqual({
    requestId: expect.any(String),
    memberId: self,
    count: 10,
    lastId: server.of(self)[9]!.serverId,
    lastModifiedTime: "0",
    deviceId: "test-device",
  });
  expect(next).toMatchObject({ countDay: 7, count: 10, lastModifiedTime: last.createdTime });
});

// A page that is empty or fails to be stored does not count as known, so it waits like one with
// news.
test.each<[string, number, (known: MemberMessageResponse) => MemberMessageResponse[]]>([
  ["that the phone has had before", 0, (known) => [known, known]],
  ["with news", 500, (known) => [known, say()]],
  ["without messages", 500, () => []],
  ["with one that can't be stored", 500, (known) => [known, say({ clientId: "?" })]],
])("a page %s is followed by the next one after %i ms", async (_, wait, messagesOf) => {
  const known = say();
  hear(known);
  const ask = jest.fn();
  enableHistoryMessage(ask);
  const reply = {
    ...{ requestId: "", memberId: self, deviceId: "test-device", hasNext: true, lastId: "place" },
    memberMessageResponse: messagesOf(known),
  };
  const follow = async (delay: number) => {
    ask.mockClear();
    receivedHistoryMemberMessageResponses(reply, ask);
    await pass(Math.max(delay - 1, 0));
    expect(ask).toHaveBeenCalledTimes(delay ? 0 : 1);
    await pass(1);
    expect(ask).toHaveBeenCalledTimes(1);
  };
  await follow(wait);
  // A server that leads to the same place for ever is not asked without a pause.
  await follow(500);
});

test("fifty messages that come by themselves bring along the one that got lost between them", async () => {
  connect();
  await settle();
  say();
  hear(...sayAll(49));
  await settle();
  expect([missing().length, asked.length]).toEqual([1, 1]);
  hear(say());
  // A sync is under way now, and one at a time is enough.
  hear(...sayAll(60));
  await settle();
  expect(missing()).toEqual([]);
  // Questions for further pages carry a lastId; without those, the sync at the start and the one
  // at the fiftieth message remain.
  expect(asked.filter(({ lastId }) => !lastId)).toHaveLength(2);
});

test("a phone whose clock is behind does not ask for the same hours after every fifty messages", async () => {
  ahead = -48 * HOUR;
  connect();
  await settle();
  // The phone is 48 hours behind, so 72 hours from its present is tomorrow for the server.
  hear(say({ createdTime: String(Date.now() + 72 * HOUR) }));
  const former = sayAll(50);
  hear(...former);
  await settle();
  say();
  const latter = sayAll(50);
  hear(...latter);
  await settle();
  connect();
  await settle();
  expect(missing()).toEqual([]);
  const since = asked.filter(({ lastId }) => !lastId).map((question) => question.lastModifiedTime);
  expect(since).toHaveLength(4);
  // Held down to the phone's clock, both questions would reach two days back. They start at the
  // first message of the batch before instead, and the lost one, said after former[0], is still
  // covered.
  expect(since.slice(2)).toEqual([former[0]!.createdTime, latter[0]!.createdTime]);
});

test("a message from tomorrow hides none of today's", async () => {
  connect();
  await settle();
  hear(say({ createdTime: String(Date.now() + 24 * HOUR) }));
  // Two rounds, since it is the first sync in which the server tells of tomorrow's message; only
  // the second could start from its time.
  for (let time = 0; time < 2; time++) {
    say();
    connect();
    await settle();
  }
  expect(missing()).toEqual([]);
});

test("a sync whose answer got lost holds up none of the next ones", async () => {
  enableHistoryMessage(async () => undefined);
  say();
  // Lets the open question reach its limit of 60,000 ms; before that, fifty live messages would
  // not start a sync.
  await pass(MINUTE);
  hear(...sayAll(50));
  await settle();
  expect(missing()).toEqual([]);
});
