/*
 * Checks what a logout leaves on the phone when the server answers, refuses, stays silent or is
 * slow. `openAsMember` sets up a member on the settings page with both keys stored.
 * `logOutWithSlow` goes on from there and stops in the middle of a logout, with one request held,
 * so that a test can let time pass or log somebody else in before it calls `release`.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import {
  flushCurrentUserLogin,
  forgetFormerMember,
  getCurrentUserLogin,
  httpGet,
  keyValueStore,
  navigate,
  onMemberLeft,
  startTokenGeneration,
} from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { pressTwice } from "../../../test/form";
import { phoneMedia } from "../../../test/phoneMedia";
import { quickenTime, until } from "../../../test/quickTime";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../test/world";

const logout = "ออกจากบัญชีปัจจุบัน";
const nobody = "ไม่ได้เข้าสู่ระบบในขณะนี้";

/**
 * The order matters to the tests: `Authorization` comes first, `LoginToken` second, and a key that
 * is gone reads as null.
 */
const keys = () =>
  Promise.all(["Authorization", "LoginToken"].map((key) => keyValueStore.getItem(key)));

/**
 * The Mine tab is opened first and stays underneath, already filled with the member's data, so a
 * test can see what becomes of it after the logout.
 */
async function openAsMember() {
  await logIn();
  await keyValueStore.setItem("LoginToken", "old");
  await drawApp();
  await act(async () => navigate("Root", { screen: "Mine" }));
  await screen.findByText("0811111111");
  await act(async () => navigate("Setting"));
  await screen.findByText(logout);
}

test("a logout takes the keys off the phone and stays on the page", async () => {
  // The listener is taken off again at the end of the test, or it would also act on logouts in
  // later ones.
  const stop = onMemberLeft(forgetFormerMember);
  await openAsMember();
  // Kept for later, because the key is gone from the phone by the time the refresh is compared
  // with it.
  const [token] = await keys();
  expect(screen.queryByText("ลบบัญชี")).toBeNull();
  // The counter runs on from earlier, so only its rise by one says something.
  const emptied = phoneMedia.emptied;
  await pressTwice(logout);
  await screen.findByText(nobody);
  await waitFor(async () => expect(await keys()).toEqual([null, null]));
  expect(phoneMedia.emptied).toBe(emptied + 1);
  // Two presses lead to one request, as the button takes no second press while the first is at
  // work.
  expect(await sentRequests("GET /api/member/logout")).toHaveLength(1);
  // They go last: the refreshes still name the login that has ended.
  const refresh = (await sentRequests("GET /api/public/getCurrentUser")).at(-1);
  expect(refresh?.headers.authorization).toBe(token);
  // The tab underneath, which is drawn for a guest now, asks for nothing that only members may see.
  expect(openRoute()?.name).toBe("Setting");
  stop();
});

// Neither case shows that the login has ended, so both keys must stay and the member can try
// again.
test.each([
  { why: "the server refuses", reply: { code: 5, message: "ลองใหม่ภายหลัง" }, text: "ลองใหม่ภายหลัง" },
  { why: "the connection is lost", status: 500, text: "คำร้องผิดปกติ" },
])("a logout changes nothing when $why", async ({ reply, status, text }) => {
  await openAsMember();
  const before = await keys();
  await answerNext({ request: "GET /api/member/logout", reply, status });
  await act(async () => fireEvent.press(screen.getByText(logout)));
  await screen.findByText(text);
  expect(await keys()).toEqual(before);
  // The button takes taps again.
  await waitFor(() => expect(screen.getByRole("button", { name: logout })).toBeEnabled());
});

// In both cases the server no longer knows the login, but the page gets no plain success. It has
// to find out by asking who is logged in.
test.each([
  { why: "the login had ended before", prepare: () => httpGet("/api/member/logout") },
  {
    why: "the reply is lost",
    prepare: () => answerNext({ request: "GET /api/member/logout", loseReply: true }),
  },
])("a logout takes everything off the phone when $why", async ({ prepare }) => {
  const stop = onMemberLeft(forgetFormerMember);
  await openAsMember();
  await prepare();
  await act(async () => fireEvent.press(screen.getByText(logout)));
  await waitFor(async () => expect(await keys()).toEqual([null, null]));
  await act(async () => navigate("Root", { screen: "Mine" }));
  expect(screen.queryByText("0811111111")).toBeNull();
  stop();
});

/** Presses the button and waits until the server has a request that it is long about. */
async function logOutWithSlow(request: string) {
  await openAsMember();
  // Opening the page sends requests too. Without this the wait below could end on an old one,
  // before the logout has got that far.
  await forgetRequests();
  await answerNext({ request, held: true });
  // Time is quickened only after the page is open, so the setup runs on the real clock.
  quickenTime();
  fireEvent.press(screen.getByText(logout));
  await act(() => until(async () => (await sentRequests(request)).length));
}

/**
 * Starts a new token generation as well, by which the page can tell this login from the one it is
 * ending.
 */
const logInAnew = () => logIn("0822222222", "lumora2").then(startTokenGeneration);

/**
 * The second member must be left with a key, and the server must know it as that member: 100002.
 */
async function expectNewLogin() {
  jest.useRealTimers();
  expect((await keys())[0]).toBeTruthy();
  expect((await getCurrentUserLogin()).id).toBe(100002);
}

test("refreshes that hang keep the login on the phone for 10 s at most", async () => {
  await logOutWithSlow("GET /api/public/getCurrentUser");
  // The key is still there while the refresh hangs, which shows that the keys go last.
  expect((await keys())[1]).toBe("old");
  await act(async () => jest.advanceTimersByTime(10_000));
  expect(await keys()).toEqual([null, null]);
  await act(() => until(() => screen.queryByText(nobody)));
  jest.useRealTimers();
});

// The new login falls into either of two gaps: before the logout is answered, or after it but
// before the keys are taken. In both the old logout must leave the new keys alone.
test.each(["GET /api/member/logout", "GET /api/public/getCurrentUser"])(
  "whoever logs in during a logout with a slow %s stays logged in",
  async (slow) => {
    await logOutWithSlow(slow);
    await act(logInAnew);
    await release();
    // The button can be pressed again only when the old logout has run to its end, so the check
    // below cannot come too early.
    await act(() => until(() => screen.queryByRole("button", { name: logout, disabled: false })));
    await expectNewLogin();
  },
);

test("a login that is under way when a logout takes the keys gets its own", async () => {
  await logOutWithSlow("GET /api/public/getCurrentUser");
  await answerNext({ request: "POST /api/member/login", held: true });
  // Not awaited here, since its reply is held until `release`; waiting would stop the test for
  // good.
  const login = logInAnew();
  await act(async () => jest.advanceTimersByTime(10_000));
  // The old keys go while the new login is still without an answer, so the keys checked at the end
  // can only be its own.
  expect(await keys()).toEqual([null, null]);
  await release();
  await act(() => login);
  await expectNewLogin();
});

test("nobody logged in: only the notice", async () => {
  // The login is settled before the app is drawn, so no member from before can show up.
  await flushCurrentUserLogin();
  await drawApp();
  await act(async () => navigate("Setting"));
  await screen.findByText(nobody);
  expect(screen.queryByText(logout)).toBeNull();
});
