/*
 * Drives the checkout through the whole drawn app and compares what the screen shows with the
 * requests that were sent. The login, the cart and the request log are shared state: the setup
 * logs in, draws the app and then clears the log, so counts begin with the test's own steps. A
 * special answer has to be queued with answerNext before the step that asks for it, and a held one
 * stays out until release. Changes made through httpPost go past the page, which has to notice
 * them when the order is submitted.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import {
  flushCurrentUserLogin,
  forgetCurrentUser,
  goBack,
  httpPost,
  navigate,
  removeToken,
} from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answer, fill, press } from "../../../../test/form";
import { watchAnswers } from "../../../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../../test/world";

/** 12,900 baht, of which 2 % of the down payment come off; its plans are numbered by rate and place. */
const sku = 100301;
const plan = { down20: 10030100, down50in3: 10030123, full: 10030130 };
const one = { skuId: String(sku), quantity: "1" };

/** Of a cart with this SKU alone. */
const tagOf = (...chosen: number[]) => expect.stringContaining([sku, ...chosen].join("."));

/**
 * Opens the checkout for one piece without touching the cart. It returns once the order button is
 * there, which may be before the coupon has been taken off, so tests wait for the sum themselves.
 */
const buy = async (instalmentMethodId: number | string = plan.down20) => {
  await act(async () => navigate("SettlePage", { skuId: sku, quantity: 1, instalmentMethodId }));
  await screen.findByText("สั่งซื้อ");
};
const submit = () => answer("สั่งซื้อ");
/** As long as a person needs to see what has changed. */
const read = () => act(async () => new Promise((resolve) => setTimeout(resolve, 600)));
/**
 * The option has to be on screen already, since getByRole throws at once instead of waiting.
 */
const choose = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole("radio", { name })));
/**
 * Holds the bodies in the order of sending, and a request whose reply is refused, held or lost
 * counts too.
 */
const created = async () => (await sentRequests("POST /api/order/create")).map(({ body }) => body);
const queries = async (kind: string) => (await sentRequests(kind)).map(({ query }) => query);
/**
 * The number is exact and counts from the last forgetRequests. It tells that requests were sent,
 * not that they were answered.
 */
const arrived = (kind: string, times: number) =>
  waitFor(async () => expect(await sentRequests(kind)).toHaveLength(times));
/** Until the button no longer turns, which takes no press meanwhile. */
const ready = () => waitFor(() => expect(screen.queryByRole("progressbar")).toBeNull());

// The log is cleared last, so that what the login and the first drawing ask for does not count in
// a test.
beforeEach(async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  await forgetRequests();
});

test("what is shown is ordered once, however often the button is pressed", async () => {
  // The clock stands still while the page opens, so the first press comes no time after it,
  // however long the drawing takes on a slow machine.
  const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now());
  await buy(plan.down50in3);
  // 6,450 down, less the coupon's share of 50 and the offer's 129.
  await screen.findByText("6,271฿");
  // A tap that was meant for the page before.
  await press("สั่งซื้อ");
  // Time has to run again before the presses that are meant, or they too would count as coming too
  // early.
  clock.mockRestore();
  await act(async () => fireEvent.changeText(screen.getByLabelText("หมายเหตุ"), "ฝากไว้ที่ป้อมยาม"));
  // The delay keeps the first order on its way while the second press comes; without it that press
  // might find the order already answered.
  await answerNext({ request: "POST /api/order/create", delay: 100 });
  await submit();
  await submit();
  await screen.findByText("สั่งซื้อสำเร็จ");

  // The press asks again.
  expect(await queries("GET /api/order/checkout")).toEqual(
    [plan.down50in3, plan.down50in3].map((id) => ({ ...one, instalmentMethodId: String(id) })),
  );
  // The default plan is asked about first, and the chosen one before its sums change.
  const question = { code: "LUMORA100", ...one };
  const asked = [plan.down20, plan.down50in3, plan.down50in3].map(String);
  expect(await queries("GET /api/order/check_coupon")).toEqual(
    asked.map((instalmentId) => ({ ...question, instalmentId })),
  );
  expect(await queries("GET /api/order/calculateCouponPrice")).toEqual(
    asked.map((instalmentMethodId) => ({ ...question, instalmentMethodId })),
  );
  expect(await created()).toEqual([
    {
      ...one,
      shippingMethodId: "1",
      code: "LUMORA100",
      receiverId: "1000020",
      instalmentMethodId: String(plan.down50in3),
      useBalance: "false",
      paymentMethodId: "1",
      memo: "ฝากไว้ที่ป้อมยาม",
    },
  ]);

  // Leaving the result leads back to the checkout, where what was typed is still in place.
  await act(async () => goBack());
  expect(screen.getByLabelText("หมายเหตุ").props.value).toBe("ฝากไว้ที่ป้อมยาม");
});

