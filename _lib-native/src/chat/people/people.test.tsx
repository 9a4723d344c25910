/*
 * Drives the people screens through the whole app against a test chat server and checks both what
 * is shown and what was sent. Before each test the member logs in, the app is drawn and the roster
 * has to arrive. Many tests cut the connection just before a press to prove that nothing is lost
 * or claimed when a request does not leave. Toasts, sent packets and roster rows serve as the
 * evidence.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { directChat } from "../../../../test/chat";
import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { phoneMedia } from "../../../../test/phoneMedia";
import { reachChat } from "../../../../test/reachChat";
import { answerNext, logIn, sentRequests } from "../../../../test/world";
import { cells } from "../../cells/cells";
import { databaseCallback } from "../../messenger/database/databaseCallback";
import { getNabriId } from "../../messenger/connection/mqttData";
import type { MemberRosterRequest } from "../../messenger/protocol/packets.generated";
import { queryRosterItemByRosterId } from "../../messenger/rosters/rosterRows";
import { navigate } from "../../navigation/navigationRef";
import { toastAtom } from "../../toast/toast";
import { isReserved } from "./profile/ownProfile";

/**
 * A friend from the start: beforeEach waits for this row to have status "A", which also shows that
 * the roster has been loaded.
 */
const ann = "7000000000000200001";
/** Their friendship ends here. */
const prae = "7000000000000200011";
/**
 * Not a friend, so their card offers to add them.
 */
const stranger = "7000000000000201001";
/**
 * The toast expected whenever a request could not leave.
 */
const offline = "คำร้องผิดปกติ";

/**
 * Looks at all toasts joined together, so one from an earlier step also matches. Tests that expect
 * the same text twice empty the toasts in between.
 */
const hasToast = (text: string) =>
  waitFor(() => expect(cells.get(toastAtom).join()).toContain(text));
/**
 * Collects the roster requests of one type from the packets the test chat has recorded.
 */
const requests = async (type: string): Promise<MemberRosterRequest[]> =>
  (await directChat()).flatMap(({ packet: { memberRosterRequest: sent } }) =>
    sent?.type === type ? [sent] : [],
  );
const open = (...route: Parameters<typeof navigate>) => act(async () => navigate(...route));

// The order matters: the server must be reachable before the login, and the roster row is awaited
// before a test can rely on it. Toasts from starting up are emptied last, so that they cannot
// satisfy a later check.
beforeEach(async () => {
  await directChat({ reachable: true });
  await logIn("0822222222", "lumora2");
  await drawApp();
  await waitFor(() => expect(queryRosterItemByRosterId(ann)?.status).toBe("A"));
  await reachChat();
  await act(async () => cells.set(toastAtom, []));
});

// The mixed case of "my CrEdItor" shows that capitals do not matter. "Shop House" is reserved with
// "house" as second argument and free in the other check, so that argument decides it.
test.each([
  ["Lumora fan", true],
  ["my CrEdItor", true],
  ["Shop House", true],
  ["สมชาย", false],
])("the nickname %s is reserved: %s", (nickname, reserved) => {
  expect(isReserved(nickname, "house")).toBe(reserved);
  expect(isReserved("Shop House", "")).toBe(false);
});

test("a search finds a member, and a request that did not leave stays in its dialog", async () => {
  await open("AddFriend");
  const field = await screen.findByLabelText("กรุณากรอกเบอร์โทรศัพท์ของผู้ใช้");
  // A search with a number waits for the button of the person found; an empty one finds nobody, so
  // there is nothing to wait for.
  const search = async (mobile: string) => {
    await act(async () => fireEvent.changeText(field, mobile));
    await act(async () => fireEvent(field, "submitEditing"));
    if (mobile) await screen.findByRole("button", { name: new RegExp(mobile) });
  };
  await search("");
  await hasToast("กรุณากรอกเบอร์โทรศัพท์ของผู้ใช้");
  // The member's own number, a friend's and a blocked person's. Each refusal has a different text,
  // so toasts left from the round before cannot pass for the next.
  for (const [mobile, refusal] of [
    ["0822222222", "ไม่สามารถเพิ่มตัวเอง"],
    ["0891000001", "เป็นเพื่อนกันอยู่แล้ว"],
    ["0892000005", "บัญชีดำ"],
  ] as const) {
    await search(mobile);
    await press(new RegExp(mobile));
    await hasToast(refusal);
  }

  await search("0892000001");
  await press(/0892000001/);
  await fill({ ข้อความขอเป็นเพื่อน: "it is me" });
  // Cut only after the search and the typing, so that the request itself is the first thing to
  // fail. The typed text must still be in the field, and no subscribeRoster may have been
  // recorded.
  await directChat({ cut: true, reachable: false });
  await press("ส่งคำขอ");
  await hasToast(offline);
  expect(screen.getByLabelText("ข้อความขอเป็นเพื่อน").props.value).toBe("it is me");
  expect(await requests("subscribeRoster")).toEqual([]);
});

