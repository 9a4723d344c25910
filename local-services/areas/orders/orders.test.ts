/*
 * Plays a member who orders over HTTP against the running shop, while say gives the words that the
 * shop's side would act on. The tests compare credit and coins before and after an order, because
 * an order touches several accounts and a refusal or cancellation has to undo them all. Each test
 * logs in through openShop and uses the function it returns for its requests.
 */
import { say, world } from "../../../test/world";

/** What the servers answer the member who has the credit features. */
async function openShop() {
  const login = await fetch(`${world.shopUrl}/api/member/login`, {
    method: "POST",
    body: new URLSearchParams({ username: "0822222222", password: "lumora2" }),
  });
  const authorization = login.headers.get("authorization")!;
  // With fields it posts a form, without them it gets. Only the payload comes back, so a refused
  // request shows up as undefined and not as an error.
  return async (path: string, fields?: Record<string, string>) => {
    const reply = await fetch(`${world.shopUrl}${path}`, {
      method: fields ? "POST" : "GET",
      headers: { authorization },
      body: fields && new URLSearchParams(fields),
    });
    return (await reply.json()).payload;
  };
}

/**
 * Naming a skuId makes these orders buy at once, so the cart and its tag play no part.
 */
const phone = { skuId: "100301", quantity: "1", receiverId: "1000020" };

test("a paid order moves on at a word; one that is refused gives everything back", async () => {
  const ask = await openShop();
  // Creating an order returns its sn, but the view asks for the id, which therefore has to be
  // looked up in the list. The result is a function, so that the same order can be read again
  // after each word.
  const pay = async (instalmentMethodId: string, consumptionPoints: string) => {
    const { orderSns } = await ask("/api/order/create", { ...phone, instalmentMethodId });
    const photoPath = `${world.shopUrl}/files/slip.png`;
    await ask("/api/order/paymentAuth", { orderSn: orderSns[0], photoPath, consumptionPoints });
    const { content } = (await ask("/api/order/ordersList")).page;
    const { id } = content.find(({ sn }: { sn: string }) => sn === orderSns[0]);
    return () => ask(`/api/order/view?orderId=${id}`);
  };
  const left = async () => [
    (await ask("/api/public/personal")).banlance,
    (await ask("/api/public/user/point/getBalancePoint")).balancePoint,
  ];
  const before = await left();
  const refused = await pay("10030110", "1");
  // Without this check, the comparison at the end would also pass if the order had never taken
  // anything.
  expect(await left()).not.toEqual(before);
  await say("refuse 0822222222");
  expect((await refused()).order.status).toBe("DENIED");
  expect(await left()).toEqual(before);

  // This order takes no coins and goes the good way. The words must come in this order, since
  // shipping is offered only after acceptance.
  const sent = await pay("10030130", "0");
  await say("accept 0822222222");
  expect((await sent()).order.status).toBe("PENDING_SHIPMENT");
  await say("ship 0822222222");
  const { order, orderShippings } = await sent();
  expect(order.status).toBe("SHIPPED");
  expect(JSON.parse(orderShippings)).toMatchObject([{ trackingNo: expect.any(String) }]);
});

test("credit and coins that an order takes are gone from the other pages, too", async () => {
  const ask = await openShop();
  const creditLeft = async () => (await ask("/api/public/personal")).banlance;
  const coins = async () => (await ask("/api/public/user/point/getBalancePoint")).balancePoint;
  const before = await creditLeft();
  const onInstalments = { ...phone, instalmentMethodId: "10030110" };
  // Fifty pieces are refused, so there is no payload, and the refusal must have touched neither
  // credit nor coins.
  expect(await ask("/api/order/create", { ...onInstalments, quantity: "50" })).toBeUndefined();
  expect([await creditLeft(), await coins()]).toEqual([before, 12_000]);

  const { orderSns } = await ask("/api/order/create", onInstalments);
  const photoPath = `${world.shopUrl}/files/slip.png`;
  await ask("/api/order/paymentAuth", { orderSn: orderSns[0], photoPath, consumptionPoints: "1" });
  expect(await creditLeft()).toBeLessThan(before);
  // Paying with coins takes as many as the down payment allows; here that is all 12,000 of them,
  // which prepares the next step.
  expect(await coins()).toBe(0);

  // The second order asks for coins when none are left, and its payment must not go through: it
  // still waits for payment afterwards.
  const next = await ask("/api/order/create", {
    ...phone,
    skuId: "100501",
    instalmentMethodId: "10050100",
  });
  const proof = { orderSn: next.orderSns[0], photoPath, consumptionPoints: "1" };
  await ask("/api/order/paymentAuth", proof);
  const { content } = (await ask("/api/order/ordersList")).page;
  expect(content.find(({ sn }: { sn: string }) => sn === proof.orderSn).status).toBe(
    "PENDING_PAYMENT",
  );
});

