/*
 * Follows message bodies through the forms they take: a stored row, an item of the chat window, a
 * bubble, a line of the chat list, and a body to send again. Most cases start at `rowOf`, which
 * builds an unsent row to one friend, and then compare what a converter makes of it. The deletion
 * test also uses the database and a fake client to check what is repeated after a connection.
 * Names are cut to their first letter at the end.
 */
import {
  befriend,
  openMessenger,
  publish,
  published,
  self,
} from "../../../../test/messengerMember";
import type { MqttClient } from "../../platform/mqttClient";
import { setMqttDataAtom } from "../connection/mqttData";
import { newObjectId } from "../database/objectId";
import type { Message } from "../database/rows";
import { chatMessageToChatDialogMessage, getMessageBodyFromIMessage } from "./chatDialog";
import { chatMessageFromChatDialogMessage } from "./chatMessage";
import { delMessageInfo, sendDeletionsAgain } from "./deletions";
import { getFirstCompleteChar } from "./firstCompleteChar";
import { getLastMessageTitle } from "./lastMessageTitle";
import type { MessageBody } from "./messageBody";
import { convertDbMessageWithBody, getMessageBodyFromWithBody } from "./messageWithBody";

const friend = { rosterId: "2001", type: "P" };
const rowOf = (body: MessageBody) => chatMessageFromChatDialogMessage(body, friend);
const itemOf = (row: Message) => convertDbMessageWithBody([row])[0]!;
/**
 * Gives the body as it would travel: keys that hold undefined drop out in the JSON text.
 */
const plain = (body: MessageBody) => JSON.parse(JSON.stringify(body)) as MessageBody;

beforeEach(openMessenger);

// A row with one entry must come back unchanged; a second entry is the body expected instead. A
// voice message without `L` gets 0, the packet id 77 becomes "77", and `FH` is not passed on. A
// `V` body without an address has no video yet, so it goes out as text.
it.each<[MessageBody, MessageBody?]>([
  [{ C: "T", T: "สวัสดี" }],
  [
    { C: "L", T: "plain" },
    { C: "T", T: "plain" },
  ],
  [
    { C: "P", P: "a.jpg,b.jpg", TN: "t", BH: "h", FH: "C" },
    { C: "P", P: "a.jpg,b.jpg", TN: "t", BH: "h" },
  ],
  [{ C: "V", V: "v.mp4", TN: "t", BH: "h" }],
  [
    { C: "V", T: "{}" },
    { C: "T", T: "{}" },
  ],
  [
    { C: "A", A: "a.m4a" },
    { C: "A", A: "a.m4a", L: 0 },
  ],
  [
    { C: "R", I: 77, T: "{}" },
    { C: "R", I: "77", T: "{}" },
  ],
  [{ C: "B", T: "8001" }],
  [{ C: "U", T: "2002" }],
  [{ C: "M", T: "5" }],
  [{ C: "W", T: "6" }],
  [{ C: "S", T: "joined" }],
])("%j is sent again as a body that other phones can open", (body, again = body) => {
  expect(plain(getMessageBodyFromWithBody(itemOf(rowOf(body))))).toEqual(again);
});

it("takes from a stranger's body only what belongs there", () => {
  const row = rowOf({ C: "T", T: "hi" });
  // `T` is an object, so it is dropped and the row's own text "hi" stays. `id`, `fromId` and
  // `serverId` are not among the keys a body may give, while `P` is one and passes.
  const forged = {
    C: "T",
    T: { evil: 1 },
    id: "0".repeat(24),
    fromId: self,
    serverId: "x",
    P: "p",
  };
  const received = { ...row, fromId: "2001", body: JSON.stringify(forged) };
  expect(itemOf(received)).toEqual({ ...received, C: "T", P: "p" });
  // None of these parses to a record: the item keeps its row and only the text is replaced.
  for (const body of ["D", "null", "[1]", "{"]) {
    const item = itemOf({ ...row, body });
    expect(item).toEqual({ ...row, body, text: "[ข้อความที่ไม่รู้จัก]" });
  }
});

