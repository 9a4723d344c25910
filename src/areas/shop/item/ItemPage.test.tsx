/*
 * Drives the product page inside the whole app: a test opens it by navigation, presses what a
 * person would press, and checks both the screen and the requests that were sent. Delays, made-up
 * replies and lost ones are set with answerNext, which has to come before the step that sends the
 * request. Login and recorded requests outlive a single test, so they are reset before each one.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, goBack, httpPost, navigate, removeToken } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../test/world";

/** In several colours and sizes; the second one has a discount. */
const phone = 1002;
const otherPhone = 1003;

const member = () => logIn("0822222222", "lumora2");

/**
 * Returns once an amount is on the screen. Tests about the time before that, or about replies
 * without prices, navigate by themselves instead.
 */
const open = async (itemId: number | string) => {
  await act(async () => navigate("ItemPage", { itemId }));
  await screen.findAllByText(/\d฿/);
};
/** Presses the uppermost one: a sheet lies over its page. */
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getAllByRole("button", { name }).at(-1)!));
const choose = (name: string | RegExp) => fireEvent.press(screen.getByRole("radio", { name }));
const added = "เพิ่มเข้าตะกร้าสินค้าสำเร็จ";
const logInFirst = "กรุณาเข้าสู่ระบบและดำเนินการต่อ";
/**
 * The bodies of all cart requests since the last reset. The tests mostly compare the whole list,
 * so a request sent twice fails them too.
 */
const toCart = async () => (await sentRequests("POST /api/cart/add")).map(({ body }) => body);

// The token goes first, so that the flushed login is asked for without it. Requests are forgotten
// last, which leaves out those the reset itself may cause.
beforeEach(async () => {
  await removeToken();
  await flushCurrentUserLogin();
  await forgetRequests();
});

test("a guest sees the full price and logs in to buy at it", async () => {
  await drawApp();
  await open(String(phone));
  screen.getByText(/ราคา: 6,490฿/);
  expect(screen.queryByText(/งวด/)).toBeNull();

  await press("ซื้อทันที");
  await press("ตกลง");
  await screen.findByText(logInFirst);
  expect(openRoute()?.name).toBe("Login");
  // The checkout is asked for a guest as well. Its plan is 10020130, not the 10020100 with which a
  // member starts.
  const [request] = await sentRequests("GET /api/order/checkout");
  expect(request?.query).toEqual({
    skuId: "100201",
    quantity: "1",
    instalmentMethodId: "10020130",
  });
});

test("a member chooses SKU, quantity and plan, and the cart gets what is shown", async () => {
  await member();
  await drawApp();
  await open(phone);
  screen.getByText(/เงินดาวน์: 1,298฿/);

  await press(/497.57฿ × 12งวด/);
  choose("50%");
  choose(/581.4 × 6งวด/);
  await press("ตกลง");
  choose("256GB");
  await press("เพิ่มจำนวน");
  // Two pieces of the other SKU: 2 × 3,570 at once and 2 × 639.63 a month. The 50% and the six
  // months were chosen for the first SKU and carry over to this one.
  screen.getByText(/เงินดาวน์: 7,140฿/);
  screen.getByText(/1,279.26฿ × 6งวด/);

  // The delay keeps the first request on its way during the second press; the single body below
  // shows that this press sent nothing.
  await answerNext({ request: "POST /api/cart/add", delay: 100 });
  await press("เพิ่มใส่รถเข็น");
  await press("เพิ่มใส่รถเข็น");
  await screen.findByText(added);
  expect(await toCart()).toEqual([
    { skuId: "100202", quantity: "2", instalmentMethodId: "10020221" },
  ]);
  expect(screen.queryByText("256GB")).toBeNull();
});

test("what is pressed before the prices have come waits for its plan", async () => {
  await member();
  await drawApp();
  const prices = `GET /api/public/product/detail/instalment/${phone}`;
  // Holds the prices back until both presses are done. A request sent straight away would have no
  // plan id to carry.
  await answerNext({ request: prices, delay: 1000 });
  await act(async () => navigate("ItemPage", { itemId: phone }));
  await screen.findByRole("button", { name: "เพิ่มใส่รถเข็น" });
  await press("เพิ่มใส่รถเข็น");
  await press("ตกลง");
  await screen.findByText(added);
  expect(await toCart()).toEqual([
    { skuId: "100201", quantity: "1", instalmentMethodId: "10020100" },
  ]);
});

test("whoever has just put something into the cart never reads that it is empty", async () => {
  const isEmpty = "รถเข็นของคุณยังว่างอยู่";
  await member();
  // Empties the cart on the server, so that the app really reads and keeps an empty answer before
  // something is added.
  await httpPost("/api/cart/clear");
  await drawApp();
  await act(async () => navigate("Root", { screen: "Cart" }));
  await screen.findByText(isEmpty);
  await open(phone);
  await press("เพิ่มใส่รถเข็น");
  // With the new cart delayed, the cart page opens while the empty answer is the last one
  // received.
  await answerNext({ request: "GET /api/cart/get_current", delay: 1000 });
  await press("ตกลง");
  await screen.findByText(added);
  await act(async () => navigate("Root", { screen: "Cart" }));
  // Looked up at once and not waited for: a moment later the new cart would be there and hide a
  // wrong text.
  expect(screen.queryByText(isEmpty)).toBeNull();
  await screen.findByText("ชำระเงิน(1)");
});

