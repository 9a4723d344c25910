/*
 * Plays whole visits of members to the draw bills and the slip page against a test server,
 * checking both the texts on screen and the requests that arrived. The helpers log a member in,
 * open the bills, pick a slip and read back what was submitted. Each test starts with an empty
 * record of requests, which the exact counts rely on. The amounts belong to the member whose
 * number is used to log in.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, httpGet, httpPost, navigate, navigatePath } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answer, press, pressTwice } from "../../../../test/form";
import { phoneMedia } from "../../../../test/phoneMedia";
import {
  answerNext,
  forgetRequests,
  logIn,
  say,
  sentRequests,
  world,
} from "../../../../test/world";
import type { RepaymentConfirmInfo } from "./repaymentRecords";

const underReview = "อยู่ระหว่างการตรวจสอบ";
/**
 * Gives the bodies of the submissions received so far, so an empty list proves that no slip was
 * sent.
 */
const proofs = async () =>
  (await sentRequests("POST /api/withdrawalBill/submitCertificate")).map(({ body }) => body);
const onRoute = (name: string) => waitFor(() => expect(openRoute()?.name).toBe(name));

/**
 * Asks the server as the member who is logged in, and joins the ids with commas as the slip page
 * sends them. A login has to come first.
 */
async function billIds(): Promise<string> {
  const path = "/api/withdrawalBill/confirmRepayment";
  const { payload } = await httpGet<RepaymentConfirmInfo>(path);
  return payload.withdrawalBillJsonVoList!.map(({ id }) => id).join(",");
}

async function openBills(mobile: string) {
  await logIn(mobile, "lumora");
  await drawApp();
  await act(async () => navigate("WithRepaymentPage"));
  await screen.findByText("ยอดคงค้าง:");
}

/**
 * Waits until the upload has been requested. It expects exactly one in the record, so it can be
 * used once per test.
 */
const pickSlip = async () => {
  phoneMedia.picked = [{ uri: "file:///photos/slip.jpg", width: 800, height: 1200 }];
  await press("อัลบั้ม");
  await waitFor(async () => expect(await sentRequests("POST /api/file/upload")).toHaveLength(1));
};

beforeEach(forgetRequests);

test("a hurried member uses one coupon, sends one slip, and comes back to bills under review", async () => {
  await openBills("0851600002");
  const ids = await billIds();
  // The delay keeps the answer away long enough to press other buttons while the coupon is still
  // being spent.
  await answerNext({ request: "POST /api/member/free_coupon/deduction", delay: 300 });
  const [coupon] = await screen.findAllByRole("button", { name: "ใช้เลย" });
  // Both presses happen inside one act, before the button can be drawn as disabled. What stops the
  // second must therefore be the write itself, not the look of the button.
  await act(async () => {
    fireEvent.press(coupon!);
    fireEvent.press(coupon!);
  });
  await waitFor(() => expect(coupon).toBeDisabled());
  // The slip's page would show what was owed without the coupon.
  await press("อัปโหลดสลิป");
  await screen.findAllByText("4,450฿");
  // The upload button was pressed during the request and had no effect; the same press works
  // further down, once the coupon has been taken off.
  expect(openRoute()?.name).toBe("WithRepaymentPage");
  expect(await sentRequests("POST /api/member/free_coupon/deduction")).toHaveLength(1);

  await press("อัปโหลดสลิป");
  // Coins for a part never stand in for the slip.
  fireEvent.press(await screen.findByRole("checkbox", { name: /^หักด้วย Velko/ }));
  // The coins are worth 120 here: 4,450 less 120 leaves 4,330, so a slip is still needed.
  await screen.findByText("4,330฿");
  await press("ตกลง");
  await screen.findByText("กรุณาอัปโหลดสลิปการโอน");
  await pickSlip();
  await pressTwice("ตกลง");
  fireEvent.press(await screen.findByRole("link", { name: /ไปแชร์เลย!$/ }));
  await onRoute("ActivePage");
  expect(await proofs()).toEqual([
    {
      photoPath: expect.stringMatching(/photo\.jpg$/),
      withdrawalBillIds: ids,
      consumptionPoints: "120",
    },
  ]);

  // The way back shows that the slip page is gone: ActivePage, the Lumora tab, Home, and then the
  // list of bills.
  await act(async () => goBack());
  await onRoute("Lumora");
  await act(async () => goBack());
  await onRoute("Home");
  await act(async () => goBack());
  await onRoute("WithRepaymentPage");
  await screen.findByText(underReview);
  expect(screen.queryByText("อัปโหลดสลิป")).toBeNull();
});

