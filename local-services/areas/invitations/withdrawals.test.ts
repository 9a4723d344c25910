/*
 * Follows one withdrawal of commission through the running shop, from login and SMS code to the
 * bounce at the bank. The order matters: the bad forms come before the good one, because a success
 * uses up the code and lowers the balance that the later lines expect.
 */
import { lastSmsCode, say, world } from "../../../test/world";

interface Reply {
  code: number;
  payload: {
    phoneCaptchaId: string;
    spreadShareInfo: { balanceAmount: number };
    withdrawBankCardList: { id: number }[];
  };
}

async function openAccount(username: string, password: string) {
  const login = await fetch(`${world.shopUrl}/api/member/login`, {
    method: "POST",
    body: new URLSearchParams({ username, password }),
  });
  const authorization = login.headers.get("authorization")!;
  // Any fields, even an empty object, make it a POST; without them it is a GET.
  return async (path: string, fields?: Record<string, string>) => {
    const reply = await fetch(`${world.shopUrl}${path}`, {
      method: fields ? "POST" : "GET",
      headers: { authorization },
      body: fields && new URLSearchParams(fields),
    });
    return (await reply.json()) as Reply;
  };
}

const cards = "/api/withdrawal/withdrawBankCardList_versionUpdate";
const cardOf = ({ payload }: Reply) => String(payload.withdrawBankCardList[0]!.id);

test("a code pays out once, to the member's own account; what bounces comes back", async () => {
  const mobile = "0822222222";
  const ask = await openAccount(mobile, "lumora2");
  const other = await openAccount("0851500001", "lumora");
  const balance = async () =>
    (await ask("/api/member/cashcollectionInfo")).payload.spreadShareInfo.balanceAmount;
  const { phoneCaptchaId } = (await ask("/api/withdrawal/sendMessage", {})).payload;
  const form = {
    phoneCaptchaId,
    captcha: await lastSmsCode(mobile),
    applicationAmount: "300",
    bankCardId: cardOf(await ask(cards)),
  };
  const withdraw = async (change: Partial<typeof form> = {}) =>
    (await ask("/api/member/cashCollectionWithdrawal", { ...form, ...change })).code;

  // Card and sum are checked before the code, so these two refusals leave it unspent.
  expect(await withdraw({ bankCardId: cardOf(await other(cards)) })).toBe(1);
  expect(await withdraw({ applicationAmount: "868.01" })).toBe(1);
  expect(await withdraw({ captcha: "000000x" })).toBe(1);
  expect(await withdraw()).toBe(0);
  // 568 baht would still cover 300, so it is the spent code that refuses the same form.
  expect(await withdraw()).toBe(1);
  expect(await balance()).toBe(568);
  await say(`bounce ${mobile}`);
  // 868 - 300 left 568; the bounce returns the full 300.
  expect(await balance()).toBe(868);
});
