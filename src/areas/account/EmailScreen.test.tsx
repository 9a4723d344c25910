/*
 * Checks the e-mail form from the first read to a save after a new login. The cases cover refused
 * and repeated addresses, an answer that comes later than the typing, a change of member, and a
 * session that ends before the save.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { httpGet, keyValueStore, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { fill, press } from "../../../test/form";
import { answerNext, forgetRequests, logIn, release, say, sentRequests } from "../../../test/world";

const field = "E-mail";
const save = "บันทึก";
const saved = "แก้ไขสำเร็จแล้ว";

/**
 * Lists the addresses that save requests have carried, in the order sent, since requests were last
 * forgotten.
 */
const sent = async () =>
  (await sentRequests("POST /api/member/email/update")).map(({ body }) => body.email);
const stored = () => keyValueStore.getItem("email_update_content");
const text = () => screen.getByLabelText(field).props.value;

/**
 * Forgets the requests of the login and the start, so that later counts concern this page alone.
 */
async function open() {
  await logIn();
  await drawApp();
  await forgetRequests();
  await act(async () => navigate("EmailScreen"));
  await screen.findByLabelText(field);
}

test("a new address counts only once the server has taken it; a repeated one waits 30 s", async () => {
  await open();
  await waitFor(() => expect(text()).toBe("mali@example.co.th"));
  await fill({ [field]: "" });
  await press(save);
  await screen.findByText("กรุณาใส่ E-mail ของคุณ");

  await fill({ [field]: "mali" });
  await press(save);
  await screen.findByText("รูปแบบ E-mail ไม่ถูกต้อง");
  expect(screen.queryByText(saved)).toBeNull();
  // The refused address is not stored, but stays in the field to be corrected.
  expect([await stored(), text()]).toEqual([null, "mali"]);

  await fill({ [field]: "mali@new.co.th" });
  await press(save);
  await screen.findByText(saved);
  expect(await stored()).toBe("mali@new.co.th");

  // This first repeat still goes out as the third request; the press right after it adds none.
  await press(save);
  await waitFor(async () => expect(await sent()).toHaveLength(3));
  await press(save);
  // Moves the clock 31 s ahead, just past the pause. The listed timers stay real, because requests
  // and waitFor would otherwise hang.
  jest.useFakeTimers({
    now: Date.now() + 31_000,
    doNotFake: ["setTimeout", "setImmediate", "nextTick", "queueMicrotask"],
  });
  await press(save);
  jest.useRealTimers();
  await waitFor(async () => expect(await sent()).toHaveLength(4));
  // The empty field is missing from the list, so it never reached the server.
  expect(await sent()).toEqual(["mali", ...Array(3).fill("mali@new.co.th")]);
});

test("the known address never replaces what was typed before it came", async () => {
  // Held before the page opens, so the typing is certain to come first.
  await answerNext({ request: "GET /api/public/email/detail", held: true });
  await open();
  await fill({ [field]: "typed@first.th" });
  await waitFor(async () =>
    expect(await sentRequests("GET /api/public/email/detail")).toHaveLength(1),
  );
  await release();
  // The page has had its answer by the time that a later question has one.
  await act(() => httpGet("/api/public/email/detail"));
  expect(text()).toBe("typed@first.th");
});

test("another member finds the own address, not what the former one typed", async () => {
  await open();
  await fill({ [field]: "typed@mali.th" });
  await act(() => logIn("0822222222", "lumora2"));
  // Wants some address, but none that starts with "typed" or "mali". An empty field fails too, so
  // the test waits for the read.
  await waitFor(() => expect(text()).toMatch(/^(?!typed|mali).+@/));
});

test("whoever has to log in again to save finds the typed address there afterwards", async () => {
  await open();
  await fill({ [field]: "typed@mali.th" });
  // Ends the session at the server only; the app learns of it through the save.
  await say("sign-out 0811111111");
  await press(save);
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  await fill({ กรุณาใส่เบอร์โทรศัพท์: "0811111111", กรุณาใส่รหัสผ่าน: "lumora1" });
  await press("เข้าสู่ระบบ");
  await waitFor(() => expect(openRoute()?.name).toBe("EmailScreen"));
  expect(text()).toBe("typed@mali.th");
  await press(save);
  await screen.findByText(saved);
});
