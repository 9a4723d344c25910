/*
 * Drives the verification form through the drawn app, from the login to the last page, and checks
 * what was sent to the server as well as what is on screen. Most tests begin with open, which logs
 * in a member whose prepared record suits the case. Answers queued with answerNext apply to a
 * request still to come, so they have to be queued before the press that sends it. The query cache
 * is sometimes read or written directly, to stage a late answer or to wait for one.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { defaultQueryClient, navigate, startTokenGeneration } from "lib-native";
import { DeviceEventEmitter } from "react-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { phoneMedia } from "../../../../test/phoneMedia";
import {
  answerNext,
  forgetRequests,
  lastSmsCode,
  logIn,
  sentRequests,
} from "../../../../test/world";
import { saveAuthInfo2 } from "./authInfo";

const next = "ถัดไป";
const record = "GET /api/member/authInfo";
const save = "POST /api/member/authInfo";
const upload = "POST /api/member/authInfo/file";
const income = /ถ่ายรูป หลักฐานรายได้/;

/**
 * The bodies of the saves in the order they were sent. A save that the server answers with an
 * error counts too, and photo uploads do not.
 */
const saved = async () => (await sentRequests(save)).map(({ body }) => body);
const isBusy = (name: string) =>
  screen.getByRole("button", { name }).props.accessibilityState.disabled;
/**
 * Larger than what gets uploaded, so the first test can also see the scaling.
 */
const picture = { uri: "file:///cache/paper.jpg", width: 4000, height: 3000 };

/**
 * The requests are forgotten after the app is drawn and before the form opens: those of the start
 * drop out, while those the form sends on opening still count.
 */
async function open(mobile: string, password = "lumora") {
  await logIn(mobile, password);
  await drawApp();
  await forgetRequests();
  phoneMedia.picked = [picture];
  await act(async () => navigate("AuthInfo"));
  await screen.findByRole("button", { name: next });
}

/**
 * Waits for the button first, since options appear only after their field has been pressed.
 */
const tap = async (name: string | RegExp) => {
  await screen.findByRole("button", { name });
  await press(name);
};

const choose = async (field: RegExp, option: string) => {
  await tap(field);
  await tap(option);
};

/** The record comes back too late for the next steps. */
const tellLate = async () => {
  for (let times = 0; times < 2; times++) await answerNext({ request: record, delay: 3000 });
};

/**
 * The label that begins with ปิด appears once the photo is there. The wait is needed because the
 * next button is disabled during the upload.
 */
async function passJob() {
  await choose(/^อาชีพ/, "อื่นๆ");
  await press(income);
  await screen.findByLabelText(/^ปิด หลักฐานรายได้/);
  await press(next);
}

/**
 * Waits for 50%, the second step, since the fields do not exist before. The year is chosen in the
 * Buddhist era: 9/8/2512 is 1969-08-09, as 2512 - 543 = 1969.
 */
async function fillIdentity(idCardNo: string) {
  await screen.findByText("50%");
  await fill({
    ชื่อตามบัตรประชาชน: "ธนา พรหมมา",
    เลขบัตรประชาชน: idCardNo,
    อีเมล: "thana@example.co.th",
    Line: "thana",
  });
  await choose(/^วัน /, "9");
  await choose(/^เดือน /, "8");
  await choose(/^ปี /, "2512");
  for (const side of ["หน้า", "หลัง"]) {
    await press(`ถ่ายรูป บัตรประชาชนด้าน${side}`);
    await screen.findByLabelText(`ปิด บัตรประชาชนด้าน${side}`);
  }
}

