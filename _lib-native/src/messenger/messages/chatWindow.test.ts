/*
 * Writes rows straight into the database and then checks the cells that screens draw from. Such a
 * row shows nothing by itself: setChat, fetchPreviousChat or flushChatMessages has to read it into
 * chatAtom. Uploads live apart in tempChatAtom and meet the stored messages only in
 * useAllMessages. Expectations compare ids in order, so they lean on newObjectId giving rising
 * ids. The last tests turn to the ids of answers, to deletion and to the row made from an upload.
 */
import { act, renderHook } from "@testing-library/react-native";

import { openMessenger, publish, self, takePublished } from "../../../../test/messengerMember";
import { cells } from "../../cells/cells";
import { chatMessageFromChatDialogMessage } from "../body/chatMessage";
import { convertDbMessageWithBody, type MessageWithBody } from "../body/messageWithBody";
import { resetMemberCells } from "../database/memberCell";
import { newObjectId } from "../database/objectId";
import type { Message } from "../database/rows";
import type { Store } from "../database/store";
import {
  chatAtom,
  fetchPreviousChat,
  flushChatMessages,
  setChat,
  setChatInitial,
  tempChatAtom,
  useAllMessages,
} from "./chatWindow";
import { chatFileMessageFromMessageAndMessageBody, deleteMessages } from "./messageStorage";
import { addTempChatMessage } from "./uploads";

const channel = "P_2001";
const roster = { rosterId: "2001", type: "P" };

const row = (body: object, more: Partial<Message> = {}): Message => ({
  id: newObjectId(),
  createdTime: new Date(5),
  channel,
  fromId: self,
  body: JSON.stringify(body),
  contentType: "T",
  ...more,
});
const item = (body: object, more?: Partial<Message>): MessageWithBody =>
  convertDbMessageWithBody([row(body, more)])[0]!;

let database: Store;
const write = (count: number, more?: Partial<Message>) =>
  Array.from({ length: count }, (_, number) => {
    const message = row({ C: "T", T: String(number) }, more);
    database.insert("Message", message);
    return message.id;
  });
const shown = () => cells.get(chatAtom).data.map(({ id }) => id);

beforeEach(async () => {
  database = await openMessenger();
  // The cells are module-wide and would carry the window and the uploads of the test before into
  // this one.
  resetMemberCells();
});

test("a chat opens on its newest page, grows backwards and keeps what is loaded", async () => {
  const ids = write(45);
  // This name begins with the whole name of the open channel, so a filter by prefix would let
  // these three in.
  write(3, { channel: "P_20011" });
  // With 45 messages and pages of 20, the newest page starts at 25, the one before it at 5, and
  // the last holds just the five that are left.
  await setChat(channel);
  expect(shown()).toEqual(ids.slice(25));
  await fetchPreviousChat();
  expect(shown()).toEqual(ids.slice(5));
  const [news] = write(1);
  await flushChatMessages("P_9");
  expect(shown()).toHaveLength(40);
  await flushChatMessages(channel);
  expect(shown()).toEqual([...ids.slice(5), news]);
  await fetchPreviousChat();
  await fetchPreviousChat();
  expect(shown()).toEqual([...ids, news]);

  await setChatInitial(channel);
  expect(cells.get(chatAtom)).toEqual({ loading: true, data: [] });
  await setChat(channel);
  expect(shown()).toEqual([...ids.slice(26), news]);
});

test("a chat that was opened while its past was still arriving shows that past, too", async () => {
  const past = Array.from({ length: 30 }, newObjectId);
  // Its id is made after the thirty of the past, so it sorts behind them although it is stored
  // first.
  const [news] = write(1);
  await setChat(channel);
  expect(shown()).toEqual([news]);
  for (const id of past) database.insert("Message", row({ C: "T" }, { id }));
  // The window holds one message, less than a page, so the reload takes the newest page instead of
  // starting at firstId: 19 of the past, 11 to 29, and the news.
  await flushChatMessages(channel);
  expect(shown()).toEqual([...past.slice(11), news]);
});

test("a reload draws anew only what has changed", async () => {
  const ids = write(30);
  await setChat(channel);
  await fetchPreviousChat();
  const before = cells.get(chatAtom);
  await flushChatMessages(channel);
  // The very same object, not merely an equal one: a new one would make the readers of the cell
  // draw again for nothing.
  expect(cells.get(chatAtom)).toBe(before);

  database.update("Message", { id: ids[4] }, { serverId: newObjectId() });
  const [news] = write(1);
  await flushChatMessages(channel);
  const after = cells.get(chatAtom).data;
  expect(after.filter((one) => !before.data.includes(one)).map(({ id }) => id)).toEqual([
    ids[4],
    news,
  ]);
  expect(after).toHaveLength(31);
  expect(after[4]?.serverId).toBeDefined();
});

test("messages marked deleted stay away from every page", async () => {
  const ids = write(60);
  for (const id of [ids[1]!, ids[30]!, ids[59]!]) {
    database.update("Message", { id }, { deleted: true });
  }
  // Deleted rows must not use up places in a page: 39 to 58 come first, then 18 to 38 without 30,
  // then the 17 that are left.
  await setChat(channel);
  await fetchPreviousChat();
  await flushChatMessages(channel);
  await fetchPreviousChat();
  expect(shown()).toEqual(ids.filter((_, number) => ![1, 30, 59].includes(number)));
});

