/*
 * Checks what a logout on the settings page does to the two stored keys and to the text on the
 * page. Four of the five tests start from openAsMember, which leaves a member on that page, then
 * press the button and read the keys again. Special replies are arranged with order before the
 * press. The two tests about hanging refreshes switch to quick timers and hand the real ones back
 * at their end.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import {
  flushCurrentUserLogin,
  forgetFormerMember,
  getCurrentUserLogin,
  keyValueStore,
  navigate,
  onMemberLeft,
  startTokenGeneration,
} from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { pressTwice } from "../../../test/form";
import { quickenTime, until } from "../../../test/quickTime";
import { logIn, order, sentRequests } from "../../../test/world";

const logout = "ออกจากบัญชีปัจจุบัน";
const nobody = "ไม่ได้เข้าสู่ระบบในขณะนี้";

/**
 * Reads both in a fixed order, Authorization first, so index 0 of the result is the login's own
 * key.
 */
const keys = () =>
  Promise.all(["Authorization", "LoginToken"].map((key) => keyValueStore.getItem(key)));

async function openAsMember() {
  await logIn();
  // Put there by hand so that the logout has this key to remove; a null found afterwards then
  // means that it was taken away.
  await keyValueStore.setItem("LoginToken", "old");
  await drawApp();
  await act(async () => navigate("Root", { screen: "Mine" }));
  await screen.findByText("0811111111");
  await act(async () => navigate("Setting"));
  await screen.findByText(logout);
}

test("a logout takes the keys off the phone and stays on the page", async () => {
  const stop = onMemberLeft(forgetFormerMember);
  await openAsMember();
  expect(screen.queryByText("ลบบัญชี")).toBeNull();
  await pressTwice(logout);
  await screen.findByText(nobody);
  await waitFor(async () => expect(await keys()).toEqual([null, null]));
  expect(await sentRequests("GET /api/member/logout")).toHaveLength(1);
  // The tab underneath, which is drawn for a guest now, asks for nothing that only members may see.
  expect(openRoute()?.name).toBe("Setting");
  stop();
});

test.each([
  { why: "the server refuses", reply: { code: 5, message: "ลองใหม่ภายหลัง" }, text: "ลองใหม่ภายหลัง" },
  { why: "the connection is lost", status: 500, text: "คำร้องผิดปกติ" },
])("a logout changes nothing when $why", async ({ reply, status, text }) => {
  await openAsMember();
  const before = await keys();
  await order({ request: "GET /api/member/logout", reply, status });
  await act(async () => fireEvent.press(screen.getByText(logout)));
  await screen.findByText(text);
  expect(await keys()).toEqual(before);
  // The button takes taps again.
  await waitFor(() => expect(screen.getByRole("button", { name: logout })).toBeEnabled());
});

test("refreshes that hang do not keep the login on the phone", async () => {
  await openAsMember();
  // Ordered after openAsMember, so the delay of 60,000 ms meets the refreshes of the logout and
  // not the opening of the page.
  await order({ request: "GET /api/public/getCurrentUser", delay: 60_000 });
  quickenTime();
  fireEvent.press(screen.getByText(logout));
  await act(() => until(async () => (await keys()).every((key) => key === null)));
  await act(() => until(() => screen.queryByText(nobody)));
  jest.useRealTimers();
});

test("whoever logs in while a logout still refreshes stays logged in", async () => {
  await openAsMember();
  await order({ request: "GET /api/public/getCurrentUser", delay: 60_000 });
  quickenTime();
  fireEvent.press(screen.getByText(logout));
  await act(() => until(async () => (await keys()).every((key) => key === null)));
  await act(() => logIn("0822222222", "lumora2"));
  // Gives the second login a generation of its own. forgetLogin compares generations after its
  // refreshes and forgets the current user only if the number is still the one it noted.
  startTokenGeneration();
  await act(async () => jest.advanceTimersByTime(11_000));
  jest.useRealTimers();
  expect((await keys())[0]).toBeTruthy();
  expect((await getCurrentUserLogin()).id).toBe(100002);
});

test("nobody logged in: only the notice", async () => {
  await flushCurrentUserLogin();
  await drawApp();
  await act(async () => navigate("Setting"));
  await screen.findByText(nobody);
  expect(screen.queryByText(logout)).toBeNull();
});