test("a changed mind leaves earlier checks without effect, and nothing is ordered meanwhile", async () => {
  await buy();
  await screen.findByText("2,508.4฿");
  // Awaited after a release, so that the late answer has come in before the page is checked.
  // Otherwise a test that nothing changed could pass too early.
  const answered = watchAnswers();
  const check = "GET /api/order/check_coupon";
  await forgetRequests();
  await answerNext({ request: check, held: true });
  await choose(/^50%/);
  // The check for the 50% plan is still held, so this press must not become an order; the empty
  // list of orders below proves it.
  await submit();
  await arrived(check, 1);
  await choose(/^20%/);
  await screen.findByText("2,508.4฿");
  await arrived(check, 2);
  await release();
  await answered();
  // The answer for the 50% plan has come in by now and must not replace the 20% sum: 2,580 less
  // the offer's 51.6 and the coupon's 20.
  screen.getByText("2,508.4฿");
  expect(await created()).toEqual([]);

  await press(/โปรโมชั่น/);
  await answerNext({ request: check, held: true });
  await choose("ช่วยดาวน์ 50 บาท");
  await press("ไม่ใช้คูปอง");
  // The three are the 50% plan, the 20% plan and the newly chosen coupon. Choosing no coupon adds
  // no check.
  await arrived(check, 3);
  await release();
  await answered();
  // Without a coupon 2,580 less 51.6 leaves 2,528.4, so the sum with 20 more taken off has to be
  // gone.
  expect(screen.queryByText("2,508.4฿")).toBeNull();
  // A refusal by the server still leaves the request in the log, which shows what the page would
  // have ordered.
  await answerNext({ request: "POST /api/order/create", reply: { code: 1, message: "ของหมด" } });
  await submit();
  await screen.findByText("ของหมด");
  expect(await created()).toMatchObject([{ code: "", instalmentMethodId: String(plan.down20) }]);
});

test("a coupon that the default plan refuses may still hold for the chosen one", async () => {
  // This refusal meets the first check, the one for the 20% plan. The next check, for the 50%
  // plan, gets the usual answer and brings the sum to 6,450 - 129 - 50 = 6,271.
  await answerNext({
    request: "GET /api/order/check_coupon",
    reply: { code: 1, message: "ใช้ไม่ได้" },
  });
  await buy(plan.down50in3);
  await screen.findByText("6,271฿");
});

test.each(["check_coupon", "calculateCouponPrice"])(
  "whoever logs out while %s is on its way is not asked to log in again",
  async (path) => {
    const answered = watchAnswers();
    await answerNext({ request: `GET /api/order/${path}`, held: true });
    await buy(plan.down50in3);
    await arrived(`GET /api/order/${path}`, 1);
    // The order matters: the page is left and the login is gone before the held answer is
    // released, so that it arrives in an app without a member.
    await act(async () => goBack());
    await removeToken();
    await act(() => flushCurrentUserLogin());
    await release();
    await answered();
    expect(openRoute()?.name).toBe("Home");
  },
);

