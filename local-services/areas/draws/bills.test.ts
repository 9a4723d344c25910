import { logIn, say, world } from "../../../test/world";

type Payload = Record<string, never> & Record<string, unknown>;

const ask = async (path: string, fields?: Record<string, string>) => {
  const { httpGet, httpPost } = jest.requireActual<typeof import("lib-native")>("lib-native");
  const reply = fields ? await httpPost<Payload>(path, fields) : await httpGet<Payload>(path);
  return reply;
};
const left = async () => {
  const { payload } = await ask("/api/public/personal");
  const coins = await ask("/api/public/user/point/getBalancePoint");
  return { credit: payload.banlance as number, coins: coins.payload.balancePoint as number };
};
const bill = async (month: unknown) =>
  (await ask(`/api/bill/billView?month=${String(month)}`)).payload;

test("what is bought on instalments is billed from the next month on, until it is paid", async () => {
  await logIn("0822222222", "lumora2");
  const photoPath = `${world.shopUrl}/files/slip.png`;
  const wanted = { skuId: "100301", quantity: "1", receiverId: "1000020" };
  const plan = { ...wanted, instalmentMethodId: "10030110" };
  const { payload } = await ask("/api/order/create", plan);
  const [orderSn] = payload.orderSns as [string];
  await ask("/api/order/paymentAuth", { orderSn, photoPath, consumptionPoints: "0" });
  const { nextMonth } = (await ask("/api/bill/index")).payload;
  expect(await bill(nextMonth)).toBeUndefined();
  await say("accept");
  expect(await bill(nextMonth)).toMatchObject({ status: "NON_BILL", nonAmountTotal: 489.13 });

  // Two months on, the first instalment is late.
  await say("month");
  await say("month");
  const { defaultMonth: month } = (await ask("/api/bill/index")).payload;
  const due = { status: "NON_REPAYMENT", nonAmountTotal: 1008.26, nonRepayPenaltyAmount: 30 };
  expect(await bill(month)).toMatchObject(due);

  const before = await left();
  const proof = { photoPath, month: String(month), consumptionPoints: "1008.26" };
  expect((await ask("/api/bill/paymentAuth", proof)).code).toBe(0);
  expect((await ask("/api/bill/paymentAuth", proof)).code).not.toBe(0);
  expect((await left()).coins).toBe(0);
  await say("refuse blurred");
  expect(await left()).toEqual(before);
  expect((await ask("/api/bill/paymentAuth", proof)).code).toBe(0);
  await say("accept");
  expect(await bill(month)).toMatchObject({ status: "REPAYMENT", uploadRepaymentAuthFlag: false });
  expect((await left()).credit).toBeCloseTo(before.credit + 2 * 489.13);
});
