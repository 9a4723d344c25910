/*
 * Runs the whole app against a simulated server and checks the credit tab from the outside: the
 * texts on screen, the open route, and which requests were sent. Most tests log a member in, draw
 * the app, and walk between the tabs, since several features depend on how often the tab was
 * visited. `say` changes the server's side in the middle of a test, and `answerNext` makes a reply
 * late or failing. Each phone number stands for a member in a certain state.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import {
  defaultQueryClient,
  httpPost,
  keyValueStore,
  launchLink,
  navigate,
  navigatePath,
} from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { answerNext, forgetRequests, logIn, say, sentRequests } from "../../../../test/world";
import { today } from "../../campaigns/onceADay";
import { creditInfoKey } from "../creditInfoKey";
import { checkCardLotteryStatusKey, flushCardLotteryStatus } from "../creditQueries";

const tab = (screen: "Lumora" | "Home") => act(async () => navigate("Root", { screen }));
/**
 * The order matters: the login comes before the app is drawn, and the requests of the start are
 * forgotten before the tab opens, so that counts begin with the first visit.
 */
const open = async (mobile: string, password = "lumora") => {
  await logIn(mobile, password);
  await drawApp();
  await forgetRequests();
  await tab("Lumora");
};
/**
 * Counts since the last `forgetRequests`, not since the start of the test.
 */
const count = async (kind: string) => (await sentRequests(kind)).length;
const route = (name: string) => waitFor(() => expect(openRoute()?.name).toBe(name));
/**
 * A check that something is absent proves little while queries still run, so such checks wait for
 * this first.
 */
const allIsRead = () => waitFor(() => expect(defaultQueryClient.isFetching()).toBe(0));
/** How long a rejected member must wait comes only after the next press. */
const tellDaysLate = () =>
  answerNext({ request: "GET /api/member/authInfo/reject_post_again_day", delay: 1000 });
const loginLink = "pages/lumora/lumora?needLogin=true";
/**
 * Makes the app believe it was started by the link. It must be called before the app is drawn.
 */
const openByLoginLink = () => jest.mocked(launchLink).mockResolvedValue(`lumora://${loginLink}`);

// Takes the link back, so that the next test does not start by it as well.
afterEach(() => jest.mocked(launchLink).mockResolvedValue(null));

// The first visit and the two presses on the switch come to two requests. Only the visit after
// `Home` makes it three, which shows that coming back reads again.
test("a verified member reads limit and score, and each visit asks anew", async () => {
  await open("0822222222", "lumora2");
  await screen.findByText("21,450");
  await press("คะแนน");
  await screen.findByText("720");
  await press("คะแนน");
  await waitFor(async () => expect(await count("GET /api/public/creditInfo")).toBe(2));
  await tab("Home");
  await tab("Lumora");
  await waitFor(async () => expect(await count("GET /api/public/creditInfo")).toBe(3));
  await press("ถอนเงิน");
  await route("WithWithdrewPage");
});

// Each row gives the phone number, the text that stands in the way, how often it is on screen, and
// the route after the press. An empty text means that nothing stands in the way, and the wait for
// it is skipped.
test.each([
  // The page says it as well.
  ["0851400007", "อยู่ระหว่างตรวจสอบการยืนยันตัวตน", 2, "Lumora"],
  ["0851300002", "คุณสามารถยืนยันตัวตนได้อีกครั้งใน 7 วัน", 1, "Lumora"],
  ["0851300001", "", 0, "AuthInfo"],
])("%s wants to be verified: %s (%s), %s", async (mobile, obstacle, times, page) => {
  await tellDaysLate();
  await open(mobile);
  await screen.findByText("100,000");
  await press("ยืนยันตัวตนเลย");
  if (obstacle) await waitFor(() => expect(screen.getAllByText(obstacle)).toHaveLength(times));
  await route(page);
});

// The refusal happens while the tab is in the background, so the page can learn of it only by
// reading again on the return.
test("whoever is rejected meanwhile reads why at the next visit, and how long to wait", async () => {
  await logIn("0851300003", "lumora");
  await httpPost("/api/member/authInfo", { mobileSystem: "ANDROID", stage: "FINISH" });
  await open("0851300003");
  await screen.findByText("อยู่ระหว่างตรวจสอบการยืนยันตัวตน");
  await tab("Home");
  await say("refuse 0851300003 7 บัตรหมดอายุ / ใช้บัตรใหม่");
  await tellDaysLate();
  await tab("Lumora");
  // The second visit opens the window, too.
  const [close] = await screen.findAllByRole("button", { name: "ปิด" });
  // The window is closed first; the reason and the button for another try are on the page.
  await act(async () => fireEvent.press(close!));
  await screen.findByText(/^ยืนยันตัวตนไม่ผ่าน/);
  await screen.findByText("เหตุผลที่ปฏิเสธ: บัตรหมดอายุ");
  await press("ยืนยันตัวตนเลย");
  await screen.findByText("คุณสามารถยืนยันตัวตนได้อีกครั้งใน 7 วัน");
});