test("a coupon is worth its value once, whichever payments it takes it off", async () => {
  const ask = await openShop();
  const creditLeft = async () => (await ask("/api/public/personal")).banlance;
  // Adds the credit that the order holds to its down payment, because a coupon on the total is
  // split between them. At 30 percent down, a coupon of 100 takes 30 off the down payment, and
  // only the sum shows the full 100.
  const price = async (code?: string) => {
    const before = await creditLeft();
    const cheap = { ...phone, skuId: "100501", instalmentMethodId: "10050100" };
    const form = { ...cheap, ...(code && { code }) };
    const { orderSns } = await ask("/api/order/create", form);
    const { id, downPayment } = (await ask("/api/order/ordersList")).page.content.find(
      ({ sn }: { sn: string }) => sn === orderSns[0],
    );
    const paid = before - (await creditLeft()) + downPayment;
    // Cancelling gives the credit back, so each price is measured from the same starting point;
    // the next line proves it.
    await ask("/api/order/cancel", { orderId: id });
    expect(await creditLeft()).toBe(before);
    return paid;
  };
  const full = await price();
  // The amounts can have fractions of a baht, so the differences are compared with a tolerance.
  expect(full - (await price("LUMORA100"))).toBeCloseTo(100);
  expect(full - (await price("DOWN50"))).toBeCloseTo(50);
});

test("whatever coupon a checkout offers, its plan can be ordered with it", async () => {
  const ask = await openShop();
  // Counts the coupons offered for each plan, in the order of the loop.
  const offered = [];
  // Nothing down, half of it, and the full price of a product that only one coupon is good for.
  for (const instalmentMethodId of ["10150100", "10150110", "10150120"]) {
    const wanted = { skuId: "101501", quantity: "1", instalmentMethodId };
    const { couponCodes } = await ask(`/api/order/checkout?${new URLSearchParams(wanted)}`);
    offered.push(couponCodes.length);
    // Each offered coupon is used at once in an order with the same plan, so the checkout page and
    // the placing of orders have to agree on what a coupon is good for.
    for (const { code } of couponCodes) {
      const form = { ...wanted, receiverId: phone.receiverId, code };
      expect(await ask("/api/order/create", form)).toBeDefined();
    }
  }
  // With nothing to pay down there is nothing for a down payment coupon to reduce, hence none for
  // the first plan and one for each of the others. The counts also keep the inner loop from
  // passing merely because nothing was offered.
  expect(offered).toEqual([0, 1, 1]);
});

test("an order waits two days for its slip", async () => {
  const ask = await openShop();
  const { orderSns } = await ask("/api/order/create", { ...phone, instalmentMethodId: "10030130" });
  // Reads the list anew on each call, since the expiry depends on the clock that the words below
  // move.
  const placed = async () =>
    (await ask("/api/order/ordersList")).page.content.find(
      ({ sn }: { sn: string }) => sn === orderSns[0],
    );
  await say("day");
  // One day is still within the time limit, so the test would notice an order that expires too
  // early as well as one that never does.
  expect(await placed()).toMatchObject({ hasExpired: false });
  await say("day 2");
  expect(await placed()).toMatchObject({ hasExpired: true });
});
