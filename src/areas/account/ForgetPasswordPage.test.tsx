/*
 * Walks through the reset of a forgotten password, first with each mistake in turn and then with
 * success. A second case covers a server that accepts the new password without logging the member
 * in.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, freshCurrentUser, httpPost, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { fill, press, pressTwice } from "../../../test/form";
import { answerNext, forgetRequests, lastSmsCode, sentRequests } from "../../../test/world";

const mobile = "เบอร์โทรศัพท์";
/**
 * Names both the field for the code and the button that asks for one.
 */
const code = "รหัสยืนยัน";
const next = "ขั้นตอนต่อไป";
const newPassword = "ตั้งรหัสผ่านใหม่";
const again = "ยืนยันรหัสผ่าน";
const done = "เรียบร้อยแล้ว";

const bodies = async (request: string) => (await sentRequests(request)).map(({ body }) => body);

test("a member proves the number by SMS and sets a new password", async () => {
  // Begins without a remembered login, so the one found at the end must come from the reset.
  await flushCurrentUserLogin();
  await drawApp();
  await act(async () => navigate("ForgetPasswordPage"));
  await screen.findByLabelText(mobile);
  await forgetRequests();

  await fill({ [mobile]: "08111111" });
  // Eight digits are too few: the button for the code stays silent, and only the next step says
  // why.
  await press(code);
  await press(next);
  await screen.findByText("ข้อผิดพลาดรูปแบบโทรศัพท์");
  await fill({ [mobile]: "0811111111", [code]: "12345" });
  await press(next);
  await screen.findByText("รูปแบบรหัสตรวจสอบไม่ถูกต้อง");
  // Both mistakes were caught on the page, so nothing was posted.
  expect((await sentRequests()).filter(({ method }) => method === "POST")).toEqual([]);

  // Without a code asked for, the check names none.
  await fill({ [code]: "123456" });
  await press(next);
  await screen.findByText("รหัสยืนยันไม่ถูกต้องหรือหมดอายุ");
  expect(await bodies("POST /api/public/captcha/validCode")).toEqual([
    { mobile: "0811111111", captcha: "123456" },
  ]);

  // Two quick presses may cost one SMS only.
  await pressTwice(code);
  await screen.findByText("60วินาทีส่งใหม่");
  expect(await bodies("POST /api/public/captcha/sendForgetPasswordCode")).toHaveLength(1);
  await fill({ [code]: await lastSmsCode("0811111111") });
  await press(next);
  await screen.findByLabelText(newPassword);

  // Only the repetition is filled, so the check for an empty password answers before the one for
  // equality.
  await fill({ [again]: "renewed1" });
  await press(done);
  await screen.findByText("รหัสไม่ควรว่างเปล่า");
  await fill({ [newPassword]: "renewed2" });
  await press(done);
  await screen.findByText("รหัสผ่านที่ป้อนไม่ถูกต้องสองครั้ง");
  // Equal and not empty, so both checks of the page pass; the complaint about length comes from
  // the reset call.
  await fill({ [newPassword]: "new", [again]: "new" });
  await press(done);
  await screen.findByText("รหัสผ่านต้องมีอย่างน้อย 6 ตัวอักษร");
  expect(screen.getByLabelText(newPassword).props.value).toBe("new");

  await fill({ [newPassword]: "renewed1", [again]: "renewed1" });
  await press(done);
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
  // The member is logged in already, without having seen the login page.
  expect(freshCurrentUser()).toMatchObject({ nickName: "มะลิ ใจดี" });
  const login = { username: "0811111111", password: "renewed1" };
  // Shows that the server itself now takes the new password.
  expect((await httpPost("/api/member/login", login)).code).toBe(0);
});

test("where the server leaves the login to the member, its page opens and says that the password holds", async () => {
  await drawApp();
  await act(async () => navigate("ForgetPasswordPage"));
  // Both replies report success but carry no login, so the page has to send the member to log in.
  for (const path of ["captcha/validCode", "member/forgotPassword"]) {
    await answerNext({ request: `POST /api/public/${path}`, reply: { code: 0 } });
  }
  await fill({ [mobile]: "0811111111", [code]: "123456" });
  await press(next);
  await fill({ [newPassword]: "renewed2", [again]: "renewed2" });
  await press(done);
  await screen.findByText(/^ตั้งรหัสผ่านใหม่เรียบร้อยแล้ว/);
  expect(openRoute()?.name).toBe("Login");
});