test("whoever leaves the black list is what they were before", async () => {
  // The friend's status is checked at the end as a control: only the person taken off the list may
  // change.
  await open("BlackList");
  await screen.findByText("ขายตรง โทรทุกวัน");
  await press("นำออก");
  await press("ยืนยัน");
  await hasToast("นำออกจากแบล็คลิสแล้ว");
  await waitFor(() => expect(screen.queryByText("ขายตรง โทรทุกวัน")).toBeNull());
  await waitFor(() => expect(queryRosterItemByRosterId("7000000000000201005")?.status).toBe("N"));
  expect(queryRosterItemByRosterId(ann)?.status).toBe("A");
});

test("friends from the phone book get nothing, members a request, others one SMS; who was not reached is free again", async () => {
  // The numbers are written as phone books hold them and must be matched in another form:
  // 089-100-0001 is the friend's 0891000001, and +66 892000005 is 0892000005. The two numbers of
  // Dad belong to no member.
  phoneMedia.contacts = [
    { name: "Ann", numbers: ["089-100-0001"] },
    { name: "Known", numbers: ["+66 892000005"] },
    { name: "Dad", numbers: ["0863000001", "0863000002"] },
  ];
  await open("ContactList");
  await screen.findByText("0863000002");
  // Two presses may send one request, which the length of 1 further down confirms.
  await pressTwice("เชิญ Known");
  await hasToast("ส่งคำเชิญแล้ว");
  // Without this, the toast of the single invitation would spoil the check below that the failed
  // round announces nothing.
  await act(async () => cells.set(toastAtom, []));
  // Makes the first SMS round fail, so the next one can show that the same people can be invited
  // again.
  await answerNext({ request: "POST /api/public/recommendRoster", status: 500, reply: "" });
  const inviteAll = async () => {
    const buttons = await screen.findAllByRole("button", { name: "เชิญ" });
    // Those of the rows say whom they invite.
    const all = buttons.find(({ props }) => !props.accessibilityLabel);
    await act(async () => fireEvent.press(all!));
  };
  // Pressed with nobody selected, which must only ask for a selection.
  await inviteAll();
  await hasToast("กรุณาเลือกผู้ใช้");
  await act(async () => fireEvent.press(screen.getByRole("checkbox", { name: "เลือกทั้งหมด" })));
  await inviteAll();
  // Still the one request from the double press: selecting everybody neither writes to the friend
  // nor repeats the invitation already sent.
  await waitFor(async () => expect(await requests("subscribeRoster")).toHaveLength(1));
  // Both rows of Dad offer their button again after the failure.
  await waitFor(() => expect(screen.getAllByRole("button", { name: "เชิญ Dad" })).toHaveLength(2));
  expect(cells.get(toastAtom).join()).not.toContain("ส่งคำเชิญแล้ว");

  await inviteAll();
  await hasToast("ส่งคำเชิญแล้ว");
  // One call carries both numbers. The list has two entries because the failed round is recorded
  // as well as the one that worked.
  const sms = await sentRequests("POST /api/public/recommendRoster");
  expect(sms.map(({ body }) => body.mobiles)).toEqual([
    ["0863000001", "0863000002"],
    ["0863000001", "0863000002"],
  ]);
  // The second round must not have sent the member another request either.
  expect(await requests("subscribeRoster")).toHaveLength(1);
});

// Covers both directions: adding leaves the card, while deleting keeps it open and turns its offer
// from delete to add.
test("a person's card offers what fits, and a friendship ends only with the server", async () => {
  await open("ChatFriendInfo", { friendUserId: stranger });
  await press(await foundButton("เพิ่มเพื่อน"));
  await press("ส่งคำขอ");
  await hasToast("ส่งคำขอเป็นเพื่อนแล้ว");
  await waitFor(() => expect(openRoute()?.name).not.toBe("ChatFriendInfo"));

  await open("ChatFriendInfo", { friendUserId: prae });
  await press(await foundButton("ลบ"));
  // The connection goes after the dialog has opened, so confirming is what fails, and the dialog
  // must survive for the second try.
  await directChat({ cut: true, reachable: false });
  await press("ยืนยัน");
  await hasToast(offline);
  await directChat({ reachable: true });
  // Each look presses confirm again as long as the dialog is there, since the first press after
  // reconnecting may still come too early.
  await waitFor(async () => {
    // The dialog goes a moment before the toast comes.
    if (screen.queryByRole("button", { name: "ยืนยัน" })) await press("ยืนยัน");
    expect(cells.get(toastAtom).join()).toContain("ได้รับคำขอของคุณแล้ว");
  });
  await foundButton("เพิ่มเพื่อน");
  expect(queryRosterItemByRosterId(prae)?.status).toBe("N");
});

