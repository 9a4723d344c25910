/*
 * Feeds group events, group pages and member pages to their receivers and checks what they leave
 * in the database, in the cells and among the published packets. The helpers fill in a common
 * group, member and device and let each test override fields. Requests that follow from a packet
 * can be read from `published` or removed from it with `takePublished`. The last test needs no
 * packets and checks how settings are read from text.
 */
import {
  befriend,
  openMessenger,
  publish,
  published,
  self,
  takePublished,
} from "../../../../test/messengerMember";
import { cells } from "../../cells/cells";
import { getDeviceInfo } from "../../config/edition";
import { toastAtom } from "../../toast/toast";
import { resetMemberCells } from "../database/memberCell";
import { newObjectId } from "../database/objectId";
import type { Store } from "../database/store";
import {
  GroupConfigResponse,
  GroupMemberQueryResponses,
  GroupQueryResponses,
} from "../protocol/packets.generated";
import {
  getGroupConfigData,
  getGroupInfoData,
  getGroupMemberQueryData,
  getGroupQueryData,
} from "./groupCells";
import { receiveGroupConfigResponse } from "./groupEvents";
import { groupMembersQueryFn, queryGroupMemberOne } from "./groupMembers";
import { receivedGroupQueryResponses, receiveGroupMemberQueryResponse } from "./groupPages";
import { readGroupSettings } from "./groupSettings";

const groupId = "8001";
const other = "2001";
const { deviceId } = getDeviceInfo();

const group = (more: object = {}) => ({
  id: "a".repeat(24),
  groupId,
  subject: "Club",
  subscribe: "A",
  createdTime: "1",
  lastModifiedTime: "2",
  ...more,
});
/**
 * Every call makes a new id. `more` comes last, so a test can replace even that, as with "bad".
 */
const member = (memberId: string, more: object = {}) => ({
  id: newObjectId(),
  groupId,
  memberId,
  subscribe: "A",
  createdTime: "1",
  lastModifiedTime: "2",
  ...more,
});

let database: Store;
beforeEach(async () => {
  database = await openMessenger();
  resetMemberCells();
});

/**
 * `more` may also take the group's data away: with groupQueryResponse undefined, event "a" leaves
 * no row, no cell and no query.
 */
const event = (type: string, more: object = {}) =>
  receiveGroupConfigResponse(
    publish,
    GroupConfigResponse.fromPartial({ type, groupId, groupQueryResponse: group(), ...more }),
  );
const members = (people: object[], more: object = {}) =>
  receiveGroupMemberQueryResponse(
    publish,
    GroupMemberQueryResponses.fromPartial({
      deviceId,
      groupId,
      groupMemberQueryResponse: people,
      ...more,
    }),
  );

/** What each event leaves behind: the group's row, the cell that the screens follow, a member query. */
test.each<[string, object, { row?: true; cell?: true; asks?: true }]>([
  ["a", { memberId: other }, { row: true, cell: true }],
  ["a", { memberId: other, groupQueryResponse: undefined }, {}],
  [
    "b",
    { memberId: self, members: [self], authResult: "agree_auto" },
    { row: true, cell: true, asks: true },
  ],
  ["b", { memberId: other, members: [self], authResult: "agree_auto" }, { row: true, asks: true }],
  ["b", { memberId: self, members: [other], authResult: "agree_auto" }, { cell: true, asks: true }],
  [
    "b",
    { memberId: other, members: [self], authResult: "agree_review" },
    { row: true, cell: true, asks: true },
  ],
  ["b", { memberId: self, members: [other], authResult: "agree_review" }, { asks: true }],
  [
    "b",
    { memberId: self, members: [self], authResult: "pending_review" },
    { cell: true, asks: true },
  ],
  ["b", { memberId: self, members: [self], authResult: "refuse_review" }, { asks: true }],
  ["c", { memberId: other, members: [self] }, { row: true }],
  ["c", { memberId: self, members: [other] }, { cell: true }],
  ["d", { memberId: other, members: ["3"], authResult: "pending_review" }, { asks: true }],
  ["e", { memberId: other }, { row: true }],
  ["e", { memberId: self }, { row: true, cell: true }],
  ["f", { memberId: other }, { row: true, cell: true }],
  ["g", { memberId: other, groupNick: "Boss" }, { cell: true }],
  ["h", { memberId: self }, {}],
  ["k", { memberId: other }, { row: true, cell: true }],
  ["l", { memberId: other }, { row: true }],
  ["l", { memberId: self }, { row: true, cell: true }],
  ["m", { memberId: self }, { row: true }],
  ["T", { memberId: self }, { row: true }],
])("event %s with %j", (type, fields, { row = false, cell = false, asks = false }) => {
  event(type, fields);
  expect(database.exists("Roster", { rosterId: groupId, type: "G" })).toBe(row);
  // An omitted flag counts as false, so each row of the table also proves what its event does not
  // do.
  expect(getGroupConfigData().type).toBe(cell ? type : "");
  expect(published.some((packet) => packet.groupMemberQueryRequest)).toBe(asks);
});

