/*
 * Follows outgoing messages from the first attempt to confirmation, timeout, deletion or a failed
 * upload, and checks the published packets, the stored rows and the list of running uploads. Texts
 * use fake timers, so the checks of `onSend` are stepped by hand. Recordings are followed through
 * their upload, because a row is stored only after it has succeeded. Taking the published packets
 * also removes them, so a count covers only what went out since the previous one.
 */
import { befriend, openMessenger, publish, takePublished } from "../../../../test/messengerMember";
import { quickenTime, until } from "../../../../test/quickTime";
import { answerNext, logIn } from "../../../../test/world";
import { cells } from "../../cells/cells";
import * as attachmentUploads from "../../media/attachmentUploads";
import { getAudioInfo } from "../../media/chatMedia";
import { chatMessageFromChatDialogMessage } from "../body/chatMessage";
import { setMqttDataAtom } from "../connection/mqttData";
import type { Roster } from "../database/rows";
import type { Store } from "../database/store";
import { setChat, tempChatAtom } from "../messages/chatWindow";
import { deleteMessages } from "../messages/messageStorage";
import { toastAtom } from "../../toast/toast";
import { executeSend } from "./sendMessages";
import { sendAgainFailedMessage, sendUploadMessage } from "./sendUploads";

const channel = "P_2001";
let database: Store;
let roster: Roster;

beforeEach(async () => {
  database = await openMessenger();
  await setChat(channel);
  roster = database.get("Roster", befriend(database, "2001"))!;
});

const sent = () => takePublished("memberMessageRequest").length;

describe("a text", () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const send = (to = roster) => {
    const row = chatMessageFromChatDialogMessage({ C: "T", T: "hi" }, to);
    executeSend(row, to, channel, publish, false);
    return row.id;
  };
  /** How many packets go out in each of the next checks. */
  const checks = (count: number) =>
    Array.from({ length: count }, () => {
      // The step equals the interval of `onSend`, so a waiting message is checked exactly once for
      // each count.
      jest.advanceTimersByTime(5000);
      return sent();
    });
  const status = (id: string) => database.get("Message", id)?.status;

  test("that nobody confirms goes out four times and then counts as failed", async () => {
    const id = send();
    expect([sent(), status(id)]).toEqual([1, "Sending"]);
    // The first packet left at once, and the checks at 5, 10 and 15 seconds use up the three
    // resends. At 30 seconds the message is still sending, because `isTimedOut` asks for more than
    // 30 whole seconds.
    expect(checks(6)).toEqual([1, 1, 1, 0, 0, 0]);
    expect(status(id)).toBe("Sending");
    // At 35 seconds the limit is passed: the check marks the row and clears its own timer.
    checks(1);
    expect(status(id)).toBe("SendTimeOut");
    expect(jest.getTimerCount()).toBe(0);

    const message = { ...database.get("Message", id)!, C: "T" };
    // A text has no upload to repeat, so this goes straight to `onSend` with the old id and a
    // fresh `sendTime`.
    await sendAgainFailedMessage(message, roster, channel, publish);
    expect(takePublished("memberMessageRequest")).toMatchObject([{ clientId: id, toId: "2001" }]);
    expect(status(id)).toBe("Sending");
  });

  test("that is confirmed or deleted is not sent again", () => {
    const [confirmed, deleted] = [send(), send()];
    expect(sent()).toBe(2);
    expect(checks(1)).toEqual([2]);
    database.update("Message", { id: confirmed }, { serverId: confirmed });
    deleteMessages({ id: deleted }, roster, publish);
    // The result is dropped on purpose: this empties the list, so that the next counts start from
    // nothing.
    sent();
    expect(checks(2)).toEqual([0, 0]);
    // The check that finds a `serverId` also calls `updateFailureMessage`, but that changes only
    // rows without one, so the status stays.
    expect(status(confirmed)).toBe("Sending");
    expect(jest.getTimerCount()).toBe(0);
  });

  test("to a stranger is kept and not sent", () => {
    // `executeSend` stores the row before `onSend` asks `sendMessageStatus`, whose refusal comes
    // before both the packet and the timer.
    const id = send({ ...roster, status: undefined });
    expect([sent(), status(id), jest.getTimerCount()]).toEqual([0, "Sending", 0]);
  });
});

describe("a recording", () => {
  const upload = "POST /api/v2/attachment/upload";
  const uploads = () => cells.get(tempChatAtom);
  const stored = () => database.find("Message");
  const record = async () => {
    await sendUploadMessage([getAudioInfo("file:///a.m4a", 3, "nabri", "message")], roster);
    return uploads()[0]!;
  };

  beforeAll(quickenTime);
  afterAll(() => jest.useRealTimers());
  beforeEach(() => {
    cells.set(tempChatAtom, []);
    cells.set(toastAtom, []);
    return logIn();
  });

  test("shows while it uploads, can be tried again, and is stored once it is there", async () => {
    // The refusal has to be lined up before recording, since `sendUploadMessage` starts the upload
    // without waiting for it.
    await answerNext({ request: upload, status: 400 });
    const item = await record();
    expect(item).toMatchObject({ status: "UpLoading", L: 3 });
    await until(() => uploads()[0]?.status === "UpLoadFail");
    expect(stored()).toEqual([]);

    // Unlike the first try, this one is awaited through the upload, so the row and its packet can
    // be checked right after it.
    await sendAgainFailedMessage(uploads()[0], roster, channel, publish);
    expect(uploads()).toEqual([]);
    const [message] = stored();
    expect(message).toMatchObject({
      id: item.id,
      status: "Sending",
      createdTime: item.createdTime,
    });
    expect(JSON.parse(message!.body)).toEqual({ C: "A", A: expect.stringMatching("http"), L: 3 });
    expect(takePublished("memberMessageRequest")).toMatchObject([{ body: message!.body }]);
  });

  test("is still sent when another chat was opened meanwhile, or waits there with its mark", async () => {
    const { id } = await record();
    await setChat("P_9");
    await until(() => stored()[0]?.id === id);

    await answerNext({ request: upload, status: 400 });
    const failed = await record();
    await setChat(channel);
    await until(() => uploads()[0]?.status === "UpLoadFail");
    expect(uploads()).toMatchObject([{ id: failed.id, T: failed.T }]);
    // No chat route for this friend is in front, so `isOnShow` is false and a toast tells of the
    // failure as well.
    expect(cells.get(toastAtom).join()).toContain("ล้มเหลว");
  });

  test("is not sent once it was deleted, or once another member has the phone", async () => {
    const settled = jest.spyOn(attachmentUploads, "uploadAttachment");
    deleteMessages(await record(), roster, publish);
    // The upload's promise settles before `executeUploadOrSend` has gone on. The extra turn lets
    // it reach its checks; without it the empty store would prove nothing.
    await settled.mock.results[0]!.value;
    await new Promise(setImmediate);
    await record();
    // The member changes while the upload runs, so the item's `fromId` no longer matches when it
    // ends.
    setMqttDataAtom({ nabriId: "1001" });
    await settled.mock.results[1]!.value;
    await new Promise(setImmediate);
    expect(stored()).toEqual([]);
  });
});