test("a cart that has changed since an earlier checkout is ordered as it is now", async () => {
  await httpPost("/api/cart/add", { ...one, instalmentMethodId: plan.full });
  await act(async () => navigate("SettlePage"));
  await screen.findByText("12,542฿");
  await act(async () => navigate("ItemPage", { itemId: 1003 }));
  // The second piece is added past the app, so a checkout kept from before would still show
  // 12,542.
  await httpPost("/api/cart/modify", { skuId: sku, quantity: 2 });
  await act(async () => navigate("SettlePage"));
  // Twice 12,900, less the offer's 258 for each piece and the coupon's 100.
  await screen.findByText("25,184฿");
  // The line shows the price of one piece, 12,900 - 258. The coupon comes off the total and not
  // off the line: 2 × 12,642 - 100 = 25,184.
  screen.getByText("12,642฿");
  await submit();
  await screen.findByText("สั่งซื้อสำเร็จ");
  await screen.findAllByText("25184฿");
  // The expected part of the tag is 100301.2.10030130: SKU, quantity and plan.
  expect(await created()).toMatchObject([{ cartTag: tagOf(2, plan.full) }]);
});

test("whoever goes back before the answer stays there, and hears that the order is placed", async () => {
  await logIn();
  await buy(plan.full);
  await screen.findByText("12,542฿");
  await answerNext({ request: "POST /api/order/create", delay: 500 });
  await submit();
  // The order is answered half a second after the press, so the page is left while it is still on
  // its way. The answer may show a message but must not open the result over Home.
  await act(async () => goBack());
  await screen.findByText(/^สั่งซื้อสำเร็จ: /);
  expect(openRoute()?.name).toBe("Home");
});

test("whoever comes back to the cart's checkout while it is being ordered goes on from there", async () => {
  await httpPost("/api/cart/add", { ...one, instalmentMethodId: plan.full });
  await act(async () => navigate("SettlePage"));
  await screen.findByText("12,542฿");
  await answerNext({ request: "POST /api/order/create", held: true });
  await submit();
  await arrived("POST /api/order/create", 1);
  await act(async () => goBack());
  await act(async () => navigate("SettlePage"));
  await screen.findByText("12,542฿");
  // The first order is still held here. This press must join it rather than send another, so a
  // single order is in the log although the result opens.
  await submit();
  await release();
  await waitFor(() => expect(openRoute()?.name).toBe("SettleResultPage"));
  expect(await created()).toHaveLength(1);
  // There is nothing left to order beneath, which the page there may still be asking.
  await act(async () => goBack());
  await waitFor(() => expect(openRoute()?.name).toBe("Home"));
});

test("a second cart is not taken for the first one, whose order is answered late", async () => {
  await httpPost("/api/cart/add", { ...one, instalmentMethodId: plan.full });
  await act(async () => navigate("SettlePage"));
  await screen.findByText("12,542฿");
  const payload = { orderSns: ["1"], instalmentMethodId: plan.full };
  // The reply is written out here because it is released after the first cart has been emptied and
  // filled anew.
  await answerNext({ request: "POST /api/order/create", held: true, reply: { code: 0, payload } });
  await submit();
  await arrived("POST /api/order/create", 1);
  await act(async () => goBack());

  await httpPost("/api/cart/clear");
  await httpPost("/api/cart/add", { skuId: 100501, quantity: 1, instalmentMethodId: 10050130 });
  await act(async () => navigate("SettlePage"));
  await screen.findByText("4,190฿");
  // The order of the first cart is still unanswered at this press. The log ends with two orders,
  // one for each cart, although the second cart's button is pressed twice.
  await submit();
  await release();
  await screen.findByText(/^สั่งซื้อสำเร็จ: /);
  // The late answer belongs to the first cart, so it is announced but must not carry the second
  // cart's checkout off to a result.
  expect(openRoute()?.name).toBe("SettlePage");
  await ready();
  await submit();
  await waitFor(() => expect(openRoute()?.name).toBe("SettleResultPage"));
  expect((await created()).map(({ cartTag }) => cartTag)).toEqual([
    tagOf(1, plan.full),
    expect.stringContaining("100501.1.10050130"),
  ]);
});

test("members without credit features read what the next page asks for", async () => {
  await logIn();
  await buy(plan.full);
  // 12,900, less the offer's 258 and the coupon's 100.
  await screen.findByText("12,542฿");
  await submit();
  await screen.findByText("สั่งซื้อสำเร็จ");
  // The page after the order writes the sum without a thousands separator, which tells it apart
  // from the checkout's 12,542฿.
  await screen.findByText("12542฿");
});