test("a quick member's steps all reach the record, and the last one hands it in", async () => {
  await open("0851300003");
  await press(next);
  // Under the field, and beside the button that was pressed.
  await waitFor(() => expect(screen.getAllByText("กรุณาเลือกอาชีพ")).toHaveLength(2));

  // Whoever goes on now would leave the photo behind.
  await answerNext({ request: upload, delay: 400 });
  await choose(/^อาชีพ/, "อื่นๆ");
  await press(income);
  // The upload is held back for 400 ms, long enough to catch the button while it is disabled; it
  // has to be released once the photo is in.
  await waitFor(() => expect(isBusy(next)).toBe(true));
  await screen.findByLabelText(/^ปิด หลักฐานรายได้/);
  await waitFor(() => expect(isBusy(next)).toBe(false));

  await tellLate();
  // The second press must not send a second save; the list of stages at the end would show it.
  await pressTwice(next);
  await fillIdentity("1234567890123");
  await press(next);
  await choose(/^สถานภาพสมรส/, "โสด");
  await choose(/^ผู้ติดต่อ 1 ความสัมพันธ์/, "บิดา/มารดา");
  // A contact with two numbers is offered as one choice per number, named by the contact and the
  // number together.
  phoneMedia.contacts = [{ name: "แม่", numbers: ["+66 81-234-5678", "021234567"] }];
  await press("ผู้ติดต่อ 1 ผู้ติดต่อ");
  await press("แม่ +66 81-234-5678");

  // A look back keeps what was chosen; what was typed and not saved is gone.
  // The arrow in the header bears the same name.
  const [, previous] = screen.getAllByRole("button", { name: "ย้อนกลับ" });
  await act(async () => fireEvent.press(previous!));
  await screen.findByText("50%");
  await press(next);
  await choose(/^ผู้ติดต่อ 2 ความสัมพันธ์/, "เพื่อน");
  await fill({
    "ผู้ติดต่อ 1 ชื่อ": "แม่",
    "ผู้ติดต่อ 1 เบอร์โทรศัพท์": "812345678",
    "ผู้ติดต่อ 2 ชื่อ": "ก้อง",
    "ผู้ติดต่อ 2 เบอร์โทรศัพท์": "0898765432",
  });
  await pressTwice(next);
  await waitFor(() => expect(openRoute()?.name).toBe("AuthSuccess"));

  const all = await saved();
  // stage2 appears twice because the look back goes through the second step again. Both double
  // presses left a single save each.
  expect(all.map(({ stage }) => stage)).toEqual(["stage1", "stage2", "stage2", "FINISH"]);
  // The picture of 4000 × 3000 was scaled by 0.27 to 1080 × 810. The number typed as 812345678 got
  // its leading zero, and PARENT was chosen before the look back and not again.
  expect(all.at(-1)).toMatchObject({
    profession: "OTHER",
    salarySheetImg: expect.stringMatching(/paper-1080x810-0\.7\.jpg,$/),
    position: "",
    birthday: "1969-08-09",
    maritalStatus: "SINGLE",
    relationShip: "PARENT",
    relationPhone: "0812345678",
    relationPhone2: "0898765432",
    authType: "0",
  });
  // The last save carries neither the member object nor a student card that was not asked for
  // here.
  expect(all.at(-1)).not.toHaveProperty("member");
  expect(all.at(-1)).not.toHaveProperty("studentCardImg");
});

test("a number that the server has taken is not registered again", async () => {
  await open("0851300004");
  await passJob();
  await fillIdentity("1234567890124");
  await fill({ เบอร์โทรศัพท์: "0861234567" });
  await press("รหัสยืนยัน");
  // The running countdown shows that the code has been sent.
  await screen.findByText(/^\d+s$/);
  await fill({ รหัสยืนยัน: "000000" });
  await press(next);
  await screen.findByText("รหัสยืนยันไม่ถูกต้องหรือหมดอายุ");
  // The one save is that of the first step: a refused code stops the second step before its record
  // is sent.
  expect(await saved()).toHaveLength(1);

  await fill({ รหัสยืนยัน: await lastSmsCode("0861234567") });
  await tellLate();
  // The right code is accepted and just the save after it fails, which leaves the number
  // registered but the step unsaved.
  await answerNext({ request: save, status: 500 });
  await press(next);
  await waitFor(async () => expect(await saved()).toHaveLength(2));
  await waitFor(() => expect(isBusy(next)).toBe(false));
  await press(next);
  await screen.findByText("75%");
  // One call with the wrong code and one with the right one. The last press sent the save alone;
  // registering again would have made it three.
  expect(await sentRequests("POST /api/member/authInfo/saveRegisterPhone")).toHaveLength(2);
  expect((await saved()).at(-1)).toMatchObject({ phone: "0861234567" });
});

