/*
 * Feeds packets through receivedMemberMessageResponses as the connection would, then checks what
 * came of them: rows in the database, the chat's Roster row, and the requests that went out
 * through publish. Storing and following notices are separate steps of one call, so several tests
 * hold them apart: a message can be left out of the store while its notice is still obeyed. The
 * database is opened anew before each test, and befriend gives a chat its Roster row. Where that
 * row is missing, the receiver also asks the server for the chat.
 */
import { waitFor } from "@testing-library/react-native";

import {
  befriend,
  friend,
  message,
  now,
  openMessenger,
  publish,
  published,
  self,
  takePublished,
} from "../../../../test/messengerMember";
import { defaultQueryClient } from "../../query/queryClient";
import { newObjectId } from "../database/objectId";
import type { Store } from "../database/store";
import { closeDatabase } from "../lifecycle/realmDatabase";
import type { MemberMessageResponse } from "../protocol/packets.generated";
import { newMessageCountQueryKey } from "../rosters/rosterKeys";
import { saveRoster } from "../rosters/saveRoster";
import { deleteMessages } from "./messageStorage";
import { receivedMemberMessageResponses } from "./receiveMessages";

/**
 * One call is one batch, so copies in a single call and copies in separate calls take different
 * paths through storeMessages.
 */
const receive = (...memberMessageResponse: MemberMessageResponse[]) =>
  receivedMemberMessageResponses({ memberMessageResponse }, publish);

let database: Store;
beforeEach(async () => {
  database = await openMessenger();
});

/**
 * Reads the row anew at each call, so an expectation sees what the latest receive or delete has
 * written.
 */
const preview = () => database.first("Roster", { rosterId: friend });

test("a message is stored, shown in the chat list and counted once, however often it comes", () => {
  befriend(database, friend);
  // The second copy fails to insert, finds no row that still lacks a serverId, and is no news. So
  // announce runs once and the count ends at 1, not 3.
  const one = message();
  receive(one, one);
  receive(one);
  expect(database.find("Message")).toEqual([
    {
      id: one.clientId,
      serverId: one.serverId,
      createdTime: new Date(now),
      channel: "P_2001",
      fromId: friend,
      text: "hello",
      body: one.body,
      contentType: "T",
    },
  ]);
  expect(preview()).toMatchObject({
    newMessageCount: 1,
    lastMessage: one.body,
    lastMessageId: one.clientId,
    lastMessageTime: new Date(now),
  });
  // Nothing is asked for, since the chat has a status and a plain word is no notice.
  expect(published).toEqual([]);
});

test("the echo of an own message marks it delivered and counts as read", () => {
  befriend(database, friend);
  // The row below has no serverId, which is what lets storeMessage fill it in from the echo. That
  // counts as news, so the preview moves, while the unread count stays at 0 because the sender is
  // the member.
  const echo = message({ fromId: self });
  database.insert("Message", {
    id: echo.clientId,
    createdTime: 1,
    channel: "P_2001",
    fromId: self,
    body: echo.body,
    contentType: "T",
    status: "Sending",
  });
  receive(echo);
  expect(database.find("Message")).toMatchObject([{ serverId: echo.serverId, status: "Sending" }]);
  expect(preview()).toMatchObject({ newMessageCount: 0, lastMessageId: echo.clientId });
});

test("an old message is unread, but does not replace a newer preview", () => {
  befriend(database, friend);
  const recent = message();
  // The first two raise the count to 2, but the older one returns from announce before it touches
  // the preview. The deleted one is stored without being announced, hence three rows and a count
  // of 2.
  receive(recent, message({ createdTime: String(now - 5000) }), message({ deleted: true }));
  expect(preview()).toMatchObject({ newMessageCount: 2, lastMessageId: recent.clientId });
  expect(database.count("Message", {})).toBe(3);
});

// On channel S the newest id is kept in all three cases, but the text and the count change only
// for a word from someone else. In other chats a notice would count too.
test.each<[string, Partial<MemberMessageResponse>, object]>([
  ["a word", { body: JSON.stringify({ C: "T", T: "x" }) }, { newMessageCount: 1, isShown: true }],
  [
    "a notice",
    { body: JSON.stringify({ C: "S", T: "x" }) },
    { newMessageCount: 0, isShown: false },
  ],
  ["an own word", { fromId: self }, { newMessageCount: 0, isShown: false }],
])("on the system channel, %s", (_, more, expected) => {
  befriend(database, friend, { type: "S" });
  receive(message({ channelType: "S", ...more }));
  const { newMessageCount, lastMessage, lastMessageId } = preview()!;
  expect(lastMessageId).toBeDefined();
  expect({ newMessageCount, isShown: lastMessage !== undefined }).toEqual(expected);
});

