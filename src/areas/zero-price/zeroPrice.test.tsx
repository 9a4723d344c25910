/*
 * Drives the give-away through the drawn app, from the campaign page over the checkout to the
 * order page, and checks the open route, the texts and the requests that were sent. A test begins
 * with start, which logs in and draws the app. Special replies are queued with answerNext before
 * the step that sends the request, or that step would get the usual reply. The helpers take and
 * sent cover the checkout's button and the bodies of one kind of request.
 */
import { act, fireEvent, screen, waitFor, within } from "@testing-library/react-native";
import { forgetCurrentUser, goBack, httpPost, keyValueStore, navigate } from "lib-native";

import { copyText } from "../../../_lib-native/src/platform/clipboard";
import { drawApp, openRoute } from "../../../test/drawApp";
import { fill, press, pressTwice } from "../../../test/form";
import { takeTime } from "../../../test/takeTime";
import { watchAnswers } from "../../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, release, say, sentRequests } from "../../../test/world";

// Jest lifts this call above the imports, so the app gets the stub too and the test can read what
// would have been copied.
jest.mock("../../../_lib-native/src/platform/clipboard", () => ({ copyText: jest.fn() }));

const products = "GET /api/spread/present/products";
const submit = "POST /api/spread/present/submitOrder";
const cancel = "POST /api/spread/present/cancelOrder";
const saveEmail = "POST /api/member/email/updateEmail";

const addAddress = "กรุณาเพิ่มที่อยู่รับสินค้า";

/**
 * Keeps only the bodies, in the order of sending, so that one comparison checks both the content
 * and the number of requests.
 */
const sent = async (kind: string) => (await sentRequests(kind)).map(({ body }) => body);

/**
 * The async act lets the updates that follow a navigation settle before the test looks at the
 * screen.
 */
const open = (...[route, params]: Parameters<typeof navigate>) =>
  act(async () => navigate(route, params as never));

/** Presses the checkout's button once the page knows the address and the e-mail. */
async function take() {
  const button = await screen.findByRole("button", { name: "รับเลย" });
  // The button can already be found while it is busy, so finding it is not enough; the progress
  // bar inside it has to be gone before the press.
  await waitFor(() => expect(within(button).queryByRole("progressbar")).toBeNull());
  await press("รับเลย");
}

/**
 * The order matters: the stored key must be there before the app is drawn, and the requests are
 * forgotten last, so that those of the login and the first drawing do not count in later checks.
 */
async function start(mobile = "0822222222", password = "lumora2") {
  // The congratulation on a product that has become free would lie over the page.
  await keyValueStore.setItem("ZeroYuanPurchase24070004", "24070004");
  await logIn(mobile, password);
  await drawApp();
  await forgetRequests();
}

// Gives Date.now back its real clock even when the test that freezes it fails before its own
// mockRestore.
afterEach(() => jest.restoreAllMocks());

// The limit is five at a time. With 3 under way the new one is the fourth and nothing is said;
// with 4 it is the fifth, which brings a warning but goes on; with 5 the member stays on the page.
test.each([
  [3, undefined, true],
  [4, /รับฟรีพร้อมกันได้เพียง 5/, true],
  [5, /รับฟรีพร้อมกันได้สูงสุด 5/, false],
])("with %d products under way another one: %s, goes on: %s", async (running, warning, goesOn) => {
  await start();
  // The index becomes the itemId, so 3 gives the ids 0, 1 and 2, none of which is the offered
  // 1007. The two finished orders in the payload must not count: 3 and 2 would otherwise reach the
  // limit already.
  const spreadingOrderVos = Array.from({ length: running }, (_, itemId) => ({ itemId }));
  const payload = {
    productVos: [{ itemId: 1007 }],
    spreadingOrderVos,
    successOrderVos: [8, 9].map((itemId) => ({ itemId, finishDateTimeText: "2026-01-01" })),
  };
  await answerNext({ request: products, reply: { code: 0, payload } });
  await open("ZeroYuanPurchase");
  await screen.findByText("รับฟรี");
  await press("รับฟรี");
  if (warning) await screen.findByText(warning);
  expect(openRoute()?.name).toBe(goesOn ? "PurchaseProductItem" : "ZeroYuanPurchase");
});