test("a screen shows the open chat with its uploads, which stay while another one is open", async () => {
  const [stored] = write(1);
  await setChat(channel);
  const [upload, elsewhere] = [item({ C: "P" }), item({ C: "P" }, { channel: "P_9" })];
  addTempChatMessage([upload, elsewhere]);

  const screen = renderHook(({ chat }: { chat: string }) => useAllMessages(chat), {
    initialProps: { chat: channel },
  });
  expect(screen.result.current.map(({ id }) => id)).toEqual([stored, upload.id]);
  // The screen is ahead of the window here: chatChannelAtom still names the former chat, whose
  // messages must not appear under P_9.
  screen.rerender({ chat: "P_9" });
  expect(screen.result.current).toEqual([elsewhere]);
  await act(() => setChat("P_9"));
  expect(screen.result.current).toEqual([elsewhere]);
  screen.rerender({ chat: channel });
  await act(async () => {
    await setChatInitial(channel);
    await setChat(channel);
  });
  expect(screen.result.current.map(({ id }) => id)).toEqual([stored, upload.id]);

  // One that has failed stays where it was sent, and does not hide what is said after it.
  const later = newObjectId();
  database.insert("Message", row({ C: "T" }, { id: later }));
  await act(() => flushChatMessages(channel));
  expect(screen.result.current.map(({ id }) => id)).toEqual([stored, upload.id, later]);
});

test("an answer stands below what it answers, whatever the clocks of the phones say", async () => {
  const reply = (to = roster) => chatMessageFromChatDialogMessage({ C: "T", T: "yes" }, to)!;
  // Builds an id of 24 hex digits: eight for the second it claims, then one digit sixteen times.
  const madeIn = (seconds: number, rest: string) =>
    Math.floor(Date.now() / 1000 + seconds).toString(16) + rest.repeat(16);
  const minutes = 60;
  // The rest of an id decides within its second, and may be higher or lower than this phone's.
  for (const rest of ["0", "f"]) {
    const question = madeIn(3 * minutes, rest);
    database.insert("Message", row({ C: "T" }, { id: question }));
    const answers = [reply(), reply()];
    expect([...answers.map(({ id }) => id), question].sort()).toEqual([
      question,
      ...answers.map(({ id }) => id),
    ]);
    for (const answer of answers) database.insert("Message", answer);
  }
  const day = 24 * 60 * minutes;
  const next = madeIn(day, "0");
  // The questions from the future stand in the other chat, so this answer keeps to the phone's own
  // time.
  expect(reply({ rosterId: "2002", type: "P" }).id < madeIn(minutes, "0")).toBe(true);
  // A clock forty days ahead is not followed: the answer must stay below an id made for tomorrow.
  database.insert("Message", row({ C: "T" }, { id: madeIn(40 * day, "0") }));
  expect(reply().id < next).toBe(true);
});

test("a deleted message leaves the phone and the server, stored or still uploading", async () => {
  const [stored] = write(1);
  await setChat(channel);
  const upload = item({ C: "P" });
  addTempChatMessage([upload]);
  deleteMessages({ id: stored! }, roster, publish);
  deleteMessages(upload, roster, publish);
  expect(takePublished("memberMessageRequest").map(({ clientId }) => clientId)).toEqual([
    stored,
    upload.id,
  ]);
  // Nothing was awaited since the deletions, so cells and row have to be empty at once. Without a
  // filter, find would also return a row merely marked deleted.
  expect([shown(), cells.get(tempChatAtom), database.find("Message")]).toEqual([[], [], []]);
});

const file = { id: "f", url: "u", urlSmall: "s", blurHash: "b" };
// Each case gives a body, the uploaded file and the body expected in the row. The file's url
// replaces "x", while the "{}" in T and a length of 0 are dropped; a text ignores the file.
test.each<[string, object, typeof file | undefined, object]>([
  [
    "a picture",
    { C: "P", P: "x", T: "{}", FH: "C" },
    file,
    { C: "P", P: "u", TN: "s", BH: "b", FH: "C" },
  ],
  ["a video", { C: "V", V: "x", T: "{}" }, file, { C: "V", V: "u", TN: "s", BH: "b" }],
  ["a recording", { C: "A", A: "x", L: 3, T: "{}" }, file, { C: "A", A: "u", L: 3 }],
  ["a recording without length", { C: "A", A: "x", L: 0 }, file, { C: "A", A: "u" }],
  ["a text", { C: "T", T: "hi" }, file, { C: "T", T: "hi" }],
  ["a picture sent again", { C: "P", P: "x", TN: "t" }, undefined, { C: "P", P: "x", TN: "t" }],
])("the row of %s", (_, body, upload, expected) => {
  const text = (body as { T?: string }).T;
  const shownItem = item(body, { status: "UpLoading", text });
  const made = chatFileMessageFromMessageAndMessageBody(shownItem, upload, false, "P_7");
  expect(JSON.parse(made.body)).toEqual(expected);
  // The item was built with contentType T in P_2001, so the type has to come from the body and the
  // channel from the argument.
  expect(made).toMatchObject({
    id: shownItem.id,
    createdTime: new Date(5),
    channel: "P_7",
    status: "UpLoading",
    contentType: (expected as { C: string }).C,
  });
});