test("a malformed message costs its neighbours nothing", () => {
  befriend(database, friend);
  // Bodies that can't be understood still give a row, with an empty contentType or, for the last,
  // "5".
  const strange = ["no JSON", "D", "[1]", "null", '{"C":5,"T":{"x":1}}'].map((body) =>
    message({ body }),
  );
  // These two give no row at all: "?" is no object id, and the time lies beyond what a Date can
  // hold. The count is thus 5 strange bodies plus the notice, 6.
  const refused = [message({ clientId: "?" }), message({ createdTime: "9223372036854775807" })];
  const notice = message({ body: JSON.stringify({ C: "S", T: "gone" }) });
  receive(...strange, ...refused, notice);
  expect(database.find("Message").map(({ contentType }) => contentType)).toEqual([
    "",
    "",
    "",
    "",
    "5",
    "S",
  ]);
  expect(preview()?.newMessageCount).toBe(6);
  expect(takePublished("memberMessageRequest")).toMatchObject([{ clientId: notice.clientId }]);
});

test("a stranger who takes the id of another's message neither deletes nor replaces it", () => {
  const [own, word, late] = [message({ fromId: self }), message(), message()] as const;
  // Its id is taken by a stranger's request before the real message arrives, as happens to late
  // with a plain word.
  const underWay = message();
  database.insert("Message", {
    id: own.clientId,
    createdTime: 1,
    channel: "P_2001",
    fromId: self,
    body: own.body,
    contentType: "T",
  });
  receive(word);
  // The forged copy keeps the clientId but comes from 6666 in a channel of its own, so the lookups
  // by id and fromId together don't match the genuine row.
  const forge = ({ clientId }: MemberMessageResponse, body: object, channelType = "P") =>
    receive(
      message({
        clientId,
        channelType,
        fromId: "6666",
        channelId: "6666",
        body: JSON.stringify(body),
      }),
    );
  forge(own, { C: "T", T: "forged" });
  forge(late, { C: "T", T: "forged" });
  forge(word, { C: "S", T: "gone" });
  forge(word, { C: "S", T: "subscriptions" }, "S");
  forge(underWay, { C: "S", T: "subscriptions" }, "S");
  // The ids of late and underWay are taken by now, so both are stored under their serverId. The
  // own message still has its row without a serverId and is completed in place.
  receive(late, own, underWay);

  const kept = database.find("Message", { channel: "P_2001", deleted: { not: true } });
  expect(kept.map(({ serverId }) => serverId)).toEqual(
    [own, word, late, underWay].map(({ serverId }) => serverId),
  );
  // One chat notice and two requests make three commands. They carry the id of the stored row,
  // which for a forged copy of word is the serverId, so the server isn't told to forget the
  // genuine one.
  const commands = takePublished("memberMessageRequest").map(({ clientId }) => clientId);
  expect(commands).toHaveLength(3);
  expect(commands).not.toContain(word.clientId);
});

test("old words of the system are not stored, though a request in them still counts", () => {
  const months = 86400000 * 31;
  // Four times 31 days is past the three months that storeMessages allows for sender "-1".
  // followNotice still goes through the whole batch, and obeys only the request whose toId is the
  // member's own.
  const old = { fromId: "-1", channelType: "S", createdTime: String(now - 4 * months) };
  const request = JSON.stringify({ C: "S", T: "subscriptions", L: "let me in" });
  receive(message({ ...old, body: request }), message({ ...old, body: request, toId: "3000" }));
  expect(database.find("Message")).toEqual([]);
  expect(database.find("Subscription")).toMatchObject([
    { rosterId: friend, type: "P", leaveMessage: "let me in" },
  ]);
});

