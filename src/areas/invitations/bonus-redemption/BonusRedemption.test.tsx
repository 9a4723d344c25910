/*
 * Drives the app through the page that spends commission, and checks what the member reads as well
 * as which requests went out. Each test calls open to log in and reach the page. answerNext
 * prepares the answer to a coming request and release lets a held one go, so a test can act while
 * a request is under way. An answer meant for the first load has to be prepared before open.
 * bodies then shows how often something was really sent.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { defaultQueryClient, goBack, httpGet, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { answerNext, logIn, release, sentRequests } from "../../../../test/world";
import { flushCashCollectionInfo } from "../cashCollection";
import { flushSpreadLevelExchangeShow } from "../spreadLevel";

/**
 * The coin button is disabled while the offers for limit and direct pass load, so waiting for it
 * means that a press will not be lost.
 */
const open = async (mobile: string, password = "lumora") => {
  await logIn(mobile, password);
  await drawApp();
  await act(async () => navigate("BonusRedemption"));
  await screen.findByRole("button", { name: "ซื้อฟรีคูปอง" });
  await waitFor(() => expect(screen.getByRole("button", { name: "แลก Velko" })).not.toBeDisabled());
};
const bodies = async (kind: string) => (await sentRequests(kind)).map(({ body }) => body);
/** The last answer may lie over it. */
const balance = (sum: string) => screen.findByText(`${sum}฿`, { hidden: true });
const isBusy = () => screen.queryByTestId("exchanging") !== null;

test("coins are bought once, for what stands in the field, and at no rate that it has not named", async () => {
  await open("0822222222", "lumora2");
  await press("แลก Velko");
  await fill({ ยอดเงินในบัญชี: "50.25" });
  // The account is read anew while the member types.
  await act(() => flushCashCollectionInfo());
  // 50.25 at 100 coins to the baht makes 5025, so the typed amount has outlived the fresh read of
  // the account.
  await screen.findByText(" บาท = 5025Velko");
  await pressTwice("การยืนยัน");
  await screen.findByText("แลกสำเร็จ");
  await waitFor(() => expect(openRoute()?.name).toBe("UserPointsPage"));
  await act(async () => goBack());
  // 868 less the 50.25 just spent leaves 817.75.
  await balance("817.75");

  const account = "/api/member/cashcollectionInfo";
  const { payload } = await httpGet<object>(account);
  await press("แลก Velko");
  // The rate falls from 100 to 50 coins to the baht while the dialog is open, so the confirmation
  // has to notice it and stop.
  const dearer = { code: 0, payload: { ...payload, exchangePointRate: 50 } };
  await answerNext({ request: `GET ${account}`, reply: dearer });
  await press("การยืนยัน");
  await screen.findByText(/^ยอดเงินเปลี่ยนไป/);
  // One body stands for both halves of the test: the double press sent one request, and the press
  // at the changed rate sent none.
  expect(await bodies("POST /api/member/reward_exchange")).toEqual([{ exchangeAmount: "50.25" }]);
});

test("coupons are bought at their newest price, as many as the balance pays for", async () => {
  await open("0852300001");
  await press("ซื้อฟรีคูปอง");
  // Nothing is chosen yet; the press asks for a choice and has to leave the dialog open for the
  // next step.
  await press("แลก");
  await screen.findByText("กรุณาเลือกคูปองที่ต้องการแลก");
  await act(async () => fireEvent.press(screen.getByRole("radio", { name: "คูปอง 20 บาท" })));
  await press("เพิ่มจำนวน");
  // Two coupons for 36 make 18 apiece. A third would bring the total to 54, more than the 44 in
  // the account, so the quantity stays at 2.
  await screen.findByText("ค่าคอมมิชชั่นรวม : ฿36");
  await press("เพิ่มจำนวน");
  await screen.findByText("ค่าคอมมิชชั่นคงเหลือไม่เพียงพอ");
  // The purchase is made but its answer gets lost. The page can't tell whether it went through, so
  // it points to the records, and the balance of 8 (44 less 36) shows that it did.
  await answerNext({
    request: "POST /api/member/free_coupon/exchangeCoupon",
    loseReply: true,
  });
  await pressTwice("แลก");
  await screen.findByText(/“ประวัติการแลกเปลี่ยน” ก่อนลองอีกครั้ง/);
  await balance("8");
  const sent = await bodies("POST /api/member/free_coupon/exchangeCoupon");
  expect(sent).toEqual([{ couponKey: "COUPON_20", quantity: "2" }]);
});

