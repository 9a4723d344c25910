/*
 * Draws the app, presses what a person would press, and checks both the screen and the requests
 * that were sent. `openWith` fills a member's cart through the API and then forgets the requests
 * so far, so that a test counts its own only. A reply set up with `answerNext` has to be there
 * before the press that it answers.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { httpPost, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../test/world";

/**
 * Shown on the screen as "Tavana X5 5G"; the charger below is "Novik Mini 5000".
 */
const phone = { skuId: 100301, instalmentMethodId: 10030100 };
const charger = { skuId: 101701, instalmentMethodId: 10170100 };

const open = async () => {
  await drawApp();
  await act(async () => navigate("Root", { screen: "Cart" }));
};
/**
 * Needs the phone among its SKUs, since it waits for the phone's name. Forgetting comes last,
 * after the cart has been drawn, or the filling would be counted too.
 */
const openWith = async (...skus: (typeof phone)[]) => {
  await logIn();
  await httpPost("/api/cart/clear");
  for (const sku of skus) await httpPost("/api/cart/add", { ...sku, quantity: 1 });
  await open();
  await screen.findByText("Tavana X5 5G");
  await forgetRequests();
};
/**
 * Asks for all matches, because the query for a single one throws when it finds several.
 */
const gone = (text: string) => waitFor(() => expect(screen.queryAllByText(text).length).toBe(0));
const bodies = async (kind: string) => (await sentRequests(kind)).map(({ body }) => body);
/**
 * Read anew for each tick, as the boxes change with the lines. While managing, the box for all
 * stands after those of the lines.
 */
const boxes = () => screen.getAllByRole("checkbox");
const tick = (place: number) => act(async () => fireEvent.press(boxes()[place]!));

// The first member sees the prices, 99.9 + 129.8 = 229.7, the second the down payments, 10.1 +
// 20.2 = 30.3. The quantity of 3 multiplies neither.
test.each([
  ["0811111111", "lumora1", "229.7฿"],
  ["0822222222", "lumora2", "30.3฿"],
])("%s sees each line's amount added once", async (mobile, password, total) => {
  const line = { skuId: 1, productId: 7, price: 99.9, downPayment: 10.1, quantity: 3 };
  await answerNext({
    request: "GET /api/cart/get_current",
    reply: {
      code: 0,
      payload: {
        quantity: 4,
        cartListItemJsonVos: [
          line,
          { ...line, skuId: 2, price: 129.8, downPayment: 20.2, quantity: 1 },
        ],
        productDiscountJsonVos: [
          { valid: true, productIds: ["7"], productCount: 9, discountDescribeText: "ลด 2%" },
          { valid: false, productIds: [7], discountDescribeText: "หมดเขตแล้ว" },
        ],
      },
    },
  });
  await logIn(mobile, password);
  await open();

  await screen.findByText(total);
  screen.getByText("ชำระเงิน(4)");
  // Both lines are of product 7, so the valid offer shows twice, although it names the product as
  // the text "7".
  expect(screen.getAllByText("ลด 2%")).toHaveLength(2);
  expect(screen.queryByText("หมดเขตแล้ว")).toBeNull();
});

test("the stepper asks for what it shows and one more, and shows what the server says", async () => {
  await openWith(phone);
  expect(screen.getByRole("button", { name: "ลดจำนวน" })).toBeDisabled();

  await pressTwice("เพิ่มจำนวน");
  // Both presses fall on a shown quantity of 1, so both ask for 2 and the cart ends at 2, not 3.
  const two = { skuId: "100301", quantity: "2" };
  await screen.findByText("ชำระเงิน(2)");
  await waitFor(async () => expect(await bodies("POST /api/cart/modify")).toEqual([two, two]));

  await answerNext({ request: "POST /api/cart/modify", reply: { code: 1, message: "เหลือ 2 ชิ้น" } });
  await press("เพิ่มจำนวน");
  await screen.findByText("เหลือ 2 ชิ้น");
  screen.getByText("ชำระเงิน(2)");
});