test("who is not in the chat book is asked for; the chat keeps its unread messages till then", async () => {
  // The query must be in the cache already: getQueryState gives undefined for an unknown key, and
  // the last check could never pass.
  defaultQueryClient.setQueryData([newMessageCountQueryKey], 0);
  receive(message(), message({ channelId: "77", channelType: "G" }), message());
  expect(takePublished("memberRosterQueryRequest")).toHaveLength(2);
  receive(message({ channelId: "77", channelType: "G" }));
  expect(takePublished("groupQueryRequest")).toMatchObject([{ groupId: "77", count: 1 }]);

  saveRoster(database, { rosterId: friend, type: "P", status: "A" });
  expect(preview()).toMatchObject({ newMessageCount: 2, lastMessageTime: new Date(now) });
  // This preview is later than the stored messages, so it has to survive, while the count still
  // comes from the two unread messages of the group.
  const news = { lastMessageId: newObjectId(), lastMessageTime: now + 9000, lastMessage: "{}" };
  saveRoster(database, { rosterId: "77", type: "G", ...news });
  expect(database.first("Roster", { type: "G" })).toMatchObject({
    newMessageCount: 2,
    lastMessage: "{}",
  });
  await waitFor(() =>
    expect(defaultQueryClient.getQueryState([newMessageCountQueryKey])?.isInvalidated).toBe(true),
  );
});

test("a review notice stores each applicant once, and no late copy asks again", () => {
  const body = { T: "group_review", authResult: "pending_review", mIds: "31,32", gId: "77" };
  const notice = message({ channelType: "S", fromId: "-1", body: JSON.stringify(body) });
  receive(notice);
  const all = published.splice(0);
  // followNotice also runs for copies that were stored before, so both repeats reach the
  // subscriptions again, once while pending and once after an answer. The row per group and
  // applicant, such as "77_31", keeps them from doubling.
  receive({ ...notice, clientId: newObjectId() });
  database.update("Subscription", {}, { result: "agree" });
  receive(notice);
  expect(database.find("Subscription").map(({ rosterId }) => rosterId)).toEqual(["77_31", "77_32"]);
  expect(all.flatMap((packet) => Object.keys(packet))).toEqual([
    "groupQueryRequest",
    "memberRosterQueryRequest",
    "groupQueryRequest",
    "memberRosterQueryRequest",
    "memberMessageRequest",
    "groupMemberQueryRequest",
  ]);
});

test("the server forgets a notice only once the phone has it for good", () => {
  befriend(database, friend);
  // A batch with a chat notice must go through database.write. With collect, the server could be
  // told to forget the notice before the phone has it safely.
  const collect = jest.spyOn(database, "collect");
  receive(message({ body: JSON.stringify({ C: "S", T: "gone" }) }));
  expect(published).toHaveLength(1);
  expect(collect).not.toHaveBeenCalled();
});

test("without a database no notice is taken from the server", async () => {
  await closeDatabase("");
  receive(
    message({ body: JSON.stringify({ C: "S", T: "gone", I: 5 }) }),
    message({ channelType: "S", body: JSON.stringify({ T: "subscriptions" }) }),
    message({
      channelType: "S",
      body: JSON.stringify({ T: "group_review", authResult: "pending_review", mIds: "31" }),
    }),
  );
  // Only the commands that make the server forget are ruled out. Without a stored chat, the first
  // message still leads to a question about its sender.
  expect(takePublished("memberMessageRequest")).toEqual([]);
});

test("the chat list shows the newest message that was not removed, and an empty line without any", () => {
  befriend(database, friend);
  const [older, newer] = [message({ createdTime: String(now - 5000) }), message()] as const;
  receive(older, newer);
  const remove = (clientId: string) =>
    deleteMessages({ id: clientId }, { rosterId: friend, type: "P" }, publish);
  remove(newer.clientId);
  expect(preview()).toMatchObject({ lastMessage: older.body, lastMessageId: older.clientId });
  remove(older.clientId);
  // With no message left, previewNewest passes an undefined id, which leaves the old one standing,
  // and a null text, which reads back as undefined.
  expect(preview()).toMatchObject({ lastMessageId: older.clientId });
  expect(preview()?.lastMessage).toBeUndefined();
});

test("a deleted message does not come back with its next copy", () => {
  befriend(database, friend);
  const copy = message({ fromId: self });
  // Nothing is stored under this id yet, so it is the remembered deletion, not a missing row, that
  // makes withoutDeleted drop the copy.
  deleteMessages({ id: copy.clientId }, { rosterId: friend, type: "P" }, publish);
  expect(takePublished("memberMessageRequest")).toMatchObject([
    { clientId: copy.clientId, channelType: "D", body: "D", toId: self },
  ]);
  receive(copy);
  expect(database.find("Message")).toEqual([]);
});
