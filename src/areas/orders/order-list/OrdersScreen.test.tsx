import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, httpPost, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { logIn, sentRequests } from "../../../../test/world";

async function placeOrder(): Promise<string> {
  const { payload } = await httpPost<{ orderSns: [string] }>("/api/order/create", {
    skuId: 100301,
    quantity: 1,
    receiverId: 1000020,
    instalmentMethodId: 10030130,
  });
  return payload.orderSns[0];
}

test("the tabs ask for their orders, and each order is paid for by itself", async () => {
  await logIn("0822222222", "lumora2");
  const first = await placeOrder();
  await placeOrder();
  await drawApp();
  await act(async () => navigate("OrdersPage", { id: "3" }));
  expect(await screen.findByRole("tab", { name: "รอรับสินค้า" })).toBeSelected();
  await waitFor(async () =>
    expect(await sentRequests("GET /api/order/ordersList")).toHaveLength(1),
  );

  await act(async () => fireEvent.press(screen.getByRole("tab", { name: "รอการชำระเงิน" })));
  expect(await screen.findAllByText("ชำระเงินทันที")).toHaveLength(2);
  const asked = await sentRequests("GET /api/order/ordersList");
  expect(asked.map(({ query }) => query)).toEqual([
    { status: "SHIPPED" },
    { status: "PENDING_PAYMENT" },
  ]);

  fireEvent.press(screen.getAllByText("ชำระเงินทันที")[1]!);
  await screen.findByText(/087-1-23456-7/);
  // A notification leads elsewhere, and back to where the person was.
  await act(async () => navigate("OrderResultPage"));
  await waitFor(() => expect(screen.queryByText(/087-1-23456-7/)).toBeNull());
  await act(async () => goBack());
  await screen.findByText(/087-1-23456-7/);
  await press("Copy");
  await screen.findByText("คัดลอกแล้ว");
  await press("อัปโหลดสลิปการโอน");
  expect(openRoute()).toMatchObject({ name: "OrderUploadPage", params: { sn: first } });
  await waitFor(() => expect(screen.queryAllByText(/087-1-23456-7/)).toHaveLength(0));
});
