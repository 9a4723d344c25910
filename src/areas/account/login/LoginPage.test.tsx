/*
 * Runs the drawn app from the login form to the page that a login leads to. Answers are held back
 * or made to fail beforehand with `answerNext`; the tests then judge by the open route, the texts
 * on the screen and the forms that were sent. `beforeEach` forgets the cached login and the
 * requests so far, so a test counts its own. The remembered number is not touched there: the
 * picture test removes it itself.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import {
  flushCurrentUserLogin,
  forgetFormerMember,
  keyValueStore,
  navigate,
  navigationRef,
  onMemberLeft,
  tokenGeneration,
} from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { quickenTime, until } from "../../../../test/quickTime";
import { watchAnswers } from "../../../../test/watchAnswers";
import {
  answerNext,
  forgetRequests,
  logIn,
  pictureText,
  release,
  sentRequests,
} from "../../../../test/world";

const mobile = "กรุณาใส่เบอร์โทรศัพท์";
const password = "กรุณาใส่รหัสผ่าน";
const characters = "กรุณาใส่รหัสยืนยัน";
const login = "เข้าสู่ระบบ";

/**
 * Reads the value as the field holds it, so the text is checked, not merely what was once filled
 * in.
 */
const typed = (label: string) => screen.getByLabelText(label).props.value;
const sentForms = async () => (await sentRequests("POST /api/member/login")).map((r) => r.body);

const open = async () => {
  await act(async () => navigate("Login"));
  await screen.findByLabelText(mobile);
};

/** The picture that is shown now, loaded as a phone does. */
async function copyPicture(): Promise<{ id: string; text: string }> {
  // The source may be one object or a list; flattening makes the first entry the picture in both
  // cases.
  const { source } = (await screen.findByTestId("captcha-picture")).props;
  const { uri } = [source].flat()[0];
  // The test renderer loads no pictures, so the request is made by hand before the text is asked
  // for by its id.
  await fetch(uri);
  const id = new URL(uri).searchParams.get("captchaId")!;
  return { id, text: (await pictureText(id))! };
}

beforeEach(async () => {
  await flushCurrentUserLogin();
  await forgetRequests();
});

test("a login leads back to where the person came from and is remembered by its number", async () => {
  await drawApp();
  await act(async () => navigate("Help", { id: 14 }));
  await open();
  // Both fields are still empty: the tip has to come from the form itself, with no request sent.
  await press(login);
  await screen.findByText("ข้อมูลต้องไม่ว่างเปล่า");
  expect(await sentForms()).toEqual([]);

  await fill({ [mobile]: "0811111111", [password]: "lumora1" });
  await press(login);
  await waitFor(() => expect(openRoute()?.name).toBe("Help"));
  expect(await sentForms()).toEqual([{ username: "0811111111", password: "lumora1" }]);

  // A second visit finds the number from the store, while the password is not kept.
  await open();
  await waitFor(() => expect(typed(mobile)).toBe("0811111111"));
  expect(typed(password)).toBe("");
});

// Login and the form for a forgotten password are both skipped on the way back. With nothing else
// open and no tabs underneath, the stack has to be replaced by new tabs.
test("after a guard's reset, and from another form, a login opens the tabs", async () => {
  await drawApp();
  await act(async () => navigationRef.reset({ index: 0, routes: [{ name: "Login" }] }));
  await screen.findByLabelText(mobile);
  await act(async () => navigate("ForgetPasswordPage"));
  await act(async () => navigate("Login"));
  await fill({ [mobile]: "0811111111", [password]: "lumora1" });
  await press(login);
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(["Root"]);
});

test("a lost connection leaves the form as it was and usable", async () => {
  await drawApp();
  await open();
  await fill({ [mobile]: "0811111111", [password]: "lumora1" });
  // Only the next request fails; the second press below sends the same fields and gets through.
  await answerNext({ request: "POST /api/member/login", status: 500 });
  await press(login);
  await screen.findByText("คำร้องผิดปกติ");
  expect([typed(mobile), typed(password)]).toEqual(["0811111111", "lumora1"]);
  await press(login);
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
  // The message about the failed try must not outlive the login that worked.
  expect(screen.queryByText("คำร้องผิดปกติ")).toBeNull();
});

