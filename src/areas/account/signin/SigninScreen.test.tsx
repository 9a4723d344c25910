/*
 * Drives the check-in page in a drawn app and counts the check-in requests that were sent. One
 * test takes a verified member from the check-in to the sharing page, one takes an unverified
 * member through the advice dialog, and the last lets a press wait for a personal record that is
 * held back. Each logs in first and then calls the shared opening step, which clears the request
 * log before it draws the app.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { cells, defaultQueryClient, navigate, pointBalanceKey, toastAtom } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../../test/world";

/**
 * Asked anew at each call, so a test can compare the log before and after a press.
 */
const checkIns = () => sentRequests("GET /api/memberSignin/toSign");

async function open() {
  await forgetRequests();
  await drawApp();
  await act(async () => navigate("SigninPage"));
  await screen.findByRole("button", { name: "เช็คอิน" });
}

test("a verified member checks in once, and the coins are counted anew", async () => {
  await logIn("0822222222", "lumora2");
  await open();
  screen.getByText("คุณได้ลงชื่อเข้าใช้เป็นเวลา 2 วัน");
  // Puts an entry into the cache, because a key without one has no state that could be marked as
  // invalidated.
  defaultQueryClient.setQueryData([pointBalanceKey], { code: 0, payload: { balancePoint: 1 } });

  await pressTwice("เช็คอิน");
  await screen.findByText("วันนี้ได้เช็คอินแล้ว ได้รับ 60 Velko");
  expect(await checkIns()).toHaveLength(1);
  expect(defaultQueryClient.getQueryState([pointBalanceKey])?.isInvalidated).toBe(true);

  await press("ปิด");
  screen.getByText("ได้เช็คอินต่อกัน3วัน พรุ่งนี้เช็คอินต่อได้80 Velko");
  await press("เช็คอินแล้ว");
  await press("ไปแชร์เลย");
  expect(openRoute()).toMatchObject({
    name: "ActivePage",
    params: { spreadShareFlag: "shareSign" },
  });
});

test("others are asked to get verified first, and may go on without", async () => {
  await logIn("0833333333", "lumora3");
  await open();
  // Both spaces around the missing number of days stay in the text.
  screen.getByText("คุณได้ลงชื่อเข้าใช้เป็นเวลา  วัน");
  const advice = "ยืนยันตัวตนตอนนี้ รับรางวัลเช็คอินเพิ่มเป็น 2 เท่า";
  await press("เช็คอิน");
  await screen.findByText(advice);
  await press("ปิด");
  await waitFor(() => expect(screen.queryByText(advice)).toBeNull());
  await press("เช็คอิน");
  await screen.findByText(advice);
  // Two presses on the page's own button have opened the advice twice and sent nothing.
  expect(await checkIns()).toEqual([]);
  await act(async () => {
    // Page and dialog both have a button of this name; the last one belongs to the dialog.
    fireEvent.press(screen.getAllByRole("button", { name: "เช็คอิน" }).at(-1)!);
  });
  await waitFor(async () => expect(await checkIns()).toHaveLength(1));
  await screen.findByText("เช็คอินสำเร็จ");
});

test.each([
  ["", "AuthInfo"],
  ["AUTH_ING", "SigninPage"],
  ["AUTH", "SigninPage"],
])("members without a credit tab get verified right there: %s", async (memeberAuthStatus, page) => {
  const reply = { code: 0, payload: { memeberAuthStatus } };
  await answerNext({ request: "GET /api/public/personal", reply, held: true });
  await logIn("0811111111", "lumora1");
  await open();
  // The press waits to hear how far they are.
  await press("กดยืนยันทันที");
  // The reply was held until here, so the press came before the record.
  await release();
  await waitFor(() => expect(openRoute()?.name).toBe(page));
  if (page === "SigninPage") await waitFor(() => expect(cells.get(toastAtom).join()).not.toBe(""));
});
