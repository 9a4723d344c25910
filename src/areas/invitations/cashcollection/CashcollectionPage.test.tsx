/*
 * Drives the whole app through the invitation page: a member logs in, the page is opened by
 * navigation, and buttons are pressed by their Thai labels. The outcome is read from three places:
 * the texts on screen, the open route, and the requests that were sent. Counting requests is what
 * proves that a double press claims a reward once. Balances behind a dialog are looked up with
 * hidden elements included.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { quickenTime, until } from "../../../../test/quickTime";
import { answerNext, logIn, release, say, sentRequests } from "../../../../test/world";
import { flushCashCollectionInfo } from "../cashCollection";

/**
 * Waiting for the page's title means that a test starts pressing only when the account has been
 * drawn.
 */
const open = async (mobile: string, password = "lumora") => {
  await logIn(mobile, password);
  await drawApp();
  await act(async () => navigate("CashcollectionPage"));
  await screen.findByText("ชวนเพื่อนรับเงินสด");
};
const count = async (kind: string) => (await sentRequests(kind)).length;
const route = (name: string) => waitFor(() => expect(openRoute()?.name).toBe(name));

test("a challenge is joined once, followed, and its reward received once", async () => {
  await open("0822222222", "lumora2");
  await pressTwice("เข้าร่วม");
  await screen.findByText("ชวนเพื่อนลงทะเบียนอีก 3 คน รับเงิน 30 บาท");
  await press("ยกเลิก");
  // It is under way: a press tells how far, and asks nobody.
  await press("ดูความคืบหน้า");
  await press("ยกเลิก");
  expect(await count("POST /api/spread/level/record/join")).toBe(1);

  await say("friend 0822222222 3");
  // The friends were added behind the app's back, so the account has to be asked for again before
  // the claim shows.
  await act(() => flushCashCollectionInfo());
  await screen.findByText("877฿");
  // The label can stand on more than one button, so the last one is taken.
  const claim = screen.getAllByRole("button", { name: "รับรางวัล" }).at(-1)!;
  // Both presses share one act, so the second comes before React has drawn anything new: a button
  // that merely looks busy would not stop it. The balance may grow by 30 once, from 877 to 907.
  await act(async () => {
    fireEvent.press(claim);
    fireEvent.press(claim);
  });
  await screen.findByText("รับรางวัล 30 บาทเรียบร้อยแล้ว");
  // The page beneath the dialog knows already.
  screen.getByText("907฿", { includeHiddenElements: true });
  expect(await count("POST /api/spread/level/record/receive")).toBe(1);
});

test("a new member's red envelope is opened once, and is gone", async () => {
  await open("0822222222", "lumora2");
  await pressTwice("รับซองอั่งเปา");
  await screen.findByText("917฿");
  expect(screen.queryByRole("button", { name: "รับซองอั่งเปา" })).toBeNull();
  expect(await count("POST /api/member/receive")).toBe(1);
});

test("a reward for newcomers is taken once, as what was chosen", async () => {
  await open("0852300002");
  await press("กดรับทันที");
  await press("รับเลย");
  // Nothing has been chosen yet, so pressing the button must send no request.
  expect(await count("POST /api/member/spread/receive_direct_reward")).toBe(0);
  await act(async () => fireEvent.press(screen.getByRole("radio", { name: "เงินสด 100 บาท" })));
  await pressTwice("รับเลย");
  await screen.findByText("รับสำเร็จ");
  screen.getByText("443฿", { includeHiddenElements: true });
  expect(await count("POST /api/member/spread/receive_direct_reward")).toBe(1);
  expect(screen.queryByRole("button", { name: "กดรับทันที" })).toBeNull();
  await press("ยืนยัน");
  await route("MarketingAwardRecords");
  expect(await screen.findAllByText("100฿")).toHaveLength(2);
});

// The columns are the member, the text that stops the withdrawal, and the page that is open
// afterwards. With an obstacle the member stays; without one the way leads to AuthInfo or to the
// bank list.
test.each([
  ["0852300001", "คุณยังขาด 56฿ ถึงจะได้รับ", "CashcollectionPage"],
  ["0852300002", "สมาชิกพาร์ทเนอร์ไม่สามารถรับเงินสดได้", "CashcollectionPage"],
  ["0852300003", undefined, "AuthInfo"],
  ["0852300005", undefined, "BankPageListPage"],
])("%s wants cash: %s, %s", async (mobile, obstacle, page) => {
  await open(mobile);
  await press("รับเงินสด");
  if (obstacle) await screen.findByText(obstacle);
  await route(page);
});

// The member is one who reaches the bank list in the table above; here the personal record is held
// back. Time is quickened only after the page has opened, so that the wait for the record runs out
// quickly.
test("a verified member whose record does not come is told so, and sent nowhere", async () => {
  await answerNext({ request: "GET /api/public/personal", held: true });
  await open("0852300005");
  quickenTime();
  await press("รับเงินสด");
  await until(() => screen.queryByText("โหลดข้อมูลไม่สำเร็จ"));
  expect(openRoute()?.name).toBe("CashcollectionPage");
  // The failed attempt must leave the button usable: once the held answer is released, this press
  // ends at the bank list.
  await press("รับเงินสด");
  await release();
  await until(() => openRoute()?.name === "BankPageListPage");
});
