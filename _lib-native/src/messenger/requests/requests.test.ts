/*
 * Follows friend and group requests from the server's events through the database to the list and
 * the member's answers. Packets leave in two ways here: through the `publish` handed to a handler,
 * read with `takePublished`, or through the connection's own client, read with `sent`. The latter
 * works only after `connect`, which lets a test show what happens offline.
 */
import {
  befriend,
  openMessenger,
  publish,
  published,
  self,
  takePublished,
} from "../../../../test/messengerMember";
import { getDeviceInfo } from "../../config/edition";
import type { MqttClient } from "../../platform/mqttClient";
import { cells } from "../../cells/cells";
import { toastAtom } from "../../toast/toast";
import { setMqttDataAtom } from "../connection/mqttData";
import { newObjectId } from "../database/objectId";
import type { Store } from "../database/store";
import { decodePacket } from "../protocol/packetText";
import {
  MemberRosterQueryResponses,
  MemberRosterResponse,
  type MemberRosterQueryResponse,
} from "../protocol/packets.generated";
import { agreeSubscribeRoster, refuseSubscriptionGroupMember } from "./answers";
import { saveOrUpdateGroupMemberSubscribeToRealm } from "./pendingRequests";
import { forgetUnknown } from "./refreshRoster";
import { receivedRosterResponses } from "./relationEvents";
import { getBlackResult, getRosterSubscribe } from "./rosterCells";
import { receivedRosterQueryResponses } from "./rosterReplies";
import { sendMessageStatus } from "./sendMessageStatus";
import { subscribeRoster } from "./subscribeRoster";
import { getSubscriptionList } from "./subscriptionList";

const stranger = "3001";
const { deviceId } = getDeviceInfo();

/**
 * A person as the server describes them, with a fresh row id; `more` overrides single fields, so
 * `{ id: "bad" }` gives a row that must be left out.
 */
const person = (rosterId: string, more: Partial<MemberRosterQueryResponse> = {}) => ({
  id: newObjectId(),
  rosterId,
  type: "P",
  status: "A",
  createdTime: "1",
  lastModifiedTime: "2",
  ...more,
});
/**
 * Pages are addressed to this phone unless `more` names another `deviceId`.
 */
const page = (people: object[], more: object = {}) =>
  receivedRosterQueryResponses(
    MemberRosterQueryResponses.fromPartial({
      deviceId,
      memberRosterQueryResponse: people,
      ...more,
    }),
    publish,
  );
const event = (fields: Partial<MemberRosterResponse>) =>
  receivedRosterResponses(MemberRosterResponse.fromPartial(fields), publish);

let database: Store;
/** What the connection sends itself; none is there at first. */
const send = jest.fn();
/**
 * Only `publish` of the client is replaced, and the topic is arbitrary.
 */
const connect = () =>
  setMqttDataAtom({
    nabriId: self,
    publishTopic: "t",
    mqttClient: { publish: send } as unknown as MqttClient,
  });
/**
 * Taking the calls out empties the mock, so each look shows just the packets since the last one.
 * The packet text is the second argument.
 */
const sent = () => send.mock.calls.splice(0).map(([, text]) => decodePacket(text as string));

beforeEach(async () => {
  database = await openMessenger();
  send.mockReset().mockResolvedValue(undefined);
  // Unknown ids are kept for the whole module and would otherwise carry over from test to test.
  forgetUnknown();
});

