/*
 * Tests the account tab inside the whole drawn app, and two plain helper functions at the end.
 * Logging in and queueing answers come before open(), which draws the app, goes to the tab and
 * then replaces navigationRef's dispatch with a spy. From then on presses are recorded for
 * expectOpened instead of being carried out.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, keyValueStore, navigate, navigationRef } from "lib-native";

import { drawApp } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { quickenTime, until } from "../../../../test/quickTime";
import { answerNext, logIn, say } from "../../../../test/world";
import type { UserInfo } from "../../../store/userRecords";
import { flushUserInfoQuery } from "../userInfo";
import { billMonthName } from "./billMonthName";
import { verificationObstacle } from "./verificationObstacle";

const reminded = "authAd_modal_2024";
const remindedOn = () => keyValueStore.getItem(reminded);
/**
 * Gives null when the reminder is not there, so it serves for checking its absence too.
 */
const reminder = () => screen.queryByRole("button", { name: "ยื่นเอกสารรับรอง" });

/** Where the page wants to lead; it stays open itself. */
let opened: jest.SpyInstance;
/**
 * Looks at the latest navigation only, so an earlier one cannot satisfy the check.
 */
const expectOpened = (name: string, params?: object) =>
  expect(opened).toHaveBeenLastCalledWith(
    expect.objectContaining({ payload: expect.objectContaining({ name, params }) }),
  );

async function open(info?: UserInfo) {
  if (info) {
    // info is spread last: a currentUser of its own replaces the default one whole, and is not
    // merged with it.
    const reply = { code: 0, payload: { currentUser: { id: 7, mobile: "" }, ...info } };
    await answerNext({ request: "GET /api/public/personal", reply, always: true });
  }
  await drawApp();
  await act(async () => navigate("Root", { screen: "Mine" }));
  // The reminder of the verification may lie over it.
  await screen.findByText("บริการของฉัน", { hidden: true });
  // Comes last, because the navigation to the tab above still has to take place.
  opened = jest.spyOn(navigationRef, "dispatch").mockImplementation(() => undefined);
}

afterEach(() => jest.useRealTimers());
// A day far ahead keeps the reminder from covering the page; the test about the reminder stores a
// past day instead.
beforeEach(() => keyValueStore.setItem(reminded, "2999-01-01"));

test("a guest is led to the login page, except to the services for everybody", async () => {
  await flushCurrentUserLogin();
  await open();
  screen.getByText("ไม่ได้ลงชื่อเข้าใช้");
  // These all belong to parts that are drawn only with credit features, which a guest lacks.
  for (const credit of ["บัตรสมาชิก", "เชิญเพื่อน", "Velko", "บิลผ่อนสินค้า"]) {
    expect(screen.queryByText(credit)).toBeNull();
  }
  await press("เปลี่ยนรหัสผ่าน");
  expectOpened("Login");
  await press("ศูนย์ช่วยเหลือ");
  expectOpened("HelpCenter");
  // The tab changes without the mocked dispatch, so here the real route can be checked.
  await press("ตะกร้าสินค้า");
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe("Cart"));
});

test("a member with credit finds orders, bills and invitations", async () => {
  await logIn("0822222222", "lumora2");
  await open();
  await screen.findByText("0822222222");
  await screen.findByText("วงเงินคงเหลือ 21450 >");

  // id and statu travel as a pair, such as 1 with PENDING_PAYMENT and 3 with SHIPPED.
  fireEvent.press(screen.getByTestId("orders-row"));
  expectOpened("OrdersPage", { id: 1, statu: "PENDING_PAYMENT" });
  await press("รอรับสินค้า");
  expectOpened("OrdersPage", { id: 3, statu: "SHIPPED" });
  await press("ทั้งหมด >");
  expectOpened("OrdersPage", { id: 0, statu: "" });
  await press(/บิลถอนเงินสด/);
  expectOpened("WithRepaymentPage", undefined);
  await press("เชิญเพื่อน");
  expectOpened("ActivePage", { spreadShareFlag: "shareMine" });
  // Somebody who is verified is never reminded of it, nor is the day used up.
  expect(reminder()).toBeNull();
  expect(await remindedOn()).toBe("2999-01-01");
});

