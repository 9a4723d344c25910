/*
 * Tests the campaign over HTTP as the app uses it, with words said to the test world standing in
 * for friends and for passing time. The first test follows one order from its full rest to its
 * parcel; the second tries the limits on who may order what, and how much at once. Both rely on
 * the seeded members and on the orders they already have.
 */
import { lastSmsCode, say, world } from "../../../test/world";

interface Order {
  itemId: string;
  salePrice: number;
  alreadyDiscountAmount: number;
  restBalance: number;
  shareJsonVo: { url: string };
  shippingSn?: string;
}
interface Reply {
  code: number;
  payload: Order & {
    id: string;
    content: { id: number }[];
    spreadingOrderVos: Order[];
    successOrderVos: Order[];
    defaultReceiver: object | null;
  };
}

async function logIn(username: string, password: string) {
  const login = await fetch(`${world.shopUrl}/api/member/login`, {
    method: "POST",
    body: new URLSearchParams({ username, password }),
  });
  const authorization = login.headers.get("authorization")!;
  // The function returned keeps the login and sends a POST when there are fields, otherwise a GET.
  return async (path: string, fields?: Record<string, string>) => {
    const reply = await fetch(`${world.shopUrl}/api/${path}`, {
      method: fields ? "POST" : "GET",
      headers: { authorization },
      body: fields && new URLSearchParams(fields),
    });
    return (await reply.json()) as Reply;
  };
}

/** As a newcomer does: the link asks for the number, the app for the rest. */
async function registerBy(link: string, mobile: string) {
  // Redirects are not followed, since only the requests themselves matter here.
  const send = async (url: string, fields: Record<string, string>) =>
    fetch(url, { method: "POST", body: new URLSearchParams(fields), redirect: "manual" });
  const publicly = `${world.shopUrl}/api/public`;
  // The number has to be left at the link first, since that is where it is tied to the order.
  // Registering in the app comes after.
  await send(link, { mobile });
  const sent = (await (await send(`${publicly}/sendNewRegisterCode`, { mobile })).json()) as {
    payload?: { phoneCaptchaId: string };
  };
  // If no captcha id comes back, the form is still sent, with an empty one.
  const phoneCaptchaId = sent.payload?.phoneCaptchaId ?? "";
  const phoneCaptcha = await lastSmsCode(mobile);
  await send(`${publicly}/submit`, { mobile, password: "friend1", phoneCaptcha, phoneCaptchaId });
}

const submit = "spread/present/submitOrder";
const cancel = "spread/present/cancelOrder";

test("friends cut an order's price to nothing, and its parcel leaves the next day", async () => {
  const ask = await logIn("0811111111", "lumora1");
  const checkout = "order/checkout?skuId=101001&quantity=1&instalmentMethodId=";
  expect((await ask(checkout)).code).toBe(0);
  expect((await ask(`${checkout}10100100`)).code).toBe(0);

  const receiverId = String((await ask("receiver/list")).payload.content[0]!.id);
  const { id } = (await ask(submit, { skuId: "101001", receiverId })).payload;
  const look = async () => (await ask(`spread/present/order?presentOrderId=${id}`)).payload;
  const rests = [(await look()).restBalance];
  const register = async () => {
    const { url } = (await look()).shareJsonVo;
    await registerBy(url, "0890000001");
  };
  // A number registers once.
  await register();
  // Repeats the registration with the same number, which must not cut the price again.
  await register();
  for (const word of ["certify", "assist", "assist"]) {
    const { salePrice, alreadyDiscountAmount, restBalance } = await look();
    // Whatever has been cut and whatever is left must add up to the price, apart from rounding in
    // floating point.
    expect(alreadyDiscountAmount + restBalance).toBeCloseTo(salePrice);
    rests.push(restBalance);
    await say(`${word} 0811111111`);
  }
  // A tenth of the price is left to the friends, in five steps of 25.8. One registration takes 129
  // to 103.2, the certified friend takes two steps to 51.6, and the next friend leaves 25.8. The
  // last one brings it to 0, which is checked below.
  expect(rests).toEqual([129, 103.2, 51.6, 25.8]);
  expect((await look()).restBalance).toBe(0);
  expect((await ask(cancel, { presentOrderId: id })).code).toBe(1);
  // The parcel gets its number a day after the last friend has come, so that time has to pass
  // first.
  await say("day");
  expect((await look()).shippingSn).toMatch(/^TH\d+$/);
});

test("no sixth order at a time, nothing outside the campaign, nothing of other people's", async () => {
  const ask = await logIn("0822222222", "lumora2");
  const receiverId = String((await ask("receiver/list")).payload.content[0]!.id);
  const take = async (form = {}) =>
    (await ask(submit, { skuId: "101001", receiverId, ...form })).code;
  // First a SKU outside the campaign, then an address that is not the member's own. Neither may
  // use up a place.
  expect(await take({ skuId: "100201" })).toBe(1);
  expect(await take({ receiverId: "1000010" })).toBe(1);
  // The seeds leave three orders running, so two more fit under the limit of five and the third is
  // refused.
  expect([await take(), await take(), await take()]).toEqual([0, 0, 1]);
  // Ending one order makes room for exactly one new one.
  await say("expire 0822222222");
  expect(await take()).toBe(0);

  const [order] = (await ask("spread/present/products")).payload.spreadingOrderVos;
  const other = await logIn("0811111111", "lumora1");
  const presentOrderId = order!.itemId;
  expect((await other(`spread/present/order?presentOrderId=${presentOrderId}`)).code).toBe(1);
  expect((await other(cancel, { presentOrderId })).code).toBe(1);
});
