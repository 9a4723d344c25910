/*
 * Plays whole purchases on the coupon page, from login to the requests that arrive. Most tests
 * prepare an answer or a failure with answerNext, act as a member would, and then count the
 * purchases posted. The order matters: a prepared answer must be in place before the press that
 * asks for it.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { defaultQueryClient, goBack, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answer, press, pressTwice } from "../../../../test/form";
import { phoneMedia } from "../../../../test/phoneMedia";
import { answerNext, forgetRequests, logIn, say, sentRequests } from "../../../../test/world";

/**
 * The request by which the page learns, before a purchase, what speaks against it.
 */
const told = "GET /api/v2/member/coupon/record/message";
const purchases = async () =>
  (await sentRequests("POST /api/v2/member/coupon/record")).map(({ body }) => body);

/**
 * Returns only when the confirm button is enabled again. It is disabled during an upload, so the
 * slip has arrived by then.
 */
const chooseSlip = async (name: string) => {
  phoneMedia.picked = [{ uri: `file:///${name}`, fileName: name, width: 30, height: 40 }];
  await press("อัลบั้ม");
  await screen.findByRole("button", { name: "ดูรูปภาพ" });
  await screen.findByRole("button", { name: "ยืนยัน", disabled: false });
};
const choose = async (name: string) => {
  const offer = await screen.findByRole("radio", { name });
  await act(async () => void fireEvent.press(offer));
};

/**
 * Requests are forgotten before the page opens, so purchases() counts only those made on it.
 */
async function open(mobile: string) {
  await logIn(mobile, "lumora");
  await drawApp();
  await forgetRequests();
  await act(async () => navigate("BuyCouponPage", { couponType: "IMMEDIATELY" }));
}

test("what speaks against a purchase is said before the payment, and a hurried one is sent once", async () => {
  await open("0851900002");
  // No slip is chosen yet: the warning must come first, and the missing slip is mentioned only
  // after the member decides to go on.
  await choose("85฿ คูปอง 100 บาท");
  await press("ยืนยัน");
  await screen.findByText("คุณมีคูปองที่ใช้ได้ในช่วงเวลาเดียวกันอยู่แล้ว");
  await answer("ซื้อต่อ");
  await screen.findByText("กรุณาอัปโหลดสลิปการโอน");

  await chooseSlip("slip.jpg");
  await choose("40฿ คูปอง 50 บาท");
  await answerNext({ request: told, delay: 500 });
  // The second choice replaces the first, so the total is 85 and not 125, and the purchase below
  // carries id 2 alone.
  await choose("85฿ คูปอง 100 บาท");
  screen.getByText(/฿85$/);
  await press("ยืนยัน");
  await screen.findByText("คุณมีคูปองที่ใช้ได้ในช่วงเวลาเดียวกันอยู่แล้ว");
  // While the question stands open, nothing may have been sent.
  expect(await purchases()).toEqual([]);
  await pressTwice("ซื้อต่อ");
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
  expect(await purchases()).toEqual([
    { couponConfigIds: "2", certificationUrl: expect.stringContaining("slip.jpg") as string },
  ]);
});

test("a purchase whose answer got lost is found under review once the connection is back", async () => {
  await open("0851900003");
  await choose("40฿ คูปอง 50 บาท");
  await chooseSlip("slip.jpg");
  // The purchase is recorded but its reply never arrives, and the next question about obstacles
  // fails too, so the page cannot yet know of the review.
  await answerNext({ request: "POST /api/v2/member/coupon/record", loseReply: true });
  await answerNext({ request: told, status: 502, reply: { code: 502 } });
  await press("ยืนยัน");
  await screen.findByText(/ก่อนลองอีกครั้ง/);
  const message = { queryKey: ["/api/v2/member/coupon/record/message"] };
  // Lets running requests for the message end first, so that the press below does not meet one
  // halfway.
  await waitFor(() => expect(defaultQueryClient.isFetching(message)).toBe(0));
  await screen.findByRole("button", { name: "ยืนยัน", disabled: false });
  await press("ยืนยัน");
  await screen.findByText("คุณมีคูปองที่รอการตรวจสอบอยู่");
  // Still one: the second press found the review and stopped before sending.
  expect(await purchases()).toHaveLength(1);
});

