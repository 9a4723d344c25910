/*
 * Tests the roster queries, rows and titles against a database that is opened before each test.
 * Hooks run under the same query client that the flush functions use, so a flush in a test reaches
 * the mounted hooks. Most tests write rows first, then read them through a hook or a row function;
 * what has changed behind a hook shows up only after a flush.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { renderHook, waitFor } from "@testing-library/react-native";
import type { ReactNode } from "react";

import { befriend, openMessenger, self } from "../../../../test/messengerMember";
import { logIn, sentRequests } from "../../../../test/world";
import { defaultQueryClient } from "../../query/queryClient";
import { newObjectId } from "../database/objectId";
import { getRealmData } from "../database/realmHolder";
import type { Store } from "../database/store";
import { closeDatabase, openDatabase } from "../lifecycle/realmDatabase";
import { rosterClearMessageCount } from "./chatInView";
import { flushAllRosterQuery, flushRosterList } from "./flushRosters";
import { recommendRosterSendSms, type MemberRecord } from "./memberRequests";
import * as rosterKeys from "./rosterKeys";
import {
  rosterItemQueryFn,
  useAllRosters,
  useFriendGroupList,
  useMyJoinGroupList,
  useNewMessageCount,
  useRosterFilterList,
  useRosterItem,
  useRosterList,
  useRosters,
} from "./rosterQueries";
import {
  existRosterByMobile,
  queryRosterByMobile,
  queryRosterItemByRosterId,
  saveOrUpdateRosterInfo,
} from "./rosterRows";
import { getRosterTitle, rosterToChatDialogUserWithId } from "./rosterTitle";

let database: Store;
beforeEach(async () => {
  database = await openMessenger();
});

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={defaultQueryClient}>{children}</QueryClientProvider>
);
/** What a screen gets from a query. */
async function read<Data>(hook: () => { data: Data; isSuccess: boolean }): Promise<Data> {
  const { result } = renderHook(hook, { wrapper });
  // The first render comes before the query has read anything, so data is taken only after
  // success.
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  return result.current.data;
}

function fillChatBook() {
  // Ids fall while times rise: day 1 gives an id ending in 8, day 4 one ending in 5. A list sorted
  // by id would therefore come out in the opposite order.
  const time = (day: number) => ({
    // Made by other phones, whose clocks may say anything.
    lastMessageId: `${9 - day}`.padStart(24, "0"),
    lastMessageTime: day * 86400000,
  });
  const rows = [
    { rosterId: self, nick: "Me" },
    { rosterId: "9", nick: "Bo", mobile: "0812", newMessageCount: 2, ...time(3) },
    { rosterId: "10", nick: "Ann", nickName: "Sis*", top: true, ...time(1) },
    { rosterId: "12", nick: "Cy", status: "B", newMessageCount: 3, ...time(4) },
    { rosterId: "100", type: "G", subject: "Bo's fans", top: false, ...time(2) },
  ];
  // The row is spread last, so its own type or status wins over the defaults: "100" becomes a
  // group and "12" is black-listed.
  for (const row of rows) database.upsert("Roster", { type: "P", status: "A", ...row });
}

// In the chat list "10" leads because it is pinned, though its day is 1; then come days 4, 3 and
// 2. The black-listed "12" is in it, as that list asks only for a last message, which the member's
// own row lacks. Friends are sorted by rosterId as text, so "9" precedes "10". In "S?s" the
// question mark stands for one character and finds "Sis*".
test.each([
  ["the chat list", () => useRosterList(), ["10", "12", "9", "100"]],
  ["friends by nickname", () => useRosters(), ["10", "9", self]],
  ["all by their last word", () => useAllRosters(), ["9", "100", "10", self]],
  ["friends without oneself", () => useFriendGroupList(""), ["9", "10"]],
  ["friends by number", () => useFriendGroupList("812"), ["9"]],
  ["friends by remark", () => useFriendGroupList("S?s"), ["10"]],
  ["groups", () => useMyJoinGroupList(), ["100"]],
  ["groups by subject", () => useMyJoinGroupList("o's"), ["100"]],
  ["both kinds", () => useRosterFilterList("Bo"), ["9", "100"]],
])("%s", async (_, hook, expected) => {
  fillChatBook();
  expect((await read(hook))?.map(({ rosterId }) => rosterId)).toEqual(expected);
  await closeDatabase("");
  // With the rows of the first read still cached, the second could show them instead of the empty
  // list that a closed database gives.
  defaultQueryClient.clear();
  expect(await read(hook)).toEqual([]);
});

test("the unread total counts all chats; a screen follows when it is flushed", async () => {
  fillChatBook();
  // 2 of "9" and 3 of "12": being black-listed does not take a chat out of the sum.
  expect(await read(() => useNewMessageCount())).toBe(5);
  rosterClearMessageCount(queryRosterItemByRosterId("9")!.id);
  const list = renderHook(() => useRosterList(), { wrapper });
  await waitFor(() => expect(list.result.current.data).toHaveLength(4));
  const before = list.result.current.data!;
  // Without a last message the row no longer fits the chat list, but the mounted hook learns of it
  // only by the flush.
  database.update("Roster", { rosterId: "12" }, { lastMessageId: null });
  await flushRosterList();
  await waitFor(() => expect(list.result.current.data).toHaveLength(3));
  // Rows that have not changed are not drawn again.
  for (const row of list.result.current.data!) expect(before).toContain(row);
  // "9" was cleared above; the 3 of "12" still count although the chat has left the list.
  expect(database.sum("Roster", "newMessageCount")).toBe(3);
});