test("of two offers, each is bought once, and only what was confirmed", async () => {
  await open("0852300005");
  const limit = "POST /api/v2/member/spread/exchange/exchangeLimit";
  const passDirect = "POST /api/v2/member/spread/exchange/exchangePassDirect";
  // A choice that was given up is not sold along with the other offer.
  await press("แลกวงเงิน");
  await press("50฿ แลก 500฿ วงเงิน");
  await press("ยกเลิก");
  await press("แลกสิทธิ์ผ่านโดยตรง");
  await screen.findByText("ยืนยันหักคอมมิชชั่น 300 บาทเพื่อแลกรับสิทธิ์ผ่านโดยตรง");
  expect(screen.queryByText(/เพื่อแลกรับวงเงิน/)).toBeNull();
  await press("ยกเลิก");

  await press("แลกวงเงิน");
  await press("100฿ แลก 1200฿ วงเงิน");
  // The button on the page and the answer in the dialog bear the same words; the last match is the
  // one in the dialog.
  await act(async () =>
    fireEvent.press(screen.getAllByRole("button", { name: "แลกวงเงิน" }).at(-1)!),
  );
  await screen.findByText(/0852300005 \(โทรศัพท์\) ว่าจะหักคอมมิชชั่น 100 บาทเพื่อแลกรับวงเงิน 1200/);
  screen.getByText("ยืนยันหักคอมมิชชั่น 300 บาทเพื่อแลกรับสิทธิ์ผ่านโดยตรง");
  // This answer is held and will be a failure, so the limit is bought while the direct pass is
  // still under way.
  await answerNext({ request: passDirect, status: 500, reply: { code: 9 }, held: true });
  await pressTwice("การยืนยัน");
  await screen.findByText("เพิ่มวงเงินให้คุณแล้ว");
  // The other purchase still runs.
  expect(isBusy()).toBe(true);
  await release();
  // Neither hides what has become of the other.
  await screen.findByText("เพิ่มวงเงินให้คุณแล้ว\nแลกไม่สำเร็จ");
  await waitFor(() => expect(isBusy()).toBe(false));

  // The limit was bought; the next press speaks of the right alone.
  await press("แลกสิทธิ์ผ่านโดยตรง");
  await screen.findByText("ยืนยันหักคอมมิชชั่น 300 บาทเพื่อแลกรับสิทธิ์ผ่านโดยตรง");
  expect(screen.queryByText(/เพื่อแลกรับวงเงิน/)).toBeNull();
  await press("การยืนยัน");
  await screen.findByText("คุณได้รับสิทธิ์ผ่านโดยตรงแล้ว");
  await balance("800");
  // The limit went out once over both rounds. The direct pass went out twice: once refused, and
  // once when it was asked for again.
  expect(await bodies(limit)).toEqual([{ exchangeAmount: "100" }]);
  expect(await bodies(passDirect)).toHaveLength(2);
});

test("one question opens at a time, and none waits for whoever has gone on meanwhile", async () => {
  await open("0852300005");
  const account = { request: "GET /api/member/cashcollectionInfo", held: true };
  await answerNext(account);
  await press("ซื้อฟรีคูปอง");
  // The first question still waits for its held answer, so this press must not open another one.
  await press("แลกวงเงิน");
  await release();
  await screen.findByRole("radio", { name: "คูปอง 20 บาท" });
  expect(screen.queryByText("50฿ แลก 500฿ วงเงิน")).toBeNull();
  await press("ยกเลิก");

  await answerNext(account);
  await press("ซื้อฟรีคูปอง");
  // The page loses the focus before the answer comes, which is when open has to drop its question.
  await act(async () => navigate("CardListPage"));
  await release();
  // The answer must have come in before the way back; otherwise the missing question would prove
  // nothing.
  await waitFor(() => expect(defaultQueryClient.isFetching()).toBe(0));
  await act(async () => goBack());
  // The page takes presses again, so nothing lies over it.
  await press("แลกวงเงิน");
  await screen.findByText("50฿ แลก 500฿ วงเงิน");
  expect(screen.queryByRole("radio", { name: "คูปอง 20 บาท", hidden: true })).toBeNull();
});

test("who is not verified buys the right to pass directly, and goes on to the verification", async () => {
  await open("0852300003");
  // Coins need the authStatus AUTH; any other status brings the question about verification
  // instead of the coin dialog.
  await press("แลก Velko");
  await screen.findByText("ยืนยันตัวตนแล้วจึงจะแลก Velko ได้");
  await press("ยกเลิก");
  await press("แลกสิทธิ์ผ่านโดยตรง");
  await press("การยืนยัน");
  // Only a buyer whose offer says UN_AUTH is taken on to AuthInfo after the purchase.
  await waitFor(() => expect(openRoute()?.name).toBe("AuthInfo"));
});

test("the challenge above the offers is joined once; a met goal is rewarded by the next press", async () => {
  await open("0852300005");
  const banner = () => screen.getByRole("button", { name: /^ชวนเพื่อนครบ 15 คน/, hidden: true });
  // Both presses fall into one act, so the second comes before the answer to the first. The counts
  // of one at the end show that it sent nothing.
  const pressBanner = () =>
    act(async () => {
      fireEvent.press(banner());
      fireEvent.press(banner());
    });
  await pressBanner();
  await screen.findByText(">> รับรางวัล", { hidden: true });
  await pressBanner();
  await screen.findByText("รับรางวัล 50 บาทเรียบร้อยแล้ว");
  await balance("850");
  expect(await bodies("POST /api/spread/level/exchange/join")).toHaveLength(1);
  expect(await bodies("POST /api/spread/level/exchange/receive")).toHaveLength(1);
});

test("a banner that gets lost each time takes no open question away when it is asked for anew", async () => {
  const banner = "/api/spread/level/exchange/show";
  // No retries, so each failed read ends at once.
  defaultQueryClient.setQueryDefaults([banner], { retry: false });
  await answerNext({ request: `GET ${banner}`, status: 500, always: true });
  await open("0852300005");
  await press("ซื้อฟรีคูปอง");
  await screen.findByRole("radio", { name: "คูปอง 20 บาท" });
  // While the banner counts as coming, BonusRedemption draws the loading page in place of
  // everything else. Were this second read to count as well, the dialog would go with the page.
  await act(() => flushSpreadLevelExchangeShow());
  screen.getByRole("radio", { name: "คูปอง 20 บาท" });
});
