/*
 * Runs the orders page inside the whole app against a test server: tabs, the payment dialog, and
 * orders that change behind the page's back. Each test logs in, places orders straight through the
 * API and then navigates. Replies prepared with answerNext must be set before the step that
 * triggers the request.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, httpGet, httpPost, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { watchAppState } from "../../../../test/frontAndBack";
import { answerNext, logIn, sentRequests } from "../../../../test/world";
import { flushOrderItemListQuery } from "./orderItemListQuery";

/**
 * Goes past the screens, so the app does not learn of the order by itself. The default receiver
 * goes with the first login used here; the last test, under another login, passes its own.
 */
async function placeOrder(receiverId = 1000020): Promise<string> {
  const { payload } = await httpPost<{ orderSns: [string] }>("/api/order/create", {
    skuId: 100301,
    quantity: 1,
    receiverId,
    instalmentMethodId: 10030130,
  });
  return payload.orderSns[0];
}

test("the tabs ask for their orders, and each order is paid for by itself", async () => {
  await logIn("0822222222", "lumora2");
  const first = await placeOrder();
  await placeOrder();
  await drawApp();
  // The id comes as text, as from a link; tabOf compares both sides as strings and finds the tab
  // for SHIPPED.
  await act(async () => navigate("OrdersPage", { id: "3" }));
  expect(await screen.findByRole("tab", { name: "รอรับสินค้า" })).toBeSelected();
  await waitFor(async () =>
    expect(await sentRequests("GET /api/order/ordersList")).toHaveLength(1),
  );

  await act(async () => fireEvent.press(screen.getByRole("tab", { name: "รอการชำระเงิน" })));
  expect(await screen.findAllByText("ชำระเงินทันที")).toHaveLength(2);
  const asked = await sentRequests("GET /api/order/ordersList");
  // One request per opened tab, in the order of opening: the other tabs ask for nothing until they
  // are pressed.
  expect(asked.map(({ query }) => query)).toEqual([
    { status: "SHIPPED" },
    { status: "PENDING_PAYMENT" },
  ]);

  fireEvent.press(screen.getAllByText("ชำระเงินทันที")[1]!);
  await screen.findByText(/087-1-23456-7/);
  // A notification leads elsewhere, and back to where the person was.
  await act(async () => navigate("OrderResultPage"));
  // The dialog must not lie over the page that the notification opened, yet it has to be there
  // again on the way back without another press.
  await waitFor(() => expect(screen.queryByText(/087-1-23456-7/)).toBeNull());
  await act(async () => goBack());
  await screen.findByText(/087-1-23456-7/);
  await press("Copy");
  await screen.findByText("คัดลอกแล้ว");
  await press("อัปโหลดสลิปการโอน");
  // The second button belonged to the order placed first, so the list has the newest order on top.
  expect(openRoute()).toMatchObject({ name: "OrderUploadPage", params: { sn: first } });
  await waitFor(() => expect(screen.queryAllByText(/087-1-23456-7/)).toHaveLength(0));
});

test("an order that was paid or cancelled elsewhere is neither paid for nor shown as before", async () => {
  await logIn("0822222222", "lumora2");
  const sn = await placeOrder();
  const comeBack = watchAppState();
  await drawApp();
  await act(async () => navigate("SettleResultPage", { sn, id: 10030130 }));
  await screen.findByText(/087-1-23456-7/);
  await act(async () => navigate("OrdersPage", { id: "1" }));
  await screen.findAllByText("ชำระเงินทันที");

  // A server that is busy says nothing about them.
  const busy = { code: 1, message: "ระบบไม่ว่าง" };
  // The press on the pay button reads the list again and meets this refusal. Orders then goes on
  // with the last accepted answer, which keeps the dialog open.
  await answerNext({ request: "GET /api/order/ordersList", reply: busy });
  fireEvent.press(screen.getAllByText("ชำระเงินทันที")[0]!);
  await screen.findByText(busy.message);
  screen.getByText(/087-1-23456-7/);
  await press("ปิด");

  const { payload } = await httpGet<{ page: { content: { id: number }[] } }>(
    "/api/order/ordersList?status=",
  );
  // Cancelled straight at the server, so the list on the screen still offers the order for
  // payment.
  await httpPost("/api/order/cancel", { orderId: payload.page.content[0]!.id });
  // The half second lets the dialog open on the old list first; it has to close by itself once the
  // new list arrives without the order.
  await answerNext({ request: "GET /api/order/ordersList", delay: 500 });
  fireEvent.press(screen.getAllByText("ชำระเงินทันที")[0]!);
  await screen.findByText(/087-1-23456-7/);
  await waitFor(() => expect(screen.queryByText(/087-1-23456-7/)).toBeNull());
  expect(screen.queryByText(new RegExp(sn))).toBeNull();

  // The page that names the account finds out when the app comes back to the front.
  await act(async () => goBack());
  await screen.findByText(/087-1-23456-7/);
  await comeBack();
  await screen.findByText("ยกเลิกแล้ว");
  expect(screen.queryByText(/087-1-23456-7/)).toBeNull();
  expect(screen.queryByText("อัปโหลดสลิป")).toBeNull();
  expect(await sentRequests("GET /api/order/payment")).toHaveLength(1);
});

test("whoever has just ordered never reads that there are no orders", async () => {
  const none = "ยังไม่มีออเดอร์ ไปเลือกชมสินค้ากันเลย";
  await logIn("0811111111", "lumora1");
  await drawApp();
  await act(async () => navigate("OrdersPage", { id: "1" }));
  // This visit leaves an empty answer behind for the same tab that is opened again below.
  await screen.findByText(none);
  await act(async () => goBack());

  await placeOrder(1000010);
  // A slow answer leaves a gap in which the remembered empty list could show, and the check right
  // after navigating looks into that gap.
  await answerNext({ request: "GET /api/order/ordersList", delay: 500 });
  await act(() => flushOrderItemListQuery());
  await act(async () => navigate("OrdersPage", { id: "1" }));
  expect(screen.queryByText(none)).toBeNull();
  await screen.findByText("ชำระเงินทันที");
});