test("the chooser's button leads back to the picker as it was opened, its cross does not", async () => {
  await member();
  await drawApp();
  await open(phone);
  await press("เพิ่มใส่รถเข็น");
  await press(/497.57฿/);
  // The cross closes the chooser and does not bring back the picker from which it was opened.
  await press("ปิด");
  expect(screen.queryByText("จำนวนซื้อ")).toBeNull();
  await press(/497.57฿/);
  await press("ตกลง");
  screen.getByText("จำนวนซื้อ");
  // The picker has come back still set for the cart, so the same button now adds the product.
  await press("ตกลง");
  await screen.findByText(added);
});

test("where the lowest rate has no plan for a SKU, another rate can be chosen", async () => {
  const detail = "GET /api/public/product/detail/";
  const plan = { id: 7, downPaymentAmount: 300, average: 50, periods: 6, instalmentName: "งวด" };
  await member();
  await drawApp();
  await answerNext({
    request: `${detail}${phone}`,
    reply: { code: 0, payload: { id: phone, jsonSkus: [{ id: 1, specificationValueIds: [] }] } },
  });
  // The rate 0 comes first and has no plans, so the page starts without one and its button carries
  // the inviting text instead of an amount.
  await answerNext({
    request: `${detail}instalment/${phone}`,
    reply: { code: 0, payload: { "0": { MONTHS: {} }, "30": { MONTHS: { "": [plan] } } } },
  });
  await act(async () => navigate("ItemPage", { itemId: phone }));
  fireEvent.press(await screen.findByRole("button", { name: "การผ่อนชำระ" }));
  fireEvent.press(await screen.findByRole("radio", { name: "30%" }));

  // The cart's answer closes the picker, not what has been opened since.
  await answerNext({ request: "POST /api/cart/add", delay: 100, reply: { code: 0 } });
  await press("ตกลง");
  await press("เพิ่มใส่รถเข็น");
  // Closes the picker while the cart's answer is still on its way. The next press opens the
  // chooser, and its radio button must still be there after the toast.
  await press("ปิด");
  await press(/50฿ × 6งวด/);
  await screen.findByText(added);
  screen.getByRole("radio", { name: "30%" });
  expect(await toCart()).toEqual([{ skuId: "1", quantity: "1", instalmentMethodId: "7" }]);
});

test("back from another product, a page still shows and buys its own", async () => {
  await drawApp();
  await open(phone);
  await open(otherPhone);
  screen.getByText(/ราคา: 12,900฿/);
  // The first page has stayed beneath the second one. It must show 6,490 again and not the other's
  // 12,900, and the SKU it then sends must be its own.
  await act(async () => goBack());
  screen.getByText(/ราคา: 6,490฿/);
  await press("เพิ่มใส่รถเข็น");
  await press("ตกลง");
  await screen.findByText(logInFirst);
  expect(await toCart()).toEqual([
    { skuId: "100201", quantity: "1", instalmentMethodId: "10020130" },
  ]);
});

test("a guest who logs in from the page goes on with a member's plan", async () => {
  await drawApp();
  await open(phone);
  // Logs in while the page is open: the plan has to change from the guest's 10020130 to the
  // member's 10020100 without opening the page anew.
  await act(member);
  await screen.findByText(/เงินดาวน์: 1,298฿/);
  await press("เพิ่มใส่รถเข็น");
  await press("ตกลง");
  await screen.findByText(added);
  expect(await toCart()).toMatchObject([{ instalmentMethodId: "10020100" }]);
});

test("an unknown product closes its page; a lost one can be asked for again", async () => {
  await drawApp();
  await act(async () => navigate("ItemPage", { itemId: 5 }));
  await screen.findByText("ระบบผิดปกติ");
  expect(openRoute()?.name).toBe("Home");

  // Here no answer arrives at all, unlike the refusal above: the page stays and offers another
  // try.
  await answerNext({ request: `GET /api/public/product/detail/${phone}`, loseReply: true });
  await act(async () => navigate("ItemPage", { itemId: phone }));
  fireEvent.press(await screen.findByText("ลองอีกครั้ง"));
  await screen.findByText(/ราคา: 6,490฿/);
});

test("a favourite is marked once the server knows it; a guest's press does nothing", async () => {
  await drawApp();
  await open(phone);
  await press("ติดตาม");
  expect(await sentRequests("POST /api/personal/addMyFavorite")).toHaveLength(0);

  await act(member);
  // The press is repeated because the footer ignores it until both the user and the favourite's
  // state are known.
  await waitFor(async () => {
    await press("ติดตาม");
    screen.getByText("เก็บเข้ารายการโปรดสำเร็จ");
  });
  await screen.findByRole("button", { name: "ติดตาม", selected: true });
});
