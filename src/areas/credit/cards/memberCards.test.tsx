/*
 * Walks through the card pages in the drawn app, against a test server that answers, delays,
 * refuses or loses replies on demand. A test usually logs in, opens a page, presses buttons by
 * their Thai names, and then checks both what is shown and which requests were sent. The mobile
 * number picks the member, and with it the cards, bonus and orders that the test expects. Prepared
 * answers have to be in place before the press or navigation that sends their request.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { defaultQueryClient, goBack, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { phoneMedia } from "../../../../test/phoneMedia";
import { answerNext, forgetRequests, logIn, say, sentRequests } from "../../../../test/world";
import { legacyStore } from "../../../store/legacyStore";
import { flushCardList } from "./cardQueries";

/**
 * Logs in before the app is drawn, so the page opens for a known member from the start.
 */
const open = async (
  mobile: string,
  route: "CardListPage" | "CardBuyPage" | "ReceiveCard" | "BonusRedemption",
) => {
  await logIn(mobile, "lumora");
  await drawApp();
  await act(async () => navigate(route));
};
const bodies = async (kind: string) => (await sentRequests(kind)).map(({ body }) => body);
const choose = async (name: string) => {
  const radio = await screen.findByRole("radio", { name });
  await act(async () => fireEvent.press(radio));
};
/**
 * Waits, because a change of page may follow only after a request has been answered.
 */
const route = (name: string) => waitFor(() => expect(openRoute()?.name).toBe(name));

// The slip is what the album will give. Forgetting earlier requests, those of the login not
// included, lets the tests count from nothing.
beforeEach(async () => {
  phoneMedia.picked = [{ uri: "file:///photos/slip.jpg", width: 800, height: 1200 }];
  await forgetRequests();
});

test("the bonus buys a card once, also before its sum has come; one that costs more stays", async () => {
  // The delay of 1.5 seconds lets the member reach the confirmation before the balance is there;
  // the exchange has to wait for it.
  await answerNext({ request: "GET /api/member/cashcollectionInfo", delay: 1500 });
  await open("0851400001", "BonusRedemption");
  await act(async () => navigate("CardListPage"));
  await screen.findByText("ส่วนลดครั้งถัดไปสำหรับการถอนเงิน: 20 บาท");
  await press("แลกด้วยโบนัสชวนเพื่อน");
  await press("ดำเนินการต่อ");
  await screen.findByText("ใช้โบนัสชวนเพื่อน 99 บาทแลกบัตรสมาชิก");
  await pressTwice("การยืนยัน");
  await screen.findByText("แลกสำเร็จ");
  await screen.findByText("วิธีที่ได้รับ: แลกด้วยค่าคอมมิชชั่น");
  expect(await bodies("POST /api/card/exchange")).toEqual([{ cardType: "MONTH" }]);
  // On the page beneath, too.
  await screen.findByText("251฿", { includeHiddenElements: true });

  // The second card costs more than the bonus left, so the same way now ends at the rules instead
  // of a second exchange.
  await press("แลกด้วยโบนัสชวนเพื่อน");
  await choose("บัตรรายครึ่งปี");
  await press("ดำเนินการต่อ");
  await press("การยืนยัน");
  await screen.findByText("ค่าคอมมิชชั่นคงเหลือไม่เพียงพอ");
});

test("a locked half-year card says what it waits for; too small a bonus leads to the rules", async () => {
  await open("0851400002", "CardListPage");
  await screen.findByText("ส่วนลดสมาชิกสะสม：0฿");
  await press("แลกด้วยโบนัสชวนเพื่อน");
  // Pressing the locked card opens the notice but does not choose it: the monthly card is still
  // checked afterwards.
  await choose("บัตรรายครึ่งปี");
  await screen.findByText("แค่ชำระคืนตรงเวลาอีก 3 ครั้ง ก็สามารถรับสิทธิ์นี้");
  await press("ยืนยัน");
  expect(screen.getByRole("radio", { name: "บัตรรายเดือน" })).toBeChecked();
  await press("ดำเนินการต่อ");
  await press("การยืนยัน");
  await press("ดูกฎ");
  await route("Help");
  expect(await bodies("POST /api/card/exchange")).toEqual([]);
});

