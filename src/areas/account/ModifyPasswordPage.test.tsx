/*
 * Takes one member through a password change: input that the form rejects, a wrong current
 * password, a login that runs out half-way, and the final success. The steps build on each other,
 * because the fields keep what earlier steps typed.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { fill, press } from "../../../test/form";
import { logIn, say, sentRequests } from "../../../test/world";

const old = "รหัสผ่านปัจจุบัน";
const fresh = "รหัสผ่านใหม่";
const again = "กรุณาใส่รหัสผ่านใหม่อีกครั้ง";
const confirm = "ตกลง";

/**
 * Waits for the login page, and returns only when another page is open, so the caller can check
 * where the login led.
 */
async function logInAs(password: string) {
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  await fill({ กรุณาใส่เบอร์โทรศัพท์: "0811111111", กรุณาใส่รหัสผ่าน: password });
  await press("เข้าสู่ระบบ");
  await waitFor(() => expect(openRoute()?.name).not.toBe("Login"));
}

test("a member changes the password and logs in with the new one", async () => {
  await logIn();
  await drawApp();
  await act(async () => navigate("ModifyPasswordPage"));
  await screen.findByLabelText(old);

  await fill({ [fresh]: "changed1", [again]: "changed1" });
  await press(confirm);
  await screen.findByText("รหัสไม่ควรว่างเปล่า");
  // The new password is still `changed1` from before, so only the repetition differs. The form
  // itself notices this, and no request is sent.
  await fill({ [old]: "wrong", [again]: "changed2" });
  await press(confirm);
  await screen.findByText("รหัสผ่านที่ป้อนไม่ถูกต้องสองครั้ง");
  expect(await sentRequests("POST /api/member/updatePassword")).toEqual([]);

  await fill({ [again]: "changed1" });
  await press(confirm);
  await screen.findByText("รหัสผ่านปัจจุบันไม่ถูกต้อง");
  expect(screen.getByLabelText(fresh).props.value).toBe("changed1");
  await fill({ [old]: "lumora1" });

  // A login that has run out costs nothing of what was typed.
  await say("sign-out 0811111111");
  // This press ends on the login page. After the login the form is back with its three values, and
  // the next press sends them without new typing.
  await press(confirm);
  await logInAs("lumora1");
  expect(openRoute()?.name).toBe("ModifyPasswordPage");
  await press(confirm);
  await screen.findByText("ตั้งรหัสผ่านใหม่เรียบร้อยแล้ว กรุณาเข้าสู่ระบบด้วยรหัสผ่านใหม่");
  await logInAs("changed1");
  expect(openRoute()?.name).toBe("Home");
  const sent = await sentRequests("POST /api/member/updatePassword");
  // Only the last request is compared, as an earlier one carried the wrong current password.
  expect(sent.at(-1)?.body).toEqual({
    currentPassword: "lumora1",
    newPassword: "changed1",
    rePassword: "changed1",
  });
});