test("coins that pay everything need no slip, and a lost answer shows what became of them", async () => {
  await openBills("0851600003");
  await press("อัปโหลดสลิป");
  const coins = await screen.findByRole("checkbox", { name: "หักด้วย Velko -2940฿" });
  // Friends' likes have earned 15 of the 2,955.
  screen.getByText("2,940฿");
  // The slip is picked before the coins are ticked. The empty photoPath further down shows that
  // ticking them has dropped it.
  await pickSlip();
  fireEvent.press(coins);
  // There is nothing left that a slip could prove.
  expect(screen.queryByRole("button", { name: "อัลบั้ม" })).toBeNull();
  const request = "POST /api/withdrawalBill/submitCertificate";
  // The submission arrives, but its answer does not. The message must then come from looking up
  // the records, and there must be no second submission.
  await answerNext({ request, loseReply: true });
  await press("ตกลง");
  await screen.findByText(/“คืนเงิน”/);
  expect(await proofs()).toMatchObject([{ photoPath: "", consumptionPoints: "2940" }]);
  await act(async () => goBack());
  await screen.findByText(underReview);
});

test("a link names bills, but no reduction; without bills the member chooses them", async () => {
  await openBills("0851600004");
  await screen.findByText("3,200฿");
  const link = "pages/withUpload/upload";
  // A claimed waiver of 4,000 that would leave 200 to pay. The page has to ignore both, although
  // this member does have a reduction.
  const reduction = "derateAmount=4000&needRepaymentAmount=200";
  const ids = await billIds();
  await act(async () => navigatePath(`${link}?withIds=${ids}&${reduction}`));
  await onRoute("WithUploadPage");
  // The full sum stands in two places, as the total of the bills and as the amount to transfer.
  expect(await screen.findAllByText("4,200฿")).toHaveLength(2);
  expect(screen.queryByText("200฿")).toBeNull();

  await act(async () => navigatePath(link));
  await onRoute("WithRepaymentPage");
});

test("a reduction that has ended lowers nothing any more, and the slip waits for the next press", async () => {
  await openBills("0851600004");
  await press("อัปโหลดสลิป");
  await screen.findAllByText("3,200฿");
  await pickSlip();
  // Moves the test server past the end of the reduction, while the page still shows the lowered
  // sum.
  await say("day 11");
  await press("ตกลง");
  await screen.findByText(/^ยอดเงินเปลี่ยนไป/);
  expect(screen.queryByText("3,200฿")).toBeNull();
  // The press was used up by the notice about the changed amount; nothing has been submitted yet.
  expect(await proofs()).toEqual([]);
  await answer("ตกลง");
  await screen.findByText(/^อัปโหลดสลิปแล้ว/);
  expect(await proofs()).toHaveLength(1);
  // The next test logs in as the same member and needs bills without a slip under review.
  await say("refuse 0851600004");
});

test("a slip that is refused because another has arrived brings the bills as they are", async () => {
  await openBills("0851600004");
  await press("อัปโหลดสลิป");
  await screen.findByRole("button", { name: "อัลบั้ม" });
  await pickSlip();
  // Submits a slip past the open page, which therefore still believes that these bills are free.
  await httpPost("/api/withdrawalBill/submitCertificate", {
    photoPath: `${world.shopUrl}/files/slip.jpg`,
    withdrawalBillIds: await billIds(),
  });
  await press("ตกลง");
  await screen.findByText("สลิปของบิลนี้อยู่ระหว่างการตรวจสอบ");
  await act(async () => goBack());
  await screen.findByText(underReview);
});

test("a link to some bills tells what to transfer and where to; one without bills lets choose them", async () => {
  await logIn("0851600002", "lumora");
  await drawApp();
  const path = "pages/withrepay-pay/result";
  const ids = await billIds();
  await act(async () => navigatePath(`${path}?ids=${ids}`));
  await screen.findByText(/087-1-23456-7/);
  // getByText fails on several matches as well, so exactly one element may consist of an amount
  // alone.
  screen.getByText(/^[\d,]+฿$/);

  await act(async () => navigatePath(path));
  await onRoute("WithRepaymentPage");
});