test.each([
  ["a", undefined],
  ["b", "agree_auto"],
  ["b", "agree_review"],
])("who is brought into a group by event %s, %s, is told its name", (type, authResult) => {
  // The toast cell is emptied first, so the single toast found below must come from this event.
  cells.set(toastAtom, []);
  event(type, { memberId: other, members: [self], authResult });
  expect(cells.get(toastAtom)).toEqual([expect.stringContaining("Club")]);
});

test("who leaves keeps a row and is no longer listed", () => {
  befriend(database, other);
  members([member("9"), member("10"), member(other, { role: "O" }), member("x", { id: "bad" })]);
  event("g", { memberId: other, groupNick: "Boss" });
  // Two ways out: 10 is the event's own memberId, while 9 is named in `members` by 2001. Both drop
  // from the list, which leaves only the owner.
  event("l", { memberId: "10" });
  event("c", { memberId: other, members: ["9"] });
  const key = { queryKey: ["groupMemberQueryKey", groupId] };
  expect(groupMembersQueryFn(key)).toMatchObject([
    { memberId: other, groupNick: "Boss", isOwner: true, isAdmin: false },
  ]);
  expect(queryGroupMemberOne(groupId, "9")?.subscribe).toBe("N");
  // Someone unknown still gets an object with the ids asked for, but reading it stores no row.
  expect(queryGroupMemberOne(groupId, "11")).toMatchObject({ memberId: "11", groupId });
  expect(database.exists("GroupMembership", { memberId: "11" })).toBe(false);
});

test("applicants wait for the member who reviews them, each once", () => {
  befriend(database, "3001");
  const review = { memberId: self, members: ["3001", "3002"], authResult: "pending_review" };
  event("d", review);
  // Two requests with count 1 go out for the two applicants, but only the profile of 3002 is asked
  // for, because 3001 is already a friend.
  expect(published.filter((packet) => packet.groupQueryRequest?.count === 1)).toHaveLength(2);
  expect(takePublished("memberRosterQueryRequest")).toMatchObject([{ queryValue: "3002" }]);
  // The same event again adds nothing: a row's rosterId joins group and applicant, as in
  // 8001_3001, and two rows remain.
  event("d", review);
  expect(database.find("Subscription")).toMatchObject([
    { type: "G", rosterId: "8001_3001" },
    { type: "G", rosterId: "8001_3002" },
  ]);
});

test("who may want to join sees the group, and nothing is stored", () => {
  event("s", { bulletin: "12", groupQueryResponse: group({ avatar: "a.png", config: "{}" }) });
  // The group's avatar arrives in groupNick and the event's bulletin in numberPeople, so "a.png"
  // and "12" change their field names on the way.
  expect(getGroupInfoData()).toEqual({
    groupId,
    groupNick: "a.png",
    subject: "Club",
    numberPeople: "12",
    subscribe: "A",
    config: "{}",
  });
  expect(database.find("Roster")).toEqual([]);
});

test("pages are walked to their end with the server's cursor", () => {
  const groups = (more: object) =>
    receivedGroupQueryResponses(
      publish,
      GroupQueryResponses.fromPartial({ deviceId, groupQueryResponse: [group()], ...more }),
    );
  groups({ deviceId: "other" });
  expect(database.find("Roster")).toEqual([]);

  const cursor = { hasNext: true, lastId: "x", lastModifiedTime: "5" };
  // The unreadable group is passed over and the one after it is kept. As hasNext is set, the next
  // request repeats the page's lastId and lastModifiedTime.
  groups({ ...cursor, groupQueryResponse: [group({ id: "bad" }), group()] });
  expect(database.find("Roster")).toMatchObject([{ rosterId: groupId, type: "G", status: "A" }]);
  expect(takePublished("groupQueryRequest")).toMatchObject([
    { count: 10, lastId: "x", lastModifiedTime: "5" },
  ]);
  // A page with more to follow stays out of the group cell; the page without hasNext reaches it.
  // The member cell below takes both kinds.
  expect(getGroupQueryData().groupQueryResponse).toEqual([]);
  groups({ requestId: "last" });
  expect(getGroupQueryData().requestId).toBe("last");

  members([member(other)], cursor);
  // The group request was taken out above, so two packets are left: one for the profile of 2001,
  // who is no friend here, and one for the next member page.
  expect(published.map((packet) => Object.keys(packet)[0])).toEqual([
    "memberRosterQueryRequest",
    "groupMemberQueryRequest",
  ]);
  expect(getGroupMemberQueryData().hasNext).toBe(true);
  members([], { hasNext: false });
  expect(getGroupMemberQueryData().hasNext).toBe(false);
});

// Text that is missing or holds no record gives the defaults. A switch counts only when it is
// exactly true, and a missing maxMember becomes NaN and falls back to 200; in the last case 50 is
// kept.
test.each([
  [undefined, { needApprove: false, modifySubject: false, maxMember: 200 }],
  ["[]", { needApprove: false, modifySubject: false, maxMember: 200 }],
  [
    '{"needApprove":true,"maxMember":50}',
    { needApprove: true, modifySubject: false, maxMember: 50 },
  ],
])("reads the settings %s", (text, settings) => expect(readGroupSettings(text)).toEqual(settings));