test("a rejected member reads why, finds everything filled in, and keeps what is typed", async () => {
  await open("0851300001");
  await screen.findByText("เหตุผลที่ปฏิเสธ: รูปถ่ายบัตรประชาชนไม่ชัดเจน");
  // Each pair holds a record and the lines it must produce. rejectReason goes before reason, the
  // date yields no line of its own, and an empty record yields nothing.
  const reasons: [object, string[]][] = [
    [{ rejectDateTime: "1/1", rejectReason: "a", reason: "b" }, ["เหตุผลที่ปฏิเสธ: a"]],
    [{ reason: "b" }, ["เหตุผลที่ปฏิเสธ: b"]],
    [{}, []],
  ];
  for (const [data, lines] of reasons) {
    defaultQueryClient.setQueryData(["/api/member/authInfo/auth_rejection_reason"], { data });
    await waitFor(() => {
      // The pattern also matches lines about the time and the advice, so the comparison fails if
      // one of those turns up.
      const shown = screen.queryAllByText(/^(เวลา|เหตุผล)ที่ปฏิเสธ|^คำแนะนำใน/);
      expect(shown.flatMap(({ children }) => children)).toEqual(lines);
    });
  }

  await press(next);
  await waitFor(() => expect(screen.getByLabelText("Line").props.value).toBe("kamon.s"));

  // A record that comes late fills only what nobody has touched.
  await fill({ Line: "kamon.new" });
  // A load still under way could overwrite the record that is put into the cache next.
  await waitFor(() => expect(defaultQueryClient.isFetching()).toBe(0));
  const known = defaultQueryClient.getQueryData<{ data: object }>(["authInfo"]);
  await act(async () => {
    defaultQueryClient.setQueryData(["authInfo"], {
      ...known,
      data: { ...known?.data, line: "late", email: "late@example.co.th" },
    });
  });
  await waitFor(() => expect(screen.getByLabelText("อีเมล").props.value).toBe("late@example.co.th"));
  expect(screen.getByLabelText("Line").props.value).toBe("kamon.new");

  await waitFor(async () => {
    // Other events may be sent as well, so the list is searched for this one instead of being
    // compared as a whole.
    const events = (await sentRequests("POST /api/member/authInfo/event")).map(({ body }) => body);
    expect(events).toContainEqual({
      imei: "test-device",
      event: "open",
      target: "IdCardFragment",
      os: "android",
    });
  });
});

test("going back and on again while a step is being saved undoes nothing", async () => {
  await open("0851300001");
  await press(next);
  await screen.findByText("50%");
  await fill({ Line: "kamon.new" });
  // Holds the save of the second step for 600 ms, so that the step back happens before its answer.
  await answerNext({ request: save, delay: 600 });
  await press(next);
  await act(async () => DeviceEventEmitter.emit("hardwareBackPress"));
  await screen.findByText("25%");
  await press(next);
  await screen.findByText("50%");
  // The third save comes from the first step and still carries kamon.new; kamon.s there would mean
  // that going back had restored the old record.
  expect((await saved()).map(({ stage, line }) => [stage, line])).toEqual([
    ["stage1", "kamon.s"],
    ["stage2", "kamon.new"],
    ["stage1", "kamon.new"],
  ]);
});

test("a save that ends after somebody else has logged in leaves them no papers of the former member", async () => {
  // No app is drawn here: the test calls the save function itself, with just the login and the
  // query cache around it.
  await logIn("0851300001", "lumora");
  await forgetRequests();
  await answerNext({ request: save, delay: 300 });
  const papers = { member: { id: 851300001 }, idCardNo: "1100700123451" };
  const saves = [saveAuthInfo2({}, papers), saveAuthInfo2({}, papers)];
  // Of two saves started together one has been sent, since the second waits for the first to end.
  await waitFor(async () => expect(await saved()).toHaveLength(1));
  startTokenGeneration();
  // The first was already on its way and succeeds with 0. The second finds that the login has
  // changed, is not sent and ends with -1.
  expect((await Promise.all(saves)).map(({ code }) => code)).toEqual([0, -1]);
  expect(await saved()).toHaveLength(1);
  expect(defaultQueryClient.getQueryData(["authInfo"])).toBeUndefined();
});