test("a logout flushes every roster query but the search", async () => {
  const names = Object.values(rosterKeys);
  // The second part of the key shows that a flush by name alone reaches longer keys too. No hook
  // is mounted, so nothing fetches anew and resets the stale mark.
  for (const name of names) defaultQueryClient.setQueryData([name, "5"], []);
  await flushAllRosterQuery();
  const isStale = (name: string) => defaultQueryClient.getQueryState([name, "5"])?.isInvalidated;
  expect(names.filter((name) => !isStale(name))).toEqual(["queryRosterFilterListQueryKey"]);
});

test("screens show what is in the open database, never what was read before it opened", async () => {
  fillChatBook();
  const { id } = queryRosterItemByRosterId("9")!;
  // Kept to open the same database again further down.
  const { name } = getRealmData();
  const chat = renderHook(() => useRosterItem(id), { wrapper });
  const list = () => renderHook(() => useRosterList(), { wrapper });
  const closed = list();
  await waitFor(() => expect(closed.result.current.data).toHaveLength(4));
  // The list leaves the screen while its four rows are cached; the chat stays mounted throughout.
  closed.unmount();

  await closeDatabase("", flushAllRosterQuery);
  await waitFor(() => expect(chat.result.current.data).toBeNull());
  await openDatabase(`test-${newObjectId()}`);
  // A list mounted on the other database starts without data, not with the four rows from before.
  expect(list().result.current.data).toBeUndefined();
  await openDatabase(name!);
  // The chat was not mounted again, so its query must have been run anew after the opening.
  await waitFor(() => expect(chat.result.current.data?.nick).toBe("Bo"));
});

test("a chat that a link has opened is there as soon as the server has told of it", async () => {
  const id = newObjectId();
  const { result } = renderHook(() => useRosterItem(id).data, { wrapper });
  // Null is a successful answer for an id without a row, and it stays cached until a flush.
  await waitFor(() => expect(result.current).toBeNull());
  // saveRoster flushes the item of a row that is new, which makes the waiting hook read again.
  saveOrUpdateRosterInfo({ id, rosterId: "77", type: "P", status: "A" });
  await waitFor(() => expect(result.current).toMatchObject({ rosterId: "77" }));
});

test("a member from the server updates every row of theirs, or gets one", () => {
  const member: MemberRecord = {
    id: newObjectId(),
    rosterId: "9",
    type: "P",
    status: "A",
    createdTime: 5,
    lastModifiedTime: "6",
    mobile: "0812",
    nick: "Bo",
  };
  // No row of "9" exists yet, so updatePerson returns false and the member is inserted under the
  // given id.
  saveOrUpdateRosterInfo(member);
  expect(queryRosterByMobile("0812")).toMatchObject({ id: member.id, createdTime: new Date(5) });
  befriend(database, "9", { nickName: "old", top: true, newMessageCount: 4 });
  // The update goes by rosterId and type, so it reaches both rows of "9". Fields that the member
  // lacks, here mobile, nickName and top, are emptied or set to false.
  saveOrUpdateRosterInfo({ ...member, mobile: undefined, status: "B" });
  expect(existRosterByMobile("0812")).toBe(false);
  const rows = database.find("Roster");
  expect(rows.map(({ status, top }) => [status, top])).toEqual([
    ["B", false],
    ["B", false],
  ]);
  expect(rows[1]).not.toHaveProperty("nickName");
  // The unread count is not among the columns that updatePerson writes, so it survives.
  expect(rows[1]?.newMessageCount).toBe(4);

  // The database refuses "17" as an id; the error is caught and the count stays at 2.
  saveOrUpdateRosterInfo({ ...member, rosterId: "10", id: "17" });
  expect(database.count("Roster", {})).toBe(2);
  // Nothing is stored for "10": this is the fresh record, recognizable by its missing status.
  expect(queryRosterItemByRosterId("10")).toMatchObject({ rosterId: "10", type: "P" });
  expect(queryRosterItemByRosterId("10")?.status).toBeUndefined();
  expect(queryRosterItemByRosterId("")).toBeUndefined();
  expect(() => rosterItemQueryFn({ queryKey: ["", "17"] })).toThrow();
});

test("titles", () => {
  const id = "0123456789abcdef01234567";
  // Each case drops the name that won before: remark, nickname, number, then the last four
  // characters of the id. An empty remark counts as none.
  const full = { id, nickName: "Sis", nick: "Ann", mobile: "081" };
  expect([
    getRosterTitle(full),
    getRosterTitle({ ...full, nickName: "" }),
    getRosterTitle({ id, mobile: "081" }),
    getRosterTitle({ id }),
    getRosterTitle(undefined),
  ]).toEqual(["Sis", "Ann", "081", "4567", ""]);
  // Without a rosterId the given id is used and the name stays empty, not "4567".
  expect(rosterToChatDialogUserWithId({ id }, "5")).toEqual({ _id: "5", name: "" });
});

test("invitations name each number", async () => {
  await logIn();
  await recommendRosterSendSms(["081", "082"]);
  const [request] = await sentRequests("POST /api/public/recommendRoster");
  expect(request?.body).toEqual({ mobiles: ["081", "082"] });
});