test("whoever gets no cards at first can ask again, and keeps them through a later refusal", async () => {
  const refusal = { request: "GET /api/card/cardList", reply: { code: 1, message: "ปิดปรับปรุง" } };
  await answerNext(refusal);
  await open("0851400001", "CardListPage");
  await press("ลองอีกครั้ง");
  await screen.findByText("กำลังใช้งาน");
  await answerNext(refusal);
  // Until the refusal has come.
  await act(() => flushCardList());
  // The three are the refused first request, the retry, and the refresh that was refused again.
  // The card must still be shown after the last.
  expect(await sentRequests(refusal.request)).toHaveLength(3);
  screen.getByText("กำลังใช้งาน");

  // The same member has an application under review, which stops an ordinary purchase with a
  // toast. The special price gets past it, as canBuy does not count there.
  await press("ซื้อบัตรหรืออัปโหลดสลิปการโอน");
  await screen.findByText("คุณมีบัตรสมาชิกที่รอการตรวจสอบอยู่");
  // The pattern accepts any rest below ten minutes, since the clock runs on during the test.
  await press(/^ออเดอร์บัตร 59฿ สร้างแล้ว\(00:0\d:\d\d\)$/);
  await route("CardBuyPage");
  expect(openRoute()?.params).toEqual({ cardType: "DISCOUNT" });
  await screen.findByText("ใช้ได้นาน 30 วัน เพียงแค่ 59 บาทเท่านั้น");
  expect(screen.getAllByRole("radio")).toHaveLength(1);
});