describe("on the way out", () => {
  const systemBack = () => act(async () => DeviceEventEmitter.emit("hardwareBackPress"));
  const question = "GET /api/public/showUnApplyAuthUserDialog";
  const email = "กรุณาใส่ E-mail ของคุณ";

  test("a member goes back step by step and is asked for a missing e-mail until it is there", async () => {
    await open("0851300001");
    await press(next);
    await screen.findByText("50%");
    await systemBack();
    await screen.findByText("25%");
    await systemBack();
    // Going back from the first step opens a dialog; this button closes it and stays on the form.
    // The next step back then asks for the e-mail.
    await tap("ยืนยันตัวตนต่อ");
    await systemBack();
    await screen.findByLabelText(email);
    await fill({ [email]: "kamon" });
    await press("การยืนยัน");
    await screen.findByText("รูปแบบอีเมลไม่ถูกต้อง");
    await fill({ [email]: "kamon@new.co.th" });
    // Pressed twice, yet the address may be updated once, as the count below checks.
    await pressTwice("การยืนยัน");
    await waitFor(() => expect(openRoute()?.name).not.toBe("AuthInfo"));
    await waitFor(async () =>
      expect((await saved()).at(-1)).toEqual({ email: "kamon@new.co.th", stage: "stage1" }),
    );
    expect(await sentRequests("POST /api/member/email/update")).toHaveLength(1);

    await act(async () => navigate("AuthInfo"));
    await screen.findByRole("button", { name: next });
    // Requests are not forgotten between the visits, so two means one question per visit. With the
    // e-mail known, a single step back now leaves.
    await waitFor(async () => expect(await sentRequests(question)).toHaveLength(2));
    await systemBack();
    await waitFor(() => expect(openRoute()?.name).not.toBe("AuthInfo"));
  });

  test("whoever stays after all is not led away by a late answer", async () => {
    // Queued before open, because the form asks this question as it opens.
    await answerNext({ request: question, delay: 6000 });
    await open("0833333333", "lumora3");
    await systemBack();
    await passJob();
    await screen.findByText("50%");
    // The check below would pass too early without this wait: the dialog could be missing simply
    // because the answer had not come.
    await waitFor(() =>
      expect(defaultQueryClient.getQueryData(["unApplyAuthDialog"])).toBeDefined(),
    );
    expect(screen.queryByLabelText(email)).toBeNull();

    await systemBack();
    await screen.findByText("25%");
    await systemBack();
    await screen.findByLabelText(email);
    await fill({ [email]: "nok@example.co.th" });
    await answerNext({ request: "POST /api/member/email/update", delay: 600 });
    await press("การยืนยัน");
    // Pressed while the update is still under way. The address is saved all the same, but its
    // success must not close the form any more.
    await press("ยืนยันตัวตนต่อ");
    await waitFor(async () =>
      expect((await saved()).at(-1)).toEqual({ email: "nok@example.co.th", stage: "stage1" }),
    );
    expect(openRoute()?.name).toBe("AuthInfo");
  });

  test("nobody waits for a question that does not come", async () => {
    await answerNext({ request: question, delay: 5000 });
    await open("0851300003");
    // The first step back waits for the answer and stays; the second leaves without it.
    await systemBack();
    expect(openRoute()?.name).toBe("AuthInfo");
    await systemBack();
    expect(openRoute()?.name).not.toBe("AuthInfo");
    await waitFor(async () => expect(await sentRequests(question)).toHaveLength(1));

    // Removes the former answer so that the next visit has to ask again, this time with an error
    // for a reply. One step back is then enough.
    defaultQueryClient.removeQueries({ queryKey: ["unApplyAuthDialog"] });
    await answerNext({ request: question, status: 500 });
    await act(async () => navigate("AuthInfo"));
    await screen.findByRole("button", { name: next });
    await systemBack();
    await waitFor(() => expect(openRoute()?.name).not.toBe("AuthInfo"));
  });

  test("without the credit features the phone's own button leaves from any step", async () => {
    await open("0811111111", "lumora1");
    await passJob();
    await screen.findByText("50%");
    // For the members of the other tests this would lead from 50% back to 25%; here it closes the
    // form at once.
    await systemBack();
    expect(openRoute()?.name).not.toBe("AuthInfo");
  });
});
