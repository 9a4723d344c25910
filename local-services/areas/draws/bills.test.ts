/*
 * Drives both kinds of bill through the running shop's own HTTP routes: those for instalments and
 * those for cash draws. `say` plays the staff and the clock, by accepting or refusing a slip or
 * moving time on. Each answer is compared with the credit and coins that the member has left. The
 * steps build on one another, so their order matters.
 */
import { logIn, say, world } from "../../../test/world";

/** What this test reads of all the answers. */
interface Payload {
  orderSns: string[];
  nextMonth: string;
  defaultMonth: string;
  banlance: number;
  balancePoint: number;
  withdrawalBillJsonVoList: { id: number }[];
}

/**
 * `requireActual` fetches the real module even where a mock is set up for it. Passing `fields`
 * turns the call into a POST.
 */
const ask = async (path: string, fields?: Record<string, string>) => {
  const { httpGet, httpPost } = jest.requireActual<typeof import("lib-native")>("lib-native");
  return fields ? httpPost<Payload>(path, fields) : httpGet<Payload>(path);
};
const left = async () => {
  const { payload } = await ask("/api/public/personal");
  const coins = await ask("/api/public/user/point/getBalancePoint");
  return { credit: payload.banlance, coins: coins.payload.balancePoint };
};
const bill = async (month: string) => (await ask(`/api/bill/billView?month=${month}`)).payload;

test("what is bought on instalments is billed from the next month on, until it is paid", async () => {
  await logIn("0822222222", "lumora2");
  const photoPath = `${world.shopUrl}/files/slip.png`;
  const wanted = { skuId: "100301", quantity: "1", receiverId: "1000020" };
  const plan = { ...wanted, instalmentMethodId: "10030110" };
  const { payload } = await ask("/api/order/create", plan);
  const [orderSn = ""] = payload.orderSns;
  await ask("/api/order/paymentAuth", { orderSn, photoPath, consumptionPoints: "0" });
  const { nextMonth } = (await ask("/api/bill/index")).payload;
  // No payload means no such bill: the instalments are booked only once the slip is accepted.
  expect(await bill(nextMonth)).toBeUndefined();
  await say("accept");
  expect(await bill(nextMonth)).toMatchObject({ status: "NON_BILL", nonAmountTotal: 489.13 });

  // Two months on, the first instalment is late.
  await say("month");
  await say("month");
  const { defaultMonth: month } = (await ask("/api/bill/index")).payload;
  // Two instalments of 489.13 make 978.26, and the late fee of 30 brings that to 1008.26.
  const due = { status: "NON_REPAYMENT", nonAmountTotal: 1008.26, nonRepayPenaltyAmount: 30 };
  expect(await bill(month)).toMatchObject(due);

  const before = await left();
  const proof = { photoPath, month, consumptionPoints: "1008.26" };
  expect((await ask("/api/bill/paymentAuth", proof)).code).toBe(0);
  // The same slip fails a second time, because the bill is already under review.
  expect((await ask("/api/bill/paymentAuth", proof)).code).not.toBe(0);
  expect((await left()).coins).toBe(0);
  await say("refuse blurred");
  // A refused slip returns the coins and leaves the credit as it was, so the same proof can be
  // sent again.
  expect(await left()).toEqual(before);
  expect((await ask("/api/bill/paymentAuth", proof)).code).toBe(0);
  await say("accept");
  expect(await bill(month)).toMatchObject({ status: "REPAYMENT", uploadRepaymentAuthFlag: false });
  // Only the two instalments come back as credit, 978.26 in all; the late fee of 30 does not.
  expect((await left()).credit).toBeCloseTo(before.credit + 2 * 489.13);
});

test("a slip that counts on coins which another has spent is refused", async () => {
  await logIn("0851600002", "lumora");
  const photoPath = `${world.shopUrl}/files/slip.png`;
  const { defaultMonth: month } = (await ask("/api/bill/index")).payload;
  const list = (await ask("/api/withdrawalBill/confirmRepayment")).payload.withdrawalBillJsonVoList;
  const draws = { photoPath, withdrawalBillIds: list.map(({ id }) => id).join(",") };
  const path = "/api/withdrawalBill/submitCertificate";
  // This slip takes the coins first, so the next one cannot count on 120 of them but passes with
  // 0.
  await ask("/api/bill/paymentAuth", { photoPath, month, consumptionPoints: "1133.23" });
  expect((await ask(path, { ...draws, consumptionPoints: "120" })).code).not.toBe(0);
  expect((await ask(path, { ...draws, consumptionPoints: "0" })).code).toBe(0);
});