test("whoever comes back to the campaign sees what a friend has cut off meanwhile", async () => {
  await start();
  await open("ZeroYuanPurchase");
  // The first load has to be on the screen before leaving, so that the new amount can only come
  // from the refetch on return.
  await screen.findAllByRole("button", { name: "ยกเลิก" });
  await open("ZeroYuanPurchaseRules");
  // Takes the first number that stands between a colon and "baht" in the reply. A reply without
  // one makes exec return null, and the destructuring then fails the test.
  const [, rest] = /: ([\d.]+) baht/.exec(await say("assist 0822222222"))!;
  await act(async () => goBack());
  await screen.findByText(rest!);
});

test("an order is cancelled once", async () => {
  await start();
  await open("ZeroYuanPurchase");
  const [first] = await screen.findAllByRole("button", { name: "ยกเลิก" });
  await act(async () => fireEvent.press(first!));
  await pressTwice("ยกเลิก");
  await screen.findByText("ยกเลิกสำเร็จ");
  // The double press leaves a single request for a single order, and the cancel buttons of two
  // other orders remain.
  expect(await sent(cancel)).toEqual([{ presentOrderId: "24070007" }]);
  expect(screen.getAllByRole("button", { name: "ยกเลิก" })).toHaveLength(2);
});

test("two presses order once; a lost reply says where to look first and refreshes that page", async () => {
  await start();
  await open("ZeroYuanPurchase");
  await screen.findAllByText("รับฟรี");
  await open("AddPurchaseOrderInfo", { skuId: 101001, receiverId: 1000020, name: "Orvia" });
  await screen.findByText("Orvia");
  // This press comes right after the page has opened and must send nothing; only after takeTime
  // does a press count.
  await press("รับฟรี");
  expect(await sent(submit)).toEqual([]);

  takeTime();
  // Counted before the order is sent, so that a higher number later proves the campaign's products
  // were loaded again while the order page is still open.
  const loads = (await sentRequests(products)).length;
  await answerNext({ request: submit, loseReply: true });
  await pressTwice("รับฟรี");
  await screen.findByText(/ตรวจสอบที่ “แถมสินค้าฟรี/);
  await waitFor(async () => expect((await sentRequests(products)).length).toBeGreaterThan(loads));
  // One body for two presses. The ids went into the route as numbers and leave as text.
  expect(await sent(submit)).toEqual([{ skuId: "101001", receiverId: "1000020" }]);
  expect(openRoute()?.name).toBe("AddPurchaseOrderInfo");

  // The delay keeps the order's details away long enough for the first press on the copy button to
  // come too early; it must copy nothing. The second press waits until the button is enabled.
  await answerNext({ request: "GET /api/spread/present/order", delay: 500 });
  await press("รับฟรี");
  await screen.findByText("คุณคือผู้โชคดีที่สุด");
  await press("แชร์ลิงก์");
  await press("คัดลอกลิงก์");
  expect(copyText).not.toHaveBeenCalled();
  await screen.findByRole("button", { name: "คัดลอกลิงก์", disabled: false });
  await press("คัดลอกลิงก์");
  expect(copyText).toHaveBeenCalledWith(expect.stringMatching(/\/free\/\w+$/));
});

test("who goes back and forth before the answer has one order, and hears of it", async () => {
  await start();
  takeTime();
  // The reply takes longer than both visits, so the second press falls into the time when the
  // first order is still unanswered.
  await answerNext({ request: submit, delay: 1000 });
  for (let visit = 0; visit < 2; visit++) {
    // Skipped on the first round, where visit is 0; the second round leaves the page and opens it
    // anew with the same SKU and receiver.
    if (visit) await act(async () => goBack());
    await open("AddPurchaseOrderInfo", { skuId: 101001, receiverId: 1000020, name: "Orvia" });
    await screen.findByText("Orvia");
    await press("รับฟรี");
  }
  await screen.findByText(/: Orvia$/);
  expect(await sent(submit)).toHaveLength(1);
});

test("everybody gets the first plan of the lowest rate, for the SKU that is chosen", async () => {
  await start();
  // The plans arrive late, so the first choice is confirmed without one and carries an empty
  // instalmentMethodId.
  await answerNext({ request: "GET /api/public/product/detail/instalment/1007", delay: 2500 });
  await open("PurchaseProductItem", { itemId: 1007 });
  await screen.findByText(/6,240/);
  // Confirms the choice, reads the parameters that the checkout was opened with and goes back.
  // Ending where it began is what allows waitFor to repeat it below.
  const taken = async () => {
    await press("ตกลง");
    await screen.findByText("Email");
    const { params } = openRoute()!;
    await act(async () => goBack());
    return params;
  };
  await press("รับเลย");
  expect(await taken()).toEqual({ skuId: 100701, quantity: 1, instalmentMethodId: "" });
  fireEvent.press(screen.getByRole("radio", { name: "256GB" }));
  // Repeats the whole trip to the checkout until the plan of the newly chosen SKU 100702 is among
  // the parameters.
  await waitFor(async () =>
    expect(await taken()).toEqual({ skuId: 100702, quantity: 1, instalmentMethodId: 10070200 }),
  );
});

