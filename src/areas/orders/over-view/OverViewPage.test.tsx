/*
 * Drives the order page through the whole app: a receipt, the rules for cancelling, and a
 * cancellation whose reply is lost. Each test finds its order in the member's list by status and
 * opens it from the orders page; what was sent is then read back from the recorded requests.
 * Logging in comes first, since the lists are the member's own.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { answerNext, logIn, sentRequests } from "../../../../test/world";
import { httpGet } from "../../../store/shopClient";
import type { ShopOrder } from "../../../store/orderRecords";

/** The member's orders in a state, newest first. */
async function ordersIn(status: string): Promise<ShopOrder[]> {
  const path = `/api/order/ordersList?status=${status}`;
  return (await httpGet<{ page: { content: ShopOrder[] } }>(path)).payload.page.content;
}

/**
 * Goes by way of OrdersPage, so that the list lies beneath the order and there is a page to return
 * to. Each step waits for text of its own page before the next one starts.
 */
async function open(id: number) {
  await act(async () => navigate("OrdersPage", { id: 0, statu: "" }));
  await screen.findAllByText("ดูรายละเอียด");
  await act(async () => navigate("OverViewPage", { id }));
  await screen.findByText(/^ผู้รับสินค้า/);
}

beforeEach(async () => {
  await logIn("0851700001", "lumora");
  await drawApp();
});

test("an order on its way tells who brings it and is received once", async () => {
  const [sent] = await ordersIn("SHIPPED");
  await open(sent!.id);
  screen.getByText("รอรับสินค้า");
  screen.getByText(/TH\d{12}/);

  await press("ยืนยันรับสินค้า");
  await screen.findByText("คุณได้รับสินค้าในออเดอร์นี้แล้วใช่หรือไม่?");
  // Two presses in a row must lead to one request, which the single entry expected below checks.
  await pressTwice("ยืนยัน");
  await waitFor(() => expect(openRoute()?.name).toBe("OrdersPage"));
  expect(await sentRequests("POST /api/order/receive")).toMatchObject([
    { body: { orderId: String(sent!.id) } },
  ]);
  // The list beneath asks anew, or it would still offer the parcel as one to be received.
  await waitFor(() => expect(screen.getAllByText("รับสินค้าแล้ว")).toHaveLength(2));
});

test("an unpaid order can be cancelled, unless it has expired or something is paid", async () => {
  const [waiting, expired] = await ordersIn("PENDING_PAYMENT");
  // The query gives null for a missing button instead of throwing, and as a function it looks at
  // the screen anew on each call.
  const cancel = () => screen.queryByRole("button", { name: "ยกเลิกออเดอร์" });
  await open(expired!.id);
  screen.getByText(/กำลังรอการชำระเงิน/);
  screen.getByText(/^เวลาหมดอายุ: \d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
  screen.getByText(/ออเดอร์ของคุณหมดอายุแล้ว/);
  expect(cancel()).toBeNull();

  // Still PENDING_PAYMENT, but with 1 paid, so the amount alone has to hide the button. Which id
  // is opened doesn't matter, as the reply is laid out beforehand.
  const reply = { code: 0, payload: { order: { ...waiting, sn: "PAID", amountPaid: 1 } } };
  await answerNext({ request: "GET /api/order/view", reply });
  await act(async () => navigate("OverViewPage", { id: 7 }));
  await screen.findByText("หมายเลข:PAID");
  expect(cancel()).toBeNull();
});

test("after a lost reply the order shows what has become of it", async () => {
  const [waiting] = await ordersIn("PENDING_PAYMENT");
  await open(waiting!.id);
  await answerNext({ request: "POST /api/order/cancel", loseReply: true });
  await press("ยกเลิกออเดอร์");
  await press("ยืนยัน");
  await screen.findByText(/ไม่ได้รับคำตอบจากเซิร์ฟเวอร์.*ออเดอร์ของฉัน/);
  await screen.findByText("ยกเลิกแล้ว");
  // Unlike a confirmed cancellation, a lost reply doesn't leave the page: the order is read again,
  // and nothing is sent a second time.
  expect(openRoute()?.name).toBe("OverViewPage");
  expect(await sentRequests("POST /api/order/cancel")).toHaveLength(1);
});