test("a member's own card does not offer to end a friendship", async () => {
  const ownId = getNabriId();
  // The own row has status "A" like that of a friend, so status alone would offer the delete
  // button here.
  await waitFor(() => expect(queryRosterItemByRosterId(ownId)?.status).toBe("A"));
  await open("ChatFriendInfo", { friendUserId: ownId });
  // Waiting for a text of the card proves that it has been drawn; on an empty page the check for
  // the missing button would pass for nothing.
  await screen.findByText("แนะนำให้เพื่อน");
  expect(screen.queryByRole("button", { name: "ลบ" })).toBeNull();
});

test("what was typed for one friend is not offered for another", async () => {
  await open("RemarkConfig", { friendUserId: ann });
  await screen.findByLabelText("ชื่อที่ใช้เรียก");
  await fill({ ชื่อที่ใช้เรียก: "Annie" });
  await open("RemarkConfig", { friendUserId: prae });
  // The screen opened first may still be mounted beneath, so several fields can match; the last
  // belongs to the friend opened last.
  const fields = await screen.findAllByLabelText("ชื่อที่ใช้เรียก");
  expect(fields.at(-1)!.props.value).not.toBe("Annie");
});

/**
 * Hands the name back so that it can stand directly inside press. Being a const further down is no
 * problem, because test bodies run after the module has been evaluated.
 */
const foundButton = async (name: string) => {
  await screen.findByRole("button", { name });
  return name;
};

test("a friend's new name does not touch what is typed, and the profile waits for its picture", async () => {
  await open("Information");
  const field = await screen.findByLabelText("ชื่อเล่น");
  await waitFor(() => expect(field.props.value).toBe("สมชาย รุ่งเรือง"));
  await fill({ ชื่อเล่น: "Chai" });
  phoneMedia.picked = [{ uri: "file:///me.jpg", width: 400, height: 400 }];
  // The delay keeps the upload running while save is pressed, so the test fails if saving does not
  // wait for the new address.
  await answerNext({
    request: "POST /api/file/upload",
    delay: 300,
    reply: { code: 0, payload: { url: "http://new/me.jpg" } },
  });
  await press("อัลบั้ม");
  await pressTwice("บันทึก");
  await waitFor(() => expect(openRoute()?.name).toBe("ChatList"));
  // Matching against an array of one also fixes the number: the double press on save must send a
  // single request.
  expect(await requests("H")).toMatchObject([{ nikeName: "Chai", avatar: "http://new/me.jpg" }]);
  const ownId = getNabriId();
  // The shop's side hears of it while the member is in their chats again.
  await waitFor(async () =>
    expect(
      (await sentRequests("POST /api/v2/admin/member/update")).map(({ body }) => body),
    ).toMatchObject([{ id: ownId, nick: "Chai", avatar: "http://new/me.jpg" }]),
  );
  await waitFor(() => expect(queryRosterItemByRosterId(ownId)?.avatar).toBe("http://new/me.jpg"));
});

test("requests tell who brought whom, and leave the list once their answer is out", async () => {
  await open("FriendAuth");
  await screen.findByText(/แอน|กิ๊ฟ/);
  await screen.findByText(/ฟ้า กัญญารัตน์.*ใหม่ ณัฐธิดา/);
  await screen.findByText("ผู้ใช้ อาร์ม ภูริทัต ขอเข้าร่วมกลุ่ม");
  const buttons = () => screen.getAllByRole("button", { name: "ยอมรับ" });
  const accept = () => act(async () => fireEvent.press(buttons()[0]!));
  const waiting = () =>
    databaseCallback((database) => database.find("Subscription", { result: null }));

  // The second half of a double tap meets the next request, which nobody has read yet.
  const shown = buttons().length;
  // With the clock standing still, both presses fall on the same instant, as a double tap would.
  // Moving it on by 1000 afterwards lets the next press count as a new one.
  const later = Date.now() + 1000;
  const clock = jest.spyOn(Date, "now").mockReturnValue(later);
  await accept();
  // Waiting for the buttons themselves would write them all out at each look.
  await waitFor(() => expect(buttons().length).toBe(shown - 1));
  await accept();
  clock.mockReturnValue(later + 1000);
  // Had the second answer gone out, the server would have it by then.
  await reachChat();
  // Only one request was answered although accept was pressed twice.
  expect(waiting()).toHaveLength(shown - 1);

  await directChat({ cut: true, reachable: false });
  // Counted just before the press, so the comparison shows that an answer that did not leave keeps
  // its request in the list.
  const before = waiting()!.length;
  await accept();
  clock.mockRestore();
  await hasToast(offline);
  expect(waiting()).toHaveLength(before);
});