test("a press that comes before the stored e-mail asks nobody to fill it in", async () => {
  await start();
  takeTime();
  // Held until release is called, so the address is on the page while the stored e-mail is still
  // unknown. A press in that state must not complain about an empty field.
  await answerNext({ request: "GET /api/public/email/detail", held: true });
  await open("PurchaseSettle", { skuId: 101001, quantity: 1, instalmentMethodId: "" });
  await screen.findByText("สมชาย รุ่งเรือง");
  await press("รับเลย");
  expect(screen.queryByText("กรุณาใส่ E-mail ของคุณ")).toBeNull();
  await release();
  await take();
  await waitFor(() => expect(openRoute()?.name).toBe("AddPurchaseOrderInfo"));
});

test("who has neither e-mail nor address is led to both, the e-mail first", async () => {
  await start("0833333333", "lumora3");
  takeTime();
  // The first checkout request is refused, which puts the retry text on the page; the press on it
  // loads the checkout with the usual reply.
  await answerNext({ request: "GET /api/order/checkout", reply: { code: 1, message: "ไม่ว่าง" } });
  await open("PurchaseSettle", { skuId: 101001, quantity: 1, instalmentMethodId: "" });
  await screen.findByText("Email");
  fireEvent.press(await screen.findByText("ลองอีกครั้ง"));
  await screen.findByRole("button", { name: addAddress });

  await take();
  await screen.findByText("กรุณาใส่ E-mail ของคุณ");
  await fill({ Email: "ploy@" });
  await take();
  // The button for adding an address bears this text already, so the second match is the message
  // that the press has brought.
  await waitFor(() => expect(screen.getAllByText(addAddress)).toHaveLength(2));
  fireEvent.press(screen.getByRole("button", { name: addAddress }));
  await screen.findByLabelText("ผู้รับสินค้า");
});

test("a double tap on the way to the checkout does not go past the address", async () => {
  await start();
  // With the clock standing still, the press seems to come at the very moment the page opened, as
  // the second tap of a double tap would. It must leave the route as it is until time moves on.
  const now = jest.spyOn(Date, "now").mockReturnValue(Date.now());
  await open("PurchaseSettle", { skuId: 101001, quantity: 1, instalmentMethodId: "" });
  await screen.findByText("สมชาย รุ่งเรือง");
  await screen.findByDisplayValue("somchai@example.co.th");
  await take();
  expect(openRoute()?.name).toBe("PurchaseSettle");
  now.mockRestore();
  takeTime();
  await take();
  await waitFor(() => expect(openRoute()?.name).toBe("AddPurchaseOrderInfo"));
});

test("an e-mail is saved once, and goes on only when the server has taken it", async () => {
  await start();
  takeTime();
  await open("PurchaseSettle", { skuId: 101001, quantity: 1, instalmentMethodId: "" });
  await screen.findByText("สมชาย รุ่งเรือง");
  await screen.findByDisplayValue("somchai@example.co.th");
  // The space at the end is what makes this one fail the format; the same text without it is
  // accepted below.
  await fill({ Email: "new@shop " });
  await take();
  await screen.findByText("รูปแบบอีเมลไม่ถูกต้อง");

  await fill({ Email: "new@shop" });
  // Each round is refused by the server and pressed twice, yet adds one request: 1 after the
  // first, 2 after the second. Waiting for the progress bar to go keeps the next round from
  // pressing a busy button.
  for (let each = 0; each < 2; each++) {
    await answerNext({ request: saveEmail, reply: { code: 1, message: "ไม่รับ" } });
    await pressTwice("รับเลย");
    await waitFor(async () => expect(await sent(saveEmail)).toHaveLength(each + 1));
    const button = screen.getByRole("button", { name: "รับเลย" });
    await waitFor(() => expect(within(button).queryByRole("progressbar")).toBeNull());
  }
  expect(openRoute()?.name).toBe("PurchaseSettle");

  // Goes on to the order page, checks what it was given and returns to the checkout, so that it
  // can be called again.
  const goOn = async () => {
    await take();
    await screen.findByRole("button", { name: "รับฟรี" });
    expect(openRoute()?.params).toMatchObject({ skuId: 101001, name: "Orvia Band Slim" });
    await act(async () => goBack());
  };
  await goOn();
  await goOn();
  await fill({ Email: "somchai@example.co.th" });
  await goOn();
  // Two refused attempts and the first goOn make three times "new@shop". The second goOn adds
  // nothing, since that address is saved by then, and the changed text adds the fourth entry.
  const emails = (await sent(saveEmail)).map(({ email }) => email);
  expect(emails).toEqual(["new@shop", "new@shop", "new@shop", "somchai@example.co.th"]);
});