test("a card is bought once, with the slip that is shown, and is then approved", async () => {
  await open("0851600002", "CardBuyPage");
  await screen.findByText("ใช้ได้นาน 30 วัน เพียงแค่ 99 บาทเท่านั้น");
  await choose("บัตรรายครึ่งปี");
  await press("ตกลง");
  await screen.findByText("กรุณาอัปโหลดสลิปการโอน");
  await press("อัลบั้ม");
  await waitFor(() => expect(screen.getByRole("button", { name: "ตกลง" })).not.toBeDisabled());
  // Holds the reply back for 100 ms, so that the second press falls while the first request is
  // still under way.
  await answerNext({ request: "POST /api/card/addCardApply", delay: 100 });
  await pressTwice("ตกลง");
  await route("Mine");
  expect(await bodies("POST /api/card/addCardApply")).toEqual([
    { photoPath: expect.stringMatching(/\/files\//), cardTypeValue: "180", cardType: "HAIFYEAR" },
  ]);

  await say("accept 0851600002");
  await act(async () => navigate("CardBuyRecordPage"));
  await screen.findByText("ผ่านการตรวจสอบ");
});

test("an order at the special price names no account once its time is over", async () => {
  const payload = { price: 59, discountBuyLastTime: "2026-01-01 10:00:00" };
  // The answer stays for every later request too; otherwise a refresh would bring back an order
  // that still has time.
  await answerNext({
    request: "GET /api/card/discount/item",
    reply: { code: 0, payload },
    always: true,
  });
  await logIn("0851400001", "lumora");
  await drawApp();
  await act(async () => navigate("CardBuyPage", { cardType: "DISCOUNT" }));
  await screen.findByText("หมดเวลาชำระเงิน");
  // By then the server has no such order any more.
  const none = { code: 0, payload: null };
  // Writes straight into the query cache, in place of a server that has dropped the order. The
  // account must stay hidden although there is no deadline left to compare with.
  await act(async () => {
    defaultQueryClient.setQueryData(["/api/card/discount/item"], none);
    // The query library tells the page only then.
    await new Promise((resolve) => setTimeout(resolve, 50));
  });
  expect(screen.queryByText(/087-1-98765-4/)).toBeNull();
  screen.getByRole("button", { name: "อัลบั้ม" });
});

test("a purchase at the special price ends its order, and nobody asks for that again", async () => {
  await logIn("0851400001", "lumora");
  await drawApp();
  await act(async () => navigate("CardBuyPage", { cardType: "DISCOUNT" }));
  await screen.findByText("ใช้ได้นาน 30 วัน เพียงแค่ 59 บาทเท่านั้น");
  await press("อัลบั้ม");
  await waitFor(() => expect(screen.getByRole("button", { name: "ตกลง" })).not.toBeDisabled());
  await press("ตกลง");
  await route("Mine");
  expect(await bodies("POST /api/card/addCardApply")).toMatchObject([{ cardType: "DISCOUNT" }]);
  // Counting has to wait until no query is running, or a late second request for the page would be
  // missed.
  await waitFor(() => expect(defaultQueryClient.isFetching()).toBe(0));
  expect(await sentRequests("GET /api/card/puyCardPageInfo")).toHaveLength(1);
});

test("each purchase shows the account of its own day", async () => {
  const reply = { code: 0, payload: { bankAccount: "000-0-00000-0" } };
  // Applies to the first request only. The second visit shows the usual account only if the page
  // asks again instead of using the cached reply.
  await answerNext({ request: "GET /api/card/puyCardPageInfo", reply });
  await open("0851400002", "CardBuyPage");
  await screen.findByText(/000-0-00000-0/);
  await act(async () => navigate("Root", { screen: "Mine" }));
  await act(async () => navigate("CardBuyPage"));
  await screen.findByText(/087-1-98765-4/);
});

test("after a lost reply the member reads where to look, and finds the card there", async () => {
  await open("0851400010", "CardBuyPage");
  await screen.findByText("ใช้ได้นาน 30 วัน เพียงแค่ 99 บาทเท่านั้น");
  await press("อัลบั้ม");
  await waitFor(() => expect(screen.getByRole("button", { name: "ตกลง" })).not.toBeDisabled());
  // The server takes the application and only its reply is lost, which is why the card is found
  // later.
  await answerNext({ request: "POST /api/card/addCardApply", loseReply: true });
  await press("ตกลง");
  await screen.findByText(/“บัตรสมาชิก” ก่อนลองอีกครั้ง$/);
  expect(openRoute()?.name).toBe("CardBuyPage");
  await act(async () => navigate("CardListPage"));
  // One card gives two matches: MemberCard writes the words above the type, and StatusBadge writes
  // them again.
  expect(await screen.findAllByText("รอการตรวจสอบ")).toHaveLength(2);
});

test("a free card is there for whoever logs in on the way, and only once", async () => {
  await drawApp();
  await act(async () => navigate("ReceiveCard"));
  const get = async () => {
    await screen.findByRole("button", { name: "รับเลย" });
    await pressTwice("รับเลย");
  };
  // Nobody is logged in yet, so this attempt leads to the login and sends no pickup.
  await get();
  await press("เข้าสู่ระบบ");
  await route("Login");

  await act(() => logIn("0851400008", "lumora"));
  await act(async () => navigate("ReceiveCard"));
  const status = (now: string) =>
    waitFor(() => expect(legacyStore.getState().card.receiveStatus).toBe(now));
  await status("READY_NEW");
  await get();
  await screen.findByText(/^คุณได้รับบัตรสมาชิกแล้ว/);
  // Two quick presses, and the earlier attempt without a login, leave a single pickup request.
  expect(await bodies("POST /api/withdrawalCard/pickup")).toEqual([{ source: "PICKUP" }]);
  await press("ยกเลิก");
  await status("RECEIVED");
  await get();
  await screen.findByText(/^คุณเคยรับบัตรสมาชิกฟรีแล้ว/);
});

test("a card is not exchanged at the price of a former visit", async () => {
  const list = "/api/card/cardList";
  await open("0851400001", "CardListPage");
  await screen.findByText("กำลังใช้งาน");
  await act(async () => goBack());
  // Without retries a lost reply ends the query at once, so the number of requests stays
  // predictable.
  defaultQueryClient.setQueryDefaults([list], { retry: false });
  await answerNext({ request: `GET ${list}`, loseReply: true });
  await act(async () => navigate("CardListPage"));
  const key = { queryKey: [list] };
  await waitFor(() => expect(defaultQueryClient.isFetching(key)).toBe(0));
  await answerNext({ request: `GET ${list}`, loseReply: true });
  await press("แลกด้วยโบนัสชวนเพื่อน");
  // The first visit, the second visit and the press make three. The last two got no reply, so the
  // old price is still in the cache, yet the choice must not open with it.
  await waitFor(async () => expect(await sentRequests(`GET ${list}`)).toHaveLength(3));
  await waitFor(() => expect(defaultQueryClient.isFetching(key)).toBe(0));
  expect(screen.queryByRole("button", { name: "ดำเนินการต่อ" })).toBeNull();
  // This time the reply comes, and the same button opens the choice.
  await press("แลกด้วยโบนัสชวนเพื่อน");
  await screen.findByRole("button", { name: "ดำเนินการต่อ" });
});