test("a checkout with nothing left to order closes, and the cart is shown as it is by now", async () => {
  await httpPost("/api/cart/add", { ...one, instalmentMethodId: plan.full });
  await act(async () => navigate("Root", { screen: "Cart" }));
  await screen.findByText("ชำระเงิน(1)");
  await press("ชำระเงิน(1)");
  await screen.findByText("12,542฿");
  // The cart is emptied behind the open checkout, which learns of it when the press asks for the
  // checkout again.
  await httpPost("/api/cart/clear");
  await submit();
  await screen.findByText("รถเข็นของคุณว่างเปล่า");
  await screen.findByText("รถเข็นของคุณยังว่างอยู่");
  expect(openRoute()?.name).toBe("Cart");
  expect(await created()).toEqual([]);
});

test("a coupon whose worth got lost comes onto the page before anything is ordered", async () => {
  const check = "GET /api/order/check_coupon";
  // One lost reply is for the default plan's check and one for the chosen plan's, so the page is
  // left without the coupon's worth.
  for (let each = 0; each < 2; each++) await answerNext({ request: check, loseReply: true });
  await buy(plan.down50in3);
  await arrived(check, 2);
  await ready();
  // 6,450 - 129 = 6,321, without the coupon's 50. The line of the product costs the same, hence
  // more than one match.
  await screen.findAllByText("6,321฿");
  // This press asks about the coupon again and now gets its worth. The sum falls to 6,271, which
  // the person has not seen yet, so the page shows it instead of ordering.
  await submit();
  await screen.findByText(/^ยอดเงินเปลี่ยนไป/);
  await screen.findByText("6,271฿");
  expect(await created()).toEqual([]);
});

test("a coupon that is refused leaves the one before it", async () => {
  await buy();
  await screen.findByText("2,508.4฿");
  await press(/โปรโมชั่น/);
  await answerNext({
    request: "GET /api/order/check_coupon",
    reply: { code: 1, message: "หมดเขต" },
  });
  await choose("ช่วยดาวน์ 50 บาท");
  await screen.findByText("หมดเขต");
  // The refused choice must not stay marked: the 100 baht coupon is still the one in force, and
  // the sum keeps its 20 off.
  expect(screen.getByRole("radio", { name: "ลดทั้งร้าน 100 บาท" })).toBeChecked();
  await press("ตกลง");
  screen.getByText("2,508.4฿");
});

test("where credit does not suffice, the full price is offered", async () => {
  await act(async () =>
    navigate("SettlePage", { skuId: sku, quantity: 3, instalmentMethodId: plan.down20 }),
  );
  await screen.findByText("สั่งซื้อ");
  // Three pieces at 20% are 7,740, less the offer's 154.8 and the coupon's 20.
  await screen.findByText("7,565.2฿");
  await submit();
  await screen.findByText("วงเงินไม่เพียงพอ");
  await press("ตกลง");
  await screen.findByText("ชำระเต็มจำนวน");
  expect(await created()).toEqual([]);
  // Three times 12,900, less the offer's 258 for each piece and the coupon's 100.
  await screen.findByText("37,826฿");
  // The coupon has to be priced anew for the full-price plan, as its share differs: 20 of 100 baht
  // at a 20% down payment, all 100 here.
  expect((await queries("GET /api/order/calculateCouponPrice")).at(-1)).toMatchObject({
    instalmentMethodId: String(plan.full),
  });
  await submit();
  await screen.findByText("สั่งซื้อสำเร็จ");
});

test("who pays in full and looks at the coupons can go back to instalments", async () => {
  await buy();
  await press(/^วิธีชำระเงิน/);
  await press("ชำระเต็มจำนวน");
  await screen.findByText("12,542฿");
  // Opening and confirming the coupons must not lose the way back: the instalments return with the
  // 20% plan and its sum.
  await press(/โปรโมชั่น/);
  await press("ตกลง");
  await press(/^วิธีชำระเงิน/);
  await press("ผ่อนชำระ");
  await screen.findByText("2,508.4฿");
});