test("an address that became the default without a reply is where the order goes", async () => {
  await start();
  takeTime();
  await open("PurchaseSettle", { skuId: 101001, quantity: 1, instalmentMethodId: "" });
  fireEvent.press(await screen.findByText("สมชาย รุ่งเรือง"));
  // The server takes the change, but the app never hears of it. The page must therefore show the
  // new default after the return without relying on that reply.
  await answerNext({ request: "POST /api/receiver/updateDefault", loseReply: true });
  fireEvent.press(await screen.findByRole("radio", { checked: false }));
  const atWork = "สมชาย (ที่ทำงาน)";
  await press("กลับ");
  await screen.findByText(atWork);
  await take();
  await waitFor(() => expect(openRoute()?.name).toBe("AddPurchaseOrderInfo"));
  expect(openRoute()?.params).toMatchObject({ receiverId: 1000021 });
});

test("a parcel goes nowhere that the page has not shown, whatever a second phone has changed", async () => {
  const home = { consignee: "ย้ายบ้านแล้ว", phone: "0822222222", address: "9/1", zipCode: "10500" };
  const changed = /^ข้อมูลผู้รับเปลี่ยนไป/;
  await start();
  // These direct posts play the second phone: they change the server's addresses without going
  // through the app's pages. The first one comes before the checkout opens, so the page begins
  // with 1000021.
  await httpPost("/api/receiver/updateDefault", { id: 1000021 });
  takeTime();
  await open("PurchaseSettle", { skuId: 101001, quantity: 1, instalmentMethodId: "" });
  await screen.findByText("สมชาย (ที่ทำงาน)");
  await httpPost("/api/receiver/updateDefault", { id: 1000020 });
  await httpPost("/api/receiver/delete", { receiverId: 1000021 });
  // The shown address is gone by now, so this press only tells of the change and shows 1000020.
  // The next press may go on, because the member has then seen where the parcel goes.
  await take();
  await screen.findByText(changed);
  await screen.findByText("สมชาย รุ่งเรือง");
  expect(openRoute()?.name).toBe("PurchaseSettle");
  await take();
  await waitFor(() => expect(openRoute()?.params).toMatchObject({ receiverId: 1000020 }));

  // The last page does not name the address: it leads back to the one that does.
  await httpPost("/api/receiver/save", { ...home, areaId: 100401, isDefault: true });
  await httpPost("/api/receiver/delete", { receiverId: 1000020 });
  await press("รับฟรี");
  await screen.findByText(changed);
  await screen.findByText(home.consignee);
  expect(openRoute()?.name).toBe("PurchaseSettle");
  // The way back to the checkout happens before anything is ordered.
  expect(await sent(submit)).toEqual([]);
});

test.each([
  ["the same member finds", "0822222222", "lumora2", "typed@shop"],
  ["the next member does not find", "0851700001", "lumora", ""],
])("after a login, %s the e-mail that was typed", async (_, username, password, email) => {
  await start();
  await open("PurchaseSettle", { skuId: 101001, quantity: 1, instalmentMethodId: "" });
  await fill({ Email: "typed@shop" });
  const answered = watchAnswers();
  // Holding this reply creates the moment in which nobody knows who is logged in. The typed e-mail
  // must stay hidden then, since it might belong to another member.
  await answerNext({ request: "GET /api/public/getCurrentUser", held: true });
  await act(async () => {
    await httpPost("/api/member/login", { username, password }, { logsIn: true });
    forgetCurrentUser();
  });
  await press("ลองอีกครั้ง");
  await screen.findByLabelText("Email");
  expect(screen.queryByDisplayValue("typed@shop")).toBeNull();
  await release();
  // Waits for the replies watched since before the login, so that the last check sees the settled
  // field and not an early empty one.
  await answered();
  expect(await screen.findByLabelText("Email")).toHaveDisplayValue(email);
});