test("a page updates all rows of a person, adds new ones and leaves out bad ones", () => {
  befriend(database, "2001", { nickName: "old", top: true, remark: "kept", newMessageCount: 4 });
  // A second row for the same person: the page has to reach both.
  befriend(database, "2001");
  page(
    [person("2001", { nick: "Ann", status: "N" }), person("2002", { id: "bad" }), person("2003")],
    { hasNext: true, lastId: "x", queryKey: "refresh" },
  );
  const rows = database.find("Roster", { rosterId: "2001" });
  expect(rows).toHaveLength(2);
  // The page says nothing of `top`, and the pin set before is gone from both rows.
  for (const row of rows) expect(row).toMatchObject({ nick: "Ann", status: "N", top: false });
  // What the page does not bring splits in two: `remark` and the count of new messages stay, while
  // the old `nickName` is removed.
  expect(rows[0]).toMatchObject({ remark: "kept", newMessageCount: 4 });
  expect(rows[0]!.nickName).toBeUndefined();
  expect(database.exists("Roster", { rosterId: "2002" })).toBe(false);
  expect(database.exists("Roster", { rosterId: "2003" })).toBe(true);
  const [next] = takePublished("memberRosterQueryRequest");
  expect(next).toMatchObject({ count: 10, lastId: "x", deviceId, memberId: self });
  // The next page is asked for by `lastId` alone; the key of the first query is not carried on.
  expect(next).not.toHaveProperty("queryKey");
});

test("answers for another phone are left alone, but for the black list", () => {
  page([person("2001")], { deviceId: "other", hasNext: true });
  // The black list is taken into its cell whatever phone asked for it, yet its person does not
  // become a roster row.
  page([person("2002")], { deviceId: "other", queryKey: "blackList", requestId: "r" });
  expect(database.find("Roster")).toEqual([]);
  expect(published).toEqual([]);
  expect(getBlackResult().memberRosterQueryResponse[0]?.rosterId).toBe("2002");
});

test("a friend request waits once, however it comes", () => {
  // Neither of these two may store anything: the first is the member's own request, the second
  // carries a message and ends in the cell.
  event({ type: "subscribeRoster", memberId: self, friendId: stranger });
  event({ type: "subscribeRoster", memberId: stranger, friendId: self, message: "no" });
  expect(getRosterSubscribe().message).toBe("no");
  expect(database.find("Subscription")).toEqual([]);

  event({ type: "subscribeRoster", memberId: stranger, friendId: self, leaveMessage: "hi" });
  // The first request still waits, so this one stores nothing and asks for nobody: one query for
  // two events.
  event({ type: "subscribeRoster", memberId: stranger, friendId: self });
  expect(takePublished("memberRosterQueryRequest")).toHaveLength(1);
  const notice = newObjectId();
  // The same request arriving as a notice adds no row either, but a message with the notice's id
  // still goes out.
  subscribeRoster(stranger, notice, "hi", publish);
  expect(takePublished("memberMessageRequest")).toMatchObject([{ clientId: notice, body: "D" }]);
  expect(database.find("Subscription")).toMatchObject([
    { rosterId: stranger, type: "P", leaveMessage: "hi" },
  ]);
});

// The member's own id is never the one looked up after an agreement or a parting. `addBlack` asks
// twice with the same `friendId`, once for the black list and once for the person. "H" has no case
// in the handler.
test.each([
  ["agreeSubscribeRoster", self, "2001", ["2001"]],
  ["unSubscribeRoster", "2001", self, ["2001"]],
  ["addBlack", "2001", self, [self, self]],
  ["H", self, self, []],
])("%s by %s refreshes whom it concerns", (type, memberId, friendId, asked) => {
  event({ type, memberId, friendId });
  expect(takePublished("memberRosterQueryRequest").map((query) => query.queryValue)).toEqual(asked);
});

test("the server's answer to a pin shows in the chat list", () => {
  befriend(database, "2001");
  // Two events that must leave the row alone: one of another member, one without `top`.
  event({ type: "T", memberId: "9", friendId: "2001", top: true });
  event({ type: "T", memberId: self, friendId: "2001" });
  expect(database.first("Roster", { rosterId: "2001" })?.top).toBeUndefined();
  event({ type: "T", memberId: self, friendId: "2001", top: true });
  expect(database.first("Roster", { rosterId: "2001" })?.top).toBe(true);
});