test("whoever cannot draw now reads why, and where to go instead", async () => {
  await open("0851400009");
  await screen.findByText("18,000");
  await press("ถอนเงิน");
  await screen.findByText(/^บัญชีของคุณอยู่ระหว่างการตรวจสอบประจำปี/);
  await press("ดูบัตรสมาชิก");
  await route("CardListPage");
});

test("a link that wants a login opens it once, and only for who is logged out", async () => {
  openByLoginLink();
  await open("0851400010");
  await screen.findByText("วงเงินทั้งหมด(฿)");
  expect(openRoute()?.name).toBe("Lumora");
  // The phone still takes the member for logged in; the server does not.
  await tab("Home");
  // Ends the session on the server alone. The next visit then finds out through its requests, and
  // the link's wish for a login comes into force.
  await say("sign-out 0851400010");
  await tab("Lumora");
  await route("Login");
  // What only members may read leads there as well.
  await allIsRead();
  await tab("Lumora");
  // Following the same link again must not open the login a second time. The route is checked
  // after all reads have ended, as a late reply could still lead away.
  await act(async () => navigatePath(loginLink));
  await allIsRead();
  expect(openRoute()?.name).toBe("Lumora");
});

test("the offer to double the limit is mailed once", async () => {
  await open("0851400004");
  await press("วงเงิน 2 เท่า");
  await screen.findByText("wandee@example.co.th");
  // Two quick presses must send one request, which the count below confirms.
  await pressTwice("ยืนยันส่ง");
  await screen.findByText("ส่งอีเมลแล้ว กรุณาไปที่อีเมลของคุณเพื่อรับวงเงิน");
  expect(await count("GET /api/v2/public/account/limit/email")).toBe(1);
  // Doubles the limit on the server, as if the member had followed the mail. The next visit must
  // show the new line and the new amount.
  await say("double 0851400004");
  await tab("Home");
  await tab("Lumora");
  await screen.findByText("*วงเงินเพิ่มเป็น 2 เท่าแล้ว*");
  await screen.findByText("16,000");
});

test("the second visit opens the window, and no later one", async () => {
  await open("0851400008");
  await screen.findByText("9,000");
  await allIsRead();
  // The first visit counts as 1 and the window needs more than 1, so it stays closed although all
  // data is there.
  expect(screen.queryByText(/^วงเงินของคุณพร้อมใช้แล้ว/)).toBeNull();
  await tab("Home");
  await tab("Lumora");
  await press("ไปถอนเงินเลย");
  await tab("Home");
  await tab("Lumora");
  // The press has closed the window for good, so a third visit does not bring it back.
  expect(screen.queryByRole("button", { name: "ไปถอนเงินเลย" })).toBeNull();
});

test("the window's coupon for a passed verification is taken once", async () => {
  await logIn("0852300004", "lumora");
  // Finishes the verification by a direct request, without walking through its pages; the window
  // with the coupon follows from it.
  await httpPost("/api/member/authInfo", { mobileSystem: "ANDROID", stage: "FINISH" });
  await open("0852300004");
  await screen.findByText("15,000");
  await tab("Home");
  await tab("Lumora");
  await pressTwice("รับคูปองไปใช้เลย");
  await screen.findByText("รับสำเร็จ");
  expect(await count("POST /api/member/free_coupon/creditPopUpWindowFreeCoupon")).toBe(1);
});