test("during a review nothing more is bought; a proof that did not arrive is not sent", async () => {
  await open("0851900001");
  await press("ยืนยัน");
  await screen.findByText("คุณมีคูปองที่รอการตรวจสอบอยู่");
  await press("การยืนยัน");

  // An empty payload names no obstacle, and it holds for every later press in this test. What
  // stops the member from here on is the page's own check, first for the slip and then for the
  // coupon.
  await answerNext({ request: told, reply: { code: 0, payload: {} }, always: true });
  await press("ยืนยัน");
  await screen.findByText("กรุณาอัปโหลดสลิปการโอน");
  await chooseSlip("slip.jpg");
  await press("ยืนยัน");
  await screen.findByText("กรุณาเลือกคูปอง");
  await choose("85฿ คูปอง 100 บาท");
  // The first slip has been uploaded already; only its replacement fails. The purchase must then
  // go out with slip.jpg and not with blurred.jpg.
  await answerNext({ request: "POST /api/v2/attachment/upload", status: 400 });
  await chooseSlip("blurred.jpg");
  await screen.findByText("อัปโหลดไฟล์ล้มเหลว");
  await press("ยืนยัน");
  await waitFor(async () => expect(await purchases()).toHaveLength(1));
  expect((await purchases())[0]!.certificationUrl).toContain("slip.jpg");
});

test("whoever picks a slip after their login has run out comes to the login page", async () => {
  await open("0851900002");
  await choose("40฿ คูปอง 50 บาท");
  // Ends the login while the page is open, so the upload is the first to notice.
  await say("sign-out 0851900002");
  phoneMedia.picked = [{ uri: "file:///slip.jpg", width: 30, height: 40 }];
  await press("อัลบั้ม");
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  await act(async () => goBack());
  // The choice outlives the detour because it is held above RequireLogin, whose content goes while
  // there is no login.
  await screen.findByRole("radio", { name: "40฿ คูปอง 50 บาท", checked: true });
});

test("nobody pays by the account and the prices of a former visit, nor by prices that they have yet to see", async () => {
  await open("0851900002");
  await screen.findByRole("radio", { name: "40฿ คูปอง 50 บาท" });
  await act(async () => goBack());
  const info = "/api/v2/member/coupon/record/info";
  // Without this the query could try again by itself, and the retry button would not show after a
  // single lost reply.
  defaultQueryClient.setQueryDefaults([info], { retry: false });
  await answerNext({ request: `GET ${info}`, loseReply: true });
  await act(async () => navigate("BuyCouponPage", { couponType: "IMMEDIATELY" }));
  await screen.findByRole("button", { name: "ลองอีกครั้ง" });
  // The offers of the first visit may still be cached, but must not be shown as if they were
  // current.
  expect(screen.queryByRole("radio")).toBeNull();
  await press("ลองอีกครั้ง");
  await choose("40฿ คูปอง 50 บาท");
  await chooseSlip("slip.jpg");
  // No obstacle is reported, so the changed price alone can hold the purchase back.
  await answerNext({ request: told, reply: { code: 0, payload: {} } });
  // Offer 1 was shown at 40 and now costs 45. The page fetches the offers again before sending,
  // notices the difference and posts nothing.
  const dearer = { buyCouponConfigVos: [{ id: 1, amount: 45 }] };
  await answerNext({ request: `GET ${info}`, reply: { code: 0, payload: dearer } });
  await press("ยืนยัน");
  await screen.findByText(/^ยอดเงินเปลี่ยนไป/);
  expect(await purchases()).toEqual([]);
});