test("a member is reminded of the verification once a day", async () => {
  await logIn("0833333333", "lumora3");
  await keyValueStore.setItem(reminded, "2025-01-01");
  await open();
  await waitFor(() => expect(reminder()).toBeTruthy());
  fireEvent.press(reminder()!);
  expectOpened("Root", { screen: "Lumora" });
  expect(reminder()).toBeNull();

  // Showing the reminder has replaced the stored day, so loading the record anew below must not
  // bring it back.
  const today = await remindedOn();
  expect(today).toMatch(/^\d{4}-\d\d-\d\d$/);
  await act(() => flushUserInfoQuery());
  expect(reminder()).toBeNull();
});

test("a member whose record is lost is not taken for a guest, and may ask for it again", async () => {
  await logIn();
  const record = "GET /api/public/personal";
  // Each failure is queued for one request, without always, so that a later try can still succeed.
  for (let tries = 0; tries < 4; tries++) await answerNext({ request: record, status: 500 });
  await open();
  quickenTime();
  expect(screen.queryByText("ไม่ได้ลงชื่อเข้าใช้")).toBeNull();
  await press("ศูนย์ช่วยเหลือ");
  // An offer may have opened over the page.
  const beneath = { hidden: true };
  await act(() => until(() => screen.queryByText("ลองอีกครั้ง", beneath)));
  jest.useRealTimers();
  await act(async () => void fireEvent.press(screen.getByText("ลองอีกครั้ง", beneath)));
  await screen.findByText("0811111111", beneath);
});

test("whoever asks again for a record after the login has run out may log in", async () => {
  await logIn();
  await open();
  const beneath = { hidden: true };
  await screen.findByText("0811111111", beneath);
  // The login ends at the server while the app still remembers it. The fresh record then names
  // nobody although the remembered login has an id, which makes the page offer another try. That
  // press asks for the login again too, and the guest's page appears.
  await say("sign-out 0811111111");
  await act(() => flushUserInfoQuery());
  fireEvent.press(await screen.findByText("ลองอีกครั้ง", beneath));
  await screen.findByText("ไม่ได้ลงชื่อเข้าใช้", beneath);
});

test("amounts, months and names show as far as they are known", async () => {
  await logIn("0833333333", "lumora3");
  await open({
    currentUser: { id: 7, mobile: "", backendName: "พลอย" },
    amountLimit: 1234567,
    billMonth: "202603",
    everBillMonth: false,
    memeberAuthStatus: "AUTH_ING",
  });
  await screen.findByText("พลอย");
  await screen.findByText("1,234,567");
  // Forgets earlier navigations, so that the two checks below speak only of the presses after it.
  opened.mockClear();
  // The month still gets its name from 202603, but everBillMonth is false, so this half has no
  // handler and the press leads nowhere.
  fireEvent.press(screen.getByText("ใบแจ้งยอดชำระเดือนมีนาคม"));
  expect(opened).not.toHaveBeenCalled();
  // While the verification is AUTH_ING, the press shows a notice instead of navigating.
  await press(/ยื่นเอกสารรับรอง/);
  expect(opened).not.toHaveBeenCalled();
  await screen.findByText("กำลังดำเนินการรับรอง");
});

// 202603 and 202612 give March and December. A year alone, a missing value and the impossible
// month 13 all give an empty name instead of failing.
test("a month has a name only where the bill names one", () => {
  expect(["202603", "202612", "2026", "", undefined, "202613"].map(billMonthName)).toEqual([
    "มีนาคม",
    "ธันวาคม",
    "",
    "",
    "",
    "",
  ]);
});

// A verification under way wins over an older rejection. Otherwise a rejection stands in the way
// only with both days left to wait and a reason: 3 days with a reason returns the reason, 0 days
// or no reason returns undefined.
test.each([
  ["AUTH_ING", { againDay: 3, reason: "ภาพไม่ชัด" }, "กำลังดำเนินการรับรอง"],
  ["AGAIN_AUTH", undefined, "กำลังดำเนินการรับรอง"],
  [null, { againDay: 3, reason: "ภาพไม่ชัด" }, "ภาพไม่ชัด"],
  [null, { againDay: 0, reason: "ภาพไม่ชัด" }, undefined],
  [null, { againDay: 3, reason: "" }, undefined],
])("verification %s, rejected %j: %s", (status, rejection, obstacle) => {
  expect(verificationObstacle(status, rejection, "กำลังดำเนินการรับรอง")).toBe(obstacle);
});
