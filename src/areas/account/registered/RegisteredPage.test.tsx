/*
 * Walks through registration in the drawn app and checks both what the person sees and what was
 * sent. The page tests share one path: open leads to the form, fill and press work on it by its
 * Thai labels, and bodies reads the requests back. They rely on beforeEach to log out and empty
 * the request list, since they compare whole lists. The table at the end calls registrationFault
 * directly, without drawing anything.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, getCurrentUserLogin, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { forgetRequests, lastSmsCode, logIn, sentRequests } from "../../../../test/world";
import { registrationFault } from "./registrationFault";

const mobile = "กรุณาใส่เบอร์โทรศัพท์";
const password = "กรุณาใส่รหัสผ่าน";
const again = "กรุณาใส่รหัสผ่านอีกครั้ง";
const code = "กรุณาใส่รหัสยืนยัน";
const getCode = "รหัสยืนยัน";
/**
 * Matches both wordings of the button, the plain one and the one for members with credit, which
 * goes on with และ right after the shared beginning.
 */
const submit = /^ลงทะเบีย(น|และ)/;

const bodies = async (request: string) => (await sentRequests(request)).map(({ body }) => body);
const codeRequests = () => bodies("POST /api/public/sendNewRegisterCode");

/**
 * Goes by way of the login page, so that registration lies on top of it as it does for a person; a
 * finished registration must then leave both and show Home.
 */
async function open() {
  await drawApp();
  await act(async () => navigate("Login"));
  await screen.findByText("ลืมรหัสผ่าน");
  await act(async () => navigate("UserRegisteredPage"));
  await screen.findByLabelText(again);
}

const agree = () => act(async () => fireEvent.press(screen.getByRole("checkbox")));

beforeEach(async () => {
  await flushCurrentUserLogin();
  await forgetRequests();
});

test("a newcomer is registered once, logged in, and back where the way began", async () => {
  await open();
  await press(getCode);
  await screen.findByText("ข้อผิดพลาดรูปแบบโทรศัพท์");
  await fill({ [mobile]: "0891234567", [password]: "secret1", [again]: "secret1" });
  // Two quick presses must give one request, which the list with a single entry proves.
  await pressTwice(getCode);
  await screen.findByText("60s");
  expect(await codeRequests()).toEqual([{ mobile: "0891234567", mode: "" }]);

  await agree();
  // Any non-empty code passes registrationFault once a code was sent, so this wrong one reaches
  // the server and is refused there.
  await fill({ [code]: "none" });
  await press(submit);
  await screen.findByText("รหัสยืนยันไม่ถูกต้องหรือหมดอายุ");
  expect(screen.getByLabelText(again).props.value).toBe("secret1");

  await fill({ [code]: await lastSmsCode("0891234567") });
  await pressTwice(submit);
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
  screen.getByText("การลงทะเบียนสำเร็จ");
  expect((await getCurrentUserLogin()).id).toBeTruthy();
  const forms = await bodies("POST /api/public/submit");
  // One form for the refused code and one for the right code, although the second was pressed
  // twice.
  expect(forms).toHaveLength(2);
  expect(forms[1]).toEqual({
    mobile: "0891234567",
    password: "secret1",
    phoneCaptcha: await lastSmsCode("0891234567"),
    phoneCaptchaId: expect.any(String),
    business: "lumora",
    channel: "android",
    mode: "",
  });
});

test("a number with an account is offered what its owner may do", async () => {
  await open();
  await fill({ [mobile]: "0811111111" });
  await press(getCode);
  await screen.findByText("หมายเลขโทรศัพท์นี้ลงทะเบียนไว้แล้ว");
  // This number's status is not loginOrPasswordOrRegister, so the dialog leaves out its third
  // button.
  expect(screen.queryByText("ลงทะเบียนอีกครั้ง")).toBeNull();
  await press("ดึงรหัสผ่าน");
  await waitFor(() => expect(openRoute()?.name).toBe("ForgetPasswordPage"));
});

test("an abandoned number is registered again only when its owner says so", async () => {
  await open();
  await fill({ [mobile]: "0844444444", [password]: "secret1", [again]: "secret1" });
  await press(getCode);
  await screen.findByText("ลงทะเบียนอีกครั้ง");
  await press("ลงทะเบียนอีกครั้ง");
  await screen.findByText("60s");
  // The consent must travel twice: here with the request for the code, and below with the form
  // itself.
  expect(await codeRequests()).toEqual([{ mobile: "0844444444", mode: "register" }]);

  await agree();
  await fill({ [code]: await lastSmsCode("0844444444") });
  await press(submit);
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
  const [form] = await bodies("POST /api/public/submit");
  expect(form).toMatchObject({ mode: "register" });
});

test("members with credit agree to the instalment terms too", async () => {
  await logIn("0822222222", "lumora2");
  await open();
  screen.getByRole("button", { name: "ลงทะเบียและรับวงเงิน" });
  await act(async () => fireEvent.press(screen.getByText("ข้อตกลงการใช้บริการผ่อนชำระ")));
  expect(openRoute()).toMatchObject({ name: "Help", params: { id: 451 } });
});

/**
 * A form without fault; each row of the table spoils some of it.
 */
const complete = {
  agreed: true,
  mobile: "0891234567",
  password: "secret1",
  passwords: "secret1",
  phoneCaptcha: "123456",
  phoneCaptchaId: "7",
};

// Rows with several faults pin the order of the tests: an empty mobile with an empty code reports
// the code, since that is looked at before the empty fields. Two empty passwords are equal, pass
// the comparison and end at public_empty_tip.
test.each([
  [{}, undefined],
  [{ agreed: false, mobile: "", passwords: "other" }, "register_choosefile"],
  [{ passwords: "other", mobile: "" }, "login_forget_passerror"],
  [{ password: "", passwords: "" }, "public_empty_tip"],
  [{ mobile: "" }, "public_empty_tip"],
  [{ mobile: "", phoneCaptcha: "" }, "public_captcha_code_error"],
  [{ phoneCaptchaId: "" }, "public_captcha_code_error"],
])("a form with %j is stopped by %s", (part, fault) => {
  expect(registrationFault({ ...complete, ...part })).toBe(fault);
});
