/*
 * Drives the bill pages inside the whole drawn app and checks both what is on the screen and which
 * requests went out. Each test starts logged in, on BillList, with an open amount showing.
 * answerNext prepares the answer to a coming request, so it has to stand before the press that
 * sends it.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, httpGet, navigate, navigatePath } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answer, press } from "../../../../test/form";
import { phoneMedia } from "../../../../test/phoneMedia";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../test/world";

const upload = "ชำระเงินคืนเรียบร้อย อัพโหลดสลิปการโอน";
const view = "GET /api/bill/billView";
/**
 * act lets the updates that a press sets off settle before the next step.
 */
const pressTab = (name: RegExp) =>
  act(async () => fireEvent.press(screen.getByRole("tab", { name })));
const nextMonth = /^บิลรอชำระ/;
const thisMonth = /^บิลที่ต้องชำระ/;
const onRoute = (name: string) => waitFor(() => expect(openRoute()?.name).toBe(name));
/**
 * The month of each bill request since the last forgetRequests, so its length also counts them.
 */
const asked = async () => (await sentRequests(view)).map(({ query }) => query.month);

beforeEach(async () => {
  // Comes first, so that requests of an earlier test are not counted in this one.
  await forgetRequests();
  await logIn("0851600002", "lumora");
  await drawApp();
  await act(async () => navigate("BillList"));
  await screen.findByText("ยอดคงค้าง(฿)");
});

test("a past month is a page of its own, and leaves the current bill alone", async () => {
  await act(async () => navigate("BillsHistoryPage"));
  const [past] = await screen.findAllByRole("button", { name: /^บิลเดือน/ });
  await act(async () => fireEvent.press(past!));
  await screen.findByText("ชำระบิลเดือนนี้ครบแล้ว");
  // queryByText gives null for a missing text, where getByText would throw.
  expect(screen.queryByText(upload)).toBeNull();
  // One step leaves the past month, the second leaves the history.
  await act(async () => goBack());
  await act(async () => goBack());
  await onRoute("BillList");
  screen.getByText("ยอดคงค้าง(฿)");
  screen.getByText(upload);
});

test("the slip goes to the month that is shown, once, whatever the tabs have asked for", async () => {
  // Opening BillList has already asked for a bill; its month is the one the slip must carry at the
  // end.
  const [current] = await asked();
  // Holds back the answer for the next month, so the tabs are switched again before it arrives.
  await answerNext({ request: view, delay: 700 });
  await pressTab(nextMonth);
  await pressTab(thisMonth);
  // One request from opening the page and one for each tab pressed.
  await waitFor(async () => expect(await asked()).toHaveLength(3));
  // Both answers come before one that is asked for later and takes longer.
  await answerNext({ request: view, delay: 1000 });
  await act(async () => void (await httpGet(`/api/bill/billView?month=${current}`)));
  screen.getByText("ยอดคงค้าง(฿)");
  // The next month's bill is refused, so the current one has to stay on the screen and remain the
  // one the slip is for.
  await answerNext({ request: view, status: 500 });
  await pressTab(nextMonth);
  await screen.findByText("คำร้องผิดปกติ");
  screen.getByText("ยอดคงค้าง(฿)");
  // The upload page opens with a total of 99, which no longer holds when the slip is confirmed.
  const former = { code: 0, payload: { nonAmountTotal: 99 } };
  await answerNext({ request: "GET /api/bill/point_amount", reply: former });
  await press(upload);
  await onRoute("BillRepaymentUpload");

  phoneMedia.picked = [{ uri: "file:///photos/slip.jpg", width: 800, height: 1200 }];
  await screen.findByRole("button", { name: "อัลบั้ม" });
  await press("อัลบั้ม");
  await waitFor(async () => expect(await sentRequests("POST /api/file/upload")).toHaveLength(1));
  await press("ตกลง");
  await screen.findByText(/^ยอดเงินเปลี่ยนไป/);
  // The changed sum is told first; the slip goes out only after the confirmation that follows.
  expect(await sentRequests("POST /api/bill/paymentAuth")).toEqual([]);
  // The proof counts, also when the bill does not come anew.
  await answerNext({ request: "GET /api/bill/index", status: 500 });
  await answer("ตกลง", 2);
  await screen.findByText(/^อัปโหลดสลิปแล้ว กรุณารอการตรวจสอบ/);
  expect((await sentRequests("POST /api/bill/paymentAuth")).map(({ body }) => body)).toEqual([
    {
      photoPath: expect.stringMatching(/photo\.jpg$/),
      month: current,
      consumptionPoints: "0",
    },
  ]);
  // Although the index could not be read after the slip, the bill must show that a slip is
  // waiting.
  await act(async () => goBack());
  await screen.findByText("อัปโหลดสลิปแล้ว รอการตรวจสอบ");
});

test("coins that one month's slip has spent lower no other month", async () => {
  const coins = { name: /^หักด้วย Velko/ };
  // Ticks the coins on the current month, which is not the month paid below.
  fireEvent.press(await screen.findByRole("checkbox", coins));
  await pressTab(nextMonth);
  await waitFor(() => expect(screen.getByRole("tab", { name: nextMonth })).toBeSelected());
  await press(upload);
  await onRoute("BillRepaymentUpload");
  // The upload page starts with its own tick off, so the coins are chosen again here.
  fireEvent.press(await screen.findByRole("checkbox", coins));
  phoneMedia.picked = [{ uri: "file:///photos/slip.jpg", width: 800, height: 1200 }];
  await press("อัลบั้ม");
  await waitFor(async () => expect(await sentRequests("POST /api/file/upload")).toHaveLength(1));
  await press("ตกลง");
  await screen.findByText(/^อัปโหลดสลิปแล้ว กรุณารอการตรวจสอบ/);
  await act(async () => goBack());
  await onRoute("BillList");
  // refreshBills reads the index's defaultMonth, so the month that is due is shown again, not the
  // one just paid.
  expect(screen.getByRole("tab", { name: thisMonth })).toBeSelected();
  // BillSummary offers the checkbox only while there are coins, so its absence shows that they are
  // spent.
  expect(screen.queryByRole("checkbox", coins)).toBeNull();
});

test("whatever account a link names, the page shows the one to pay to", async () => {
  // The bank's name has to be in the link, since the page loads nothing without one.
  const forged = "bankName=Other&bankAccount=999-9&accountName=Somebody";
  await act(async () => navigatePath(`pages/billRepayPlan/billRepayPlan?${forged}`));
  await onRoute("BillRepayPlanPage");
  // This account comes from the bill index, which the page asks because a link gives the route a
  // path.
  await screen.findByText(/087-1-23456-7/);
  expect(screen.queryByText(/999-9/)).toBeNull();
});