test("a request is listed once its person is known, and nobody is asked for without end", () => {
  connect();
  subscribeRoster(stranger, newObjectId(), "hi", publish);
  const list = () => getSubscriptionList(database.find("Subscription"));
  // The person has no roster row yet, so the request is held back. Each look asks for them once,
  // which makes two packets.
  expect([...list(), ...list()]).toEqual([]);
  expect(sent()).toHaveLength(2);

  // An empty answer that names the id in `queryValue` marks it as unknown; without that, every
  // look at the list would send another query.
  page([], { queryKey: "refresh", queryValue: stranger });
  expect(list()).toEqual([]);
  expect(sent()).toEqual([]);
  // Once the mark is gone, the next look asks again.
  forgetUnknown();
  list();
  expect(sent()).toHaveLength(1);

  // Status "N" is enough for the request to be listed, and with no nickname given the mobile
  // number serves as the name.
  page([person(stranger, { mobile: "089", status: "N" })], { queryKey: "refresh" });
  expect(list()).toMatchObject([{ rosterId: stranger, nikeName: "089", leaveMessage: "hi" }]);
});

test("an answer counts only once it is out", async () => {
  befriend(database, "8001", { type: "G", subject: "Club" });
  befriend(database, stranger);
  subscribeRoster(stranger, newObjectId(), "", publish);
  // The group object is empty on purpose: the name "Club" has to come from the roster row, and
  // both ids from the key.
  saveOrUpdateGroupMemberSubscribeToRealm({} as never, `8001_${stranger}`, "");
  const pending = () => getSubscriptionList(database.find("Subscription", { result: null }));
  const [friend, group] = pending();
  expect(group).toMatchObject({ type: "G", nikeName: "Club", groupMemberId: stranger });

  // Nothing is connected yet, so the answer does not go out and both requests keep waiting.
  expect(await agreeSubscribeRoster(friend!)).toBe(false);
  expect(pending()).toHaveLength(2);

  connect();
  // Both answers are under way at the same time, and each has to note its result on its own row:
  // "agree" for the friend, "refuse" for the group.
  const answers = [agreeSubscribeRoster(friend!), refuseSubscriptionGroupMember(group!)];
  expect(await Promise.all(answers)).toEqual([true, true]);
  expect(pending()).toEqual([]);
  expect(database.find("Subscription").map(({ result }) => result)).toEqual(["agree", "refuse"]);
  expect(sent()).toMatchObject([
    { memberRosterRequest: { friendId: stranger, type: "agreeSubscribeRoster" } },
    {
      groupConfigRequest: { groupId: "8001", type: "d", authResult: "refuse", members: [stranger] },
    },
  ]);
});

/**
 * Expected wherever `-1` is on either side, even with status "A".
 */
const official = "บัญชีหลักไม่สนับสนุนการส่งข้อความ";
// For an ordinary member, status "A" lets a message through, "B" and a missing status are refused
// with different toasts, and a missing roster is refused silently. With `-2` on one side these
// checks do not count, unless the other side is `-1`.
test.each([
  [self, undefined, false, undefined],
  [self, { rosterId: "2001", type: "P", status: "A" }, true, undefined],
  [self, { rosterId: "2001", type: "P", status: "B" }, false, "ลูกค้าบัญชีไม่ปกติ/บัญชีดำ/ระงับการใช้งาน"],
  [self, { rosterId: "2001", type: "P" }, false, "ไม่สามารถส่งข้อความหากไม่ใช่เพื่อน"],
  [self, { rosterId: "8001", type: "G", status: "N" }, false, "คุณได้ออกจากกลุ่มแล้ว"],
  [self, { rosterId: "-2", type: "P", status: "B" }, true, undefined],
  ["-2", { rosterId: "2001", type: "P" }, true, undefined],
  ["-2", { rosterId: "-1", type: "P", status: "A" }, false, official],
  ["-1", { rosterId: "2001", type: "P", status: "A" }, false, official],
])("%s may write to %j: %s", (nabriId, roster, may, reason) => {
  // Emptied for each case, so that a toast left by the one before is not taken for this one's
  // reason.
  cells.set(toastAtom, []);
  setMqttDataAtom({ nabriId });
  expect(sendMessageStatus(roster)).toBe(may);
  expect(cells.get(toastAtom)[0]).toBe(reason);
});
