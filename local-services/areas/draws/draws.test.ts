/*
 * Sends wrong draws, then a right one, through the shop's real routes and lets that one bounce.
 * Login yields a function bound to one member's token, so two members can be used side by side.
 * One SMS code serves all attempts, which also shows that failures do not use it up.
 */
import { lastSmsCode, say, world } from "../../../test/world";

async function logIn(username: string, password = "lumora") {
  const body = new URLSearchParams({ username, password });
  const login = await fetch(`${world.shopUrl}/api/member/login`, { method: "POST", body });
  const authorization = login.headers.get("authorization")!;
  return async (name: string, fields?: Record<string, string>) => {
    const reply = await fetch(`${world.shopUrl}/api/withdrawal/${name}`, {
      method: fields ? "POST" : "GET",
      headers: { authorization },
      body: fields && new URLSearchParams(fields),
    });
    return reply.json();
  };
}

test("only a right draw to the member's own card goes through, once, and a wrong card gives it back", async () => {
  const mobile = "0851500007";
  const ask = await logIn(mobile);
  const cardOf = async (asker: typeof ask) =>
    (await asker("withdrawBankCardList_versionUpdate")).payload.withdrawBankCardList[0];
  const bankCardId = String((await cardOf(ask)).id);
  // A real card of another member, so the refusal is about ownership and not an unknown id.
  const foreign = String((await cardOf(await logIn("0851500008"))).id);
  const { phoneCaptchaId } = (await ask("sendMessage", {})).payload;
  const form = { amount: "1000", bankCardId, phoneCaptchaId, captcha: await lastSmsCode(mobile) };
  const draw = async (change: object = {}) =>
    (await ask("getWithdrawal", { ...form, repaymentPeriod: "15", ...change })).code;

  // Below the least of 500, above the credit of 20,000, and finer than a satang.
  const wrong = [{ amount: "499" }, { amount: "20000.01" }, { amount: "600.001" }];
  for (const change of [...wrong, { bankCardId: foreign }, { captcha: "none" }]) {
    // The change is compared along with the code so that a failure names the case.
    expect([change, await draw(change)]).toEqual([change, 1]);
  }
  expect(await draw()).toBe(0);
  expect((await ask("getUserInfo")).payload.status).toBe("No_Multiple_Withdrawals");

  await say(`bounce ${mobile}`);
  const index = (await ask("getWithdrawalIndexPage")).payload;
  // The 1000 taken off by the draw is back, which makes the credit 20,000 again.
  expect(index.availableWithdrawalBalance).toBe(20_000);
  expect((await cardOf(ask)).transferResult).toBe("ERROR");
  // The code of the first draw is good for no second one.
  expect(await draw()).toBe(1);
});