it("remembers a deletion until the server has the command", async () => {
  const database = await openMessenger();
  befriend(database, friend.rosterId);
  const row = rowOf({ C: "T", T: "oops" });
  database.insert("Message", row);
  expect(delMessageInfo(row.id, publish)).toMatchObject({ id: row.id, deleted: true });
  // An id without a row has no known sender, so its deletion is stored under the bare id. The
  // command goes out all the same.
  const unstored = newObjectId();
  expect(delMessageInfo(unstored, publish)).toBeUndefined();
  const command = { fromId: self, toId: self, channelId: self, channelType: "D", body: "D" };
  expect(published).toEqual([
    { memberMessageRequest: { clientId: row.id, ...command } },
    { memberMessageRequest: { clientId: unstored, ...command } },
  ]);

  const send = jest.fn().mockRejectedValueOnce("timed out").mockResolvedValue(undefined);
  const mqttClient = { publish: send, connect: async () => undefined } as unknown as MqttClient;
  setMqttDataAtom({ nabriId: self, publishTopic: "t", mqttClient });
  // The first round sends both commands and the first one fails, so it stays unsent. The second
  // round repeats that one, making 3 calls, and the third finds nothing left to send.
  for (const sent of [2, 3, 3]) {
    sendDeletionsAgain();
    // Lets the sends settle and mark their deletions before the next round looks for unsent ones.
    await new Promise(process.nextTick);
    expect(send).toHaveBeenCalledTimes(sent);
  }
});

// These rows have no `serverId`, so the `T` of a picture turns up as `uploadParam`.
it.each<[MessageBody, object]>([
  [{ C: "T", T: "hi" }, { text: "hi" }],
  [
    { C: "P", P: "p", TN: "t", BH: "h", T: "{}" },
    { text: "", image: "p", uploadParam: "{}" },
  ],
  [
    { C: "A", A: "a", L: 3 },
    { audio: "a", audioMillis: 3 },
  ],
  [{ C: "R", I: 77, T: "{}" }, { walletId: "77" }],
  [{ C: "B", T: "8001" }, { groupCard: "8001" }],
  [{ C: "M", T: "5" }, { productId: "5" }],
  [
    { C: "S", T: "joined" },
    { system: true, text: "joined" },
  ],
])("shows %j as a bubble, and makes a body of the bubble", (body, bubble) => {
  const shown = chatMessageToChatDialogMessage(rowOf(body));
  expect(shown).toMatchObject({ category: body.C, ...bubble });
  expect(getMessageBodyFromIMessage(shown).C).toBe(body.C);
});

it("shows what it cannot read as such", () => {
  // A red packet without `I` counts as unreadable, whereas the unknown letter Z is readable but
  // has no bubble.
  expect(chatMessageToChatDialogMessage(rowOf({ C: "R" })).text).toBe("error");
  expect(chatMessageToChatDialogMessage({ ...rowOf({}), body: "D" }).text).toBe("error");
  expect(chatMessageToChatDialogMessage(rowOf({ C: "Z" })).text).toBe("unsupported");
});

// "constructor" exists on every plain object's prototype, so this case fails if the table is read
// without an own-key check.
it.each([
  ['{"C":"T","T":"สวัสดี"}', "สวัสดี"],
  ['{"C":"P","P":"x"}', "[รูปภาพ]"],
  ['{"C":"constructor"}', "[ข้อความที่ไม่รู้จัก]"],
  ["D", "[ข้อความที่ไม่รู้จัก]"],
  [undefined, ""],
])("previews %s as %s", (body, title) => expect(getLastMessageTitle(body)).toBe(title));

// In "เก่ง" the vowel written first, its consonant and the tone mark make one letter. The joined
// family emoji and the two halves of a flag must not be split either.
it.each([
  ["สมชาย", "ส"],
  ["น้ำ", "น้"],
  ["เก่ง", "เก่"],
  [" 王小明", "王"],
  ["👨‍👩‍👧 บ้านเรา", "👨‍👩‍👧"],
  ["🇹🇭ทีม", "🇹🇭"],
  ["", ""],
])("%s has the letter %s", (name, letter) => expect(getFirstCompleteChar(name)).toBe(letter));