test("the server asks for a picture: a wrong copy costs only the copy", async () => {
  // With no remembered number, nothing can be filled in beside what the test types.
  await keyValueStore.removeItem("keep_login_name");
  await drawApp();
  await open();
  await fill({ [mobile]: "0822222222", [password]: "wrong" });
  // Waiting for the count after each press keeps the three tries apart, so that they reach the
  // server one after another.
  for (let attempt = 1; attempt <= 3; attempt += 1) {
    await press(login);
    await waitFor(async () => expect(await sentForms()).toHaveLength(attempt));
  }
  // The server has begun to ask while the page was open, which it learns from the next refusal.
  expect(screen.queryByLabelText(characters)).toBeNull();
  // This fourth refusal makes the form ask again which forms need a picture, and the field
  // appears.
  await press(login);
  await screen.findByLabelText(characters);

  // With the picture shown, empty characters stop the form just as an empty password does: the
  // count stays at four.
  await press(login);
  await screen.findByText("ข้อมูลต้องไม่ว่างเปล่า");
  expect(await sentForms()).toHaveLength(4);

  const first = await copyPicture();
  // The password is right this time, so the refusal can only be about the characters. They are
  // emptied and the picture changes, while number and password stay.
  await fill({ [password]: "lumora2", [characters]: "none" });
  await press(login);
  await waitFor(() => expect(typed(characters)).toBe(""));
  expect([typed(mobile), typed(password)]).toEqual(["0822222222", "lumora2"]);
  const second = await copyPicture();
  expect(second.id).not.toBe(first.id);

  await fill({ [characters]: second.text });
  // Two taps, yet one form: four tries without a picture, one with a wrong copy and this one make
  // six.
  await pressTwice(login);
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
  const forms = await sentForms();
  expect(forms).toHaveLength(6);
  expect(forms.at(-1)).toEqual({
    username: "0822222222",
    password: "lumora2",
    captchaId: second.id,
    captcha: second.text,
  });
});

// Without a picture a second tap does send a second form. Its answer is held until the first has
// led to the tabs, and must then change nothing.
test("the late answer to a second tap begins no new login, which would part members from what they send", async () => {
  await drawApp();
  await open();
  await fill({ [mobile]: "0811111111", [password]: "lumora1" });
  await answerNext({ request: "POST /api/member/login" });
  await answerNext({ request: "POST /api/member/login", held: true });
  const answered = watchAnswers();
  await pressTwice(login);
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
  // Taken after the first login has settled. An equal number after the late answer shows that no
  // other login has begun.
  const first = tokenGeneration();
  await release();
  await answered();
  // Proves that the second tap was really sent; otherwise the next line would hold for nothing.
  expect(await sentForms()).toHaveLength(2);
  expect(tokenGeneration()).toBe(first);
});

test.each(["comes late", "does not come"])(
  "whoever logs in after another member never sees theirs, though the own record %s",
  async (fate) => {
    // Listens as the running app would, so that the former member's data are dropped when another
    // logs in; `stop` ends it after the test.
    const stop = onMemberLeft(forgetFormerMember);
    await logIn();
    await drawApp();
    await act(async () => navigate("Root", { screen: "Mine" }));
    await screen.findByText("0811111111");
    await open();
    await forgetRequests();
    await fill({ [mobile]: "0833333333", [password]: "lumora3" });
    const record = "GET /api/public/getCurrentUser";
    // Holds the new member's record, so the moment between the login and the record can be looked
    // at.
    await answerNext({ request: record, held: true });
    quickenTime();
    await press(login);
    await act(() => until(async () => (await sentRequests(record)).length));
    // The form stays open while the record is awaited, which keeps the former member's page out of
    // sight.
    expect(openRoute()?.name).toBe("Login");

    // In the other case the answer stays held, and the page has to open all the same, without the
    // former number.
    if (fate === "comes late") await release();
    await act(() => until(() => openRoute()?.name === "Mine"));
    expect(screen.queryByText("0811111111")).toBeNull();
    await act(() => until(() => screen.queryByText("0833333333")));
    jest.useRealTimers();
    stop();
  },
);

test("a login that the phone cannot keep has failed", async () => {
  await drawApp();
  await open();
  await fill({ [mobile]: "0811111111", [password]: "lumora1" });
  // Each write to the store fails from here until `mockRestore`, though the server accepts the
  // login.
  const store = jest.spyOn(keyValueStore, "setItem").mockRejectedValue(new Error("disk full"));
  await press(login);
  await screen.findByText("เข้าสู่ระบบไม่สำเร็จ กรุณาลองอีกครั้ง");
  expect([openRoute()?.name, typed(password)]).toEqual(["Login", "lumora1"]);

  store.mockRestore();
  await press(login);
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
});