test("a change whose reply is lost shows in the cart all the same", async () => {
  await openWith(phone);
  // The change is made but its answer never arrives; the 2 can only come from the cart being read
  // again.
  await answerNext({ request: "POST /api/cart/modify", loseReply: true });
  await press("เพิ่มจำนวน");
  await screen.findByText("ชำระเงิน(2)");
});

test("ticked products are removed, and with all of them ticked the cart is emptied", async () => {
  await openWith(phone, charger);
  await press("จัดการสินค้า");
  await tick(0);
  await tick(1);
  // Two lines have boxes 0 and 1, so box 2 is the one for all, ticked by itself once both lines
  // are.
  expect(boxes()[2]).toBeChecked();
  screen.getByRole("button", { name: "ลบทิ้งทั้งหมด" });
  // Unticks the phone; the charger, added last and standing first, stays ticked.
  await tick(1);
  expect(boxes()[2]).not.toBeChecked();

  await press("ลบ");
  await press("ยกเลิก");
  await press("ลบ");
  // The removal cancelled before sent nothing, and the double press on confirm sends one request.
  await pressTwice("ตกลง");
  await gone("Novik Mini 5000");
  // The last one added stands first.
  expect(await bodies("POST /api/cart/removes")).toEqual([{ skuIds: "101701" }]);
  expect(boxes()[0]).not.toBeChecked();

  // One line is left, so box 1 is now the box for all.
  await tick(1);
  await press("ลบทิ้งทั้งหมด");
  await press("ตกลง");
  await screen.findByText("รถเข็นของคุณยังว่างอยู่");
  expect(await bodies("POST /api/cart/clear")).toEqual([{}]);
});

test("removing with nothing ticked is for the server to refuse", async () => {
  await openWith(phone);
  await press("จัดการสินค้า");
  await press("ลบ");
  await press("ตกลง");
  await screen.findByText("กรุณาเลือกสินค้าที่ต้องการลบ");
  expect(await bodies("POST /api/cart/removes")).toEqual([{ skuIds: "" }]);
  screen.getByText("Tavana X5 5G");
});

test("the whole cart goes to the checkout, and stays where the server refuses it", async () => {
  await openWith(phone, charger);
  // Changed past the screen, which still shows 2 pieces while the server has 3. The refused
  // checkout makes the cart read itself again, and the button then says 3.
  await httpPost("/api/cart/modify", { ...phone, quantity: 2 });
  await answerNext({ request: "GET /api/order/checkout", reply: { code: 1, message: "สินค้าหมด" } });
  await press("ชำระเงิน(2)");
  await screen.findByText("สินค้าหมด");
  expect(openRoute()?.name).toBe("Cart");
  await screen.findByText("ชำระเงิน(3)");

  await forgetRequests();
  // Of the two presses one counts: the two queries below are one from the cart and one from the
  // page it opens.
  await pressTwice("ชำระเงิน(3)");
  await screen.findByText(/^ไม่สามารถสั่งซื้อด้วยวิธีผ่อนชำระ/);
  const queries = (await sentRequests("GET /api/order/checkout")).map(({ query }) => query);
  // The cart asks whether it can be ordered, the checkout for what it shows.
  expect(queries).toEqual([{}, {}]);
});

test("a guest's cart is empty and leads to the shop, not to the login", async () => {
  await open();
  await screen.findByText("รถเข็นของคุณยังว่างอยู่");
  await press("จัดการสินค้า");
  await screen.findByText("ไม่มีสินค้าให้จัดการ");
  expect(openRoute()?.name).toBe("Cart");
  await press("ซื้อทันที");
  expect(openRoute()?.name).toBe("Home");
});

test("what was put in on another phone is there when the member comes back to the cart", async () => {
  await openWith(phone);
  // Leaving and coming back is what sets off the new read.
  await act(async () => navigate("Root", { screen: "Home" }));
  await httpPost("/api/cart/add", { ...charger, quantity: 1 });
  await act(async () => navigate("Root", { screen: "Cart" }));
  await screen.findByText("Novik Mini 5000");
});