test("a card won today is offered on the next visit, drawn, and taken once", async () => {
  await say("win 0851400008");
  await open("0851400008");
  await screen.findByText("9,000");
  await allIsRead();
  // The member has won, but no day is noted yet, so nothing is offered.
  expect(screen.queryByText(/^คุณมีสิทธิ์จับรางวัลฟรี/)).toBeNull();
  // The end of a draw notes the day after this page has read the same status.
  await tab("Home");
  await keyValueStore.setItem(checkCardLotteryStatusKey, today());
  await act(() => flushCardLotteryStatus());
  // The status is fresh and the day is noted, but the tab is not in front. The note must survive
  // until the member is there to see the offer.
  expect(await keyValueStore.getItem(checkCardLotteryStatusKey)).toBe(today());
  await tab("Lumora");
  await screen.findByText(/^คุณมีสิทธิ์จับรางวัลฟรี/);
  // Making the offer uses up the note, so that a further visit would not repeat it.
  expect(await keyValueStore.getItem(checkCardLotteryStatusKey)).toBe("");
  await press("จับรางวัลเลย");
  await screen.findByText("กำลังจับรางวัล");
  // While the draw runs, the dialog has no buttons at all, so the card cannot be taken before the
  // result is shown.
  expect(screen.queryByRole("button", { name: "รับเลย" })).toBeNull();
  await screen.findByText("คุณได้รับรางวัลบัตรสมาชิกฟรี 1 ใบ");
  await pressTwice("รับเลย");
  await screen.findByText("รับสำเร็จ");
  expect(await count("POST /api/member/withdrawal/receiveActiveCard")).toBe(1);
});

test("a card whose request has failed is offered again", async () => {
  const request = "POST /api/member/withdrawal/receiveActiveCard";
  await say("win 0851400005");
  // Noted before the app is drawn, so here the first visit already makes the offer.
  await keyValueStore.setItem(checkCardLotteryStatusKey, today());
  await open("0851400005");
  await press("จับรางวัลเลย");
  // Taking a card notes the day again before it sends. A failed request leaves that note in place,
  // which brings the offer back without another visit.
  await answerNext({ request, status: 500 });
  await press("รับเลย");
  await screen.findByText(/“บัตรสมาชิก” ก่อนลองอีกครั้ง/);
  await press("จับรางวัลเลย");
  await press("รับเลย");
  await screen.findByText("รับสำเร็จ");
  // The note is emptied only once the card has really been given.
  expect(await keyValueStore.getItem(checkCardLotteryStatusKey)).toBe("");
});

test("a card won at a special price becomes an order among the cards", async () => {
  await say("win 0851400010 discount");
  await keyValueStore.setItem(checkCardLotteryStatusKey, today());
  await open("0851400010");
  await screen.findByText(/^คุณมีสิทธิ์จับรางวัลฟรี/);
  await press("จับรางวัลเลย");
  // The price from the status, 59, is filled into the text of the prize.
  await screen.findByText("คุณถูกรางวัลบัตรสมาชิกราคาพิเศษ 59");
  await press("ซื้อเลย");
  await route("CardListPage");
  await screen.findByText(/^ออเดอร์บัตร 59฿ สร้างแล้ว/);
});

test("the history of the limit goes on at the end of a drag, or by its last line", async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  await forgetRequests();
  await act(async () => navigate("AccountLimitRecord"));
  const more = await screen.findByText("โหลดเพิ่มเติม...");
  // The content is 1000 high and the window 800, so the end is reached at 200. A drag to 190 stops
  // 10 short and loads nothing; one to 199 stops 1 short and loads the next page.
  const drag = (y: number) =>
    act(async () =>
      fireEvent(more, "scrollEndDrag", {
        nativeEvent: {
          contentOffset: { y },
          layoutMeasurement: { height: 800 },
          contentSize: { height: 1000 },
        },
      }),
    );
  await drag(190);
  expect(screen.getAllByText("ชำระคืนตรงเวลา")).toHaveLength(8);
  await drag(199);
  await waitFor(() => expect(screen.getAllByText("ชำระคืนตรงเวลา")).toHaveLength(17));
  // Pressing the last line loads as well, for whoever does not drag. This third page is the last
  // one.
  await act(async () => fireEvent.press(screen.getByText("โหลดเพิ่มเติม...")));
  await screen.findByText("ไม่มีข้อมูลอีกแล้ว");
  screen.getByText("+21,000฿");
  // Pages count from 0, and each was asked for once and in order; the drag that stopped short sent
  // nothing.
  expect(
    (await sentRequests("GET /api/v2/public/account/limit/limitRecords")).map(({ query }) => query),
  ).toEqual([{ page: "0" }, { page: "1" }, { page: "2" }]);
});

test("who is there could not be asked: the page offers to ask again, and no member is to log in", async () => {
  openByLoginLink();
  await logIn("0822222222", "lumora2");
  await drawApp();
  // Without this the query could repeat the failed request, and the button to ask again would come
  // late.
  defaultQueryClient.setQueryDefaults([creditInfoKey], { retry: false });
  await answerNext({ request: "GET /api/public/creditInfo", status: 500, always: true });
  await tab("Lumora");
  await screen.findByText("ลองอีกครั้ง");
  // A server error does not mean that the member is logged out, so even a link that wants a login
  // must leave the tab open.
  expect(openRoute()?.name).toBe("Lumora");
});