test("after a lost reply the person is sent to the orders, and a second try is theirs", async () => {
  // The orders are opened first so that their list has been loaded once. A request for it after
  // the log is cleared then shows that it is fetched again.
  await act(async () => navigate("OrdersPage"));
  await screen.findAllByText("ดูรายละเอียด");
  await buy(plan.full);
  await screen.findByText("12,542฿");
  await forgetRequests();
  // The order reaches the server and only the reply is lost, so the page cannot know whether it
  // was placed. Sending it again by itself could order twice, hence the single request expected
  // below.
  await answerNext({ request: "POST /api/order/create", loseReply: true });
  await submit();
  await screen.findByText(/“ออเดอร์ของฉัน” ก่อนลองอีกครั้ง/);
  await waitFor(async () =>
    expect(await queries("GET /api/order/ordersList")).toContainEqual({ status: "" }),
  );
  expect(await created()).toHaveLength(1);
  expect(openRoute()?.name).toBe("SettlePage");
});

test("an order leaves only at the sums and to the address that the page shows, with what is chosen and still on offer", async () => {
  await httpPost("/api/cart/add", { ...one, instalmentMethodId: plan.down20 });
  await act(async () => navigate("SettlePage"));
  await screen.findByText("2,508.4฿");
  await choose(/^100%/);
  await screen.findByText("12,542฿");
  await fill({ หมายเหตุ: "ฝากไว้" });
  // The cart grows to two pieces while the page still shows the sum for one. The next press must
  // show 25,184 and order nothing.
  await httpPost("/api/cart/modify", { skuId: sku, quantity: 2 });
  await submit();
  await screen.findByText(/ยอดเงินเปลี่ยนไป/);
  await screen.findByText("25,184฿");
  expect(await created()).toEqual([]);

  await ready();
  // After a change on the page the button has to be ready and the new content must have been in
  // view for a while; a press before that may count as meant for the old content.
  await read();
  await httpPost("/api/receiver/updateDefault", { id: 1000021 });
  // The address that the page shows is deleted and another is made the default, so an order with
  // the old id would go nowhere.
  await httpPost("/api/receiver/delete", { receiverId: 1000020 });
  await submit();
  await screen.findByText(/^ข้อมูลผู้รับเปลี่ยนไป/);
  await screen.findByText("สมชาย (ที่ทำงาน)");
  expect(await created()).toEqual([]);
  await ready();
  await read();
  await submit();
  await screen.findByText("สั่งซื้อสำเร็จ");
  // The tag keeps the plan under which the SKU lies in the cart, the 20% one, although 100% was
  // chosen on the page: 100301.2.10030100.
  expect((await created()).at(-1)).toMatchObject({
    cartTag: tagOf(2, plan.down20),
    receiverId: "1000021",
    memo: "ฝากไว้",
  });
});

test("a refused checkout has nothing to order, and can be asked for again", async () => {
  await answerNext({ request: "GET /api/order/checkout", reply: { code: 1, message: "หมดแล้ว" } });
  await act(async () =>
    navigate("SettlePage", { skuId: sku, quantity: 1, instalmentMethodId: plan.full }),
  );
  fireEvent.press(await screen.findByText("ลองอีกครั้ง"));
  await screen.findByText("สั่งซื้อ");
});

test("what is chosen outlives a login that ran out, but not its member", async () => {
  await buy();
  await choose(/^50%/);
  await fill({ หมายเหตุ: "ฝากไว้" });
  const record = "GET /api/public/getCurrentUser";
  await answerNext({ request: record, reply: { code: 0, payload: {} } });
  await act(() => flushCurrentUserLogin());
  // Who has logged in gets lost, with all that the query library tries by itself.
  for (let time = 0; time < 4; time++) await answerNext({ request: record, status: 500 });
  await act(() => logIn("0822222222", "lumora2"));
  await press("ลองอีกครั้ง");
  // While it is unknown who has logged in, the text typed before stays hidden, as it may be
  // another member's.
  expect(screen.queryByLabelText("หมายเหตุ")).toBeNull();
  await waitFor(() => screen.getByText("ลองอีกครั้ง"));
  await press("ลองอีกครั้ง");
  expect(await screen.findByLabelText("หมายเหตุ")).toHaveDisplayValue("ฝากไว้");
  expect(screen.getByRole("radio", { name: /^50%/ })).toBeChecked();
  screen.getByText(/สมชาย/);

  // A different member gets their own address and an empty memo; nothing of the earlier choices
  // may carry over.
  await act(() => logIn("0851700001", "lumora"));
  await press("ลองอีกครั้ง");
  await screen.findByText(/^อารี/);
  expect(screen.queryByText(/สมชาย/)).toBeNull();
  expect(screen.getByLabelText("หมายเหตุ")).toHaveDisplayValue("");
});

test.each([
  [
    "is there again once it is known that the same member is back",
    "0822222222",
    "lumora2",
    "ฝากไว้",
  ],
  ["is never shown to the next member", "0851700001", "lumora", ""],
])("after a login, what was typed %s", async (_, username, password, memo) => {
  await buy();
  await fill({ หมายเหตุ: "ฝากไว้" });
  await answerNext({ request: "GET /api/public/getCurrentUser", held: true });
  await act(async () => {
    await httpPost("/api/member/login", { username, password }, { logsIn: true });
    forgetCurrentUser();
  });
  const answered = watchAnswers();
  await forgetRequests();
  await press("ลองอีกครั้ง");
  // The checkout is answered while the member's record is still held. That alone must not bring
  // the text back, since it does not tell whose login this is.
  await arrived("GET /api/order/checkout", 1);
  await answered();
  expect(screen.queryByLabelText("หมายเหตุ")).toBeNull();
  await release();
  expect(await screen.findByLabelText("หมายเหตุ")).toHaveDisplayValue(memo);
});

test("whoever has no address adds one on the way, and the order goes there", async () => {
  await logIn("0833333333", "lumora3");
  await buy(plan.full);
  await screen.findByText("12,542฿");
  // Without an address the press leads to a prompt and on to the address form instead of an order.
  await submit();
  await press("ตกลง");
  await fill({
    ผู้รับสินค้า: "พลอย แสงทอง",
    ที่อยู่โดยละเอียด: "9/1 ซอยสีลม 3",
    รหัสไปรษณีย์: "10500",
    เบอร์โทรศัพท์: "0833333333",
  });
  for (const [level, name] of [
    ["จังหวัด", "กรุงเทพมหานคร"],
    ["อำเภอ/เขต", "บางรัก"],
    ["ตำบล/แขวง", "สีลม"],
  ]) {
    await press(new RegExp(`^${level}`));
    fireEvent.press(await screen.findByText(name!));
  }
  const save = "POST /api/receiver/save";
  await answerNext({ request: save, reply: { code: 1, message: "รหัสไปรษณีย์ไม่ถูกต้อง" } });
  await press("บันทึกและใช้งาน");
  await screen.findByText("รหัสไปรษณีย์ไม่ถูกต้อง");
  expect(screen.getByLabelText("ผู้รับสินค้า").props.value).toBe("พลอย แสงทอง");
  // Drops the refused save from the log, so that the first one read below is the save whose reply
  // gets lost.
  await forgetRequests();
  // The address is stored although its reply is lost, and the page has to find it by asking again.
  await answerNext({ request: save, loseReply: true });
  await press("บันทึกและใช้งาน");
  await screen.findByText(/ซอยสีลม 3/);
  // Its card leads to the list, not to a form that would save it once more.
  await press(/พลอย แสงทอง/);
  await screen.findByRole("radio", { name: "ตั้งเป็นค่าเริ่มต้น" });
  expect(screen.queryByLabelText("ผู้รับสินค้า")).toBeNull();
  await press("กลับ");
  await submit();
  await screen.findByText("สั่งซื้อสำเร็จ");
  const [address] = (await sentRequests(save)).map(({ body }) => body);
  expect(address).toMatchObject({ isDefault: "true", zipCode: "10500" });
});
