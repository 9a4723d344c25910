/*
 * Tests red packets, transfers and recharges over HTTP, as the app would use them. Each test logs
 * members in, notes their balances, acts through the returned ask function and compares the
 * balances afterwards. Control words given through say move the clock on or decide about a slip.
 */
import { directChat } from "../../../test/chat";
import { say, world } from "../../../test/world";

type Fields = Record<string, string>;

/** A member as the servers know one, with an ear for what they answer. */
async function logIn(username: string, password: string) {
  const login = await fetch(`${world.shopUrl}/api/member/login`, {
    method: "POST",
    body: new URLSearchParams({ username, password }),
  });
  const authorization = login.headers.get("authorization")!;
  // With fields it posts a form, without them it sends a GET. The parsed body comes back whatever
  // its code, so a test can look at refusals, too.
  const ask = async (path: string, fields?: Fields) => {
    const reply = await fetch(`${world.shopUrl}${path}`, {
      method: fields ? "POST" : "GET",
      headers: { authorization },
      body: fields && new URLSearchParams(fields),
    });
    return reply.json();
  };
  const coins = async () =>
    (await ask("/api/public/user/point/getBalancePoint")).payload.balancePoint as number;
  /** What the log comes to, page by page. */
  const logged = async () => {
    let sum = 0;
    for (let pageNumber = 0; ; pageNumber += 1) {
      const { payload } = await ask(`/api/member/point/logPage?pageNumber=${pageNumber}`);
      const { content, pageNumber: page, totalPages } = payload.page;
      for (const { offsetPoint } of content) sum += Number(offsetPoint);
      // Pages are asked for from 0 but numbered from 1 in the answer, so the last one has page
      // equal to totalPages. An empty log ends here as well, with page 1 and 0 pages in all.
      if (page >= totalPages) return sum;
    }
  };
  const { nabriId } = (await ask("/api/public/getCurrentUser")).payload;
  return { ask, coins, logged, id: nabriId as string };
}

const somchai = () => logIn("0822222222", "lumora2");
const ploy = () => logIn("0833333333", "lumora3");

/** Somebody says yes to somebody else. */
const befriend = (one: string, other: string) => directChat({ befriend: [one, other] });

const grant = "/api/chat/wallet/grant";
const packet = { walletType: "PERSONAL", walletTotal: "500", walletCount: "1", walletMessage: "" };

test("a packet is paid once, opened once and by nobody else, and no coin gets lost", async () => {
  const [me, friend] = [await somchai(), await ploy()];
  const stranger = await logIn("0811111111", "lumora1");
  const before = [await me.coins(), await friend.coins()];
  const gift = { ...packet, exclusiveUserId: friend.id };
  // The two are not friends yet, so a personal packet may not reach the other and nothing is paid.
  expect((await me.ask(grant, gift)).message).toBe("คุณไม่ได้อยู่ในแชทนี้");
  await befriend(me.id, friend.id);

  // Whoever is logged in pays, whatever the request says.
  const { payload } = await me.ask(grant, { ...gift, grantUserId: friend.id });
  const { id } = payload;
  expect([await me.coins(), await friend.coins()]).toEqual([before[0]! - 500, before[1]]);
  const receive = (who: typeof me) => who.ask("/api/chat/wallet/receive", { id });
  expect((await receive(stranger)).code).toBe(1);
  // Both requests go out together, as from a double tap: one gets the 500 coins, the other a
  // refusal. The codes are sorted because either may come first.
  const replies = await Promise.all([receive(friend), receive(friend)]);
  expect(replies.map(({ code }) => code).sort()).toEqual([0, 1]);
  expect((await friend.ask("/api/chat/wallet/returned", { id })).code).toBe(1);
  // The packet passes its day here, but it has no shares left, so the sender must not be refunded.
  await say("day 2");
  expect([await me.coins(), await friend.coins()]).toEqual([before[0]! - 500, before[1]! + 500]);
  // The sum of all log entries has to match the balance, or a coin moved without a trace.
  expect([await me.logged(), await friend.logged()]).toEqual([
    await me.coins(),
    await friend.coins(),
  ]);
});

test("what is given back or left for a day returns to the sender, once", async () => {
  const [me, friend] = [await somchai(), await ploy()];
  await befriend(me.id, friend.id);
  const before = await me.coins();
  const send = async () =>
    (await me.ask(grant, { ...packet, exclusiveUserId: friend.id })).payload.id as string;
  const [returned, left] = [await send(), await send()];
  expect(await me.coins()).toBe(before - 1000);
  await friend.ask("/api/chat/wallet/returned", { id: returned });
  // The second return is refused; were it booked, the balance would already be back at its start
  // instead of 500 below.
  await friend.ask("/api/chat/wallet/returned", { id: returned });
  expect(await me.coins()).toBe(before - 500);
  await say("day 2");
  // Expiry brings back the 500 of the packet that nobody opened and nothing more for the returned
  // one.
  expect(await me.coins()).toBe(before);
  expect((await friend.ask("/api/chat/wallet/receive", { id: left })).message).toBe(
    "ซองอั่งเปานี้หมดอายุแล้ว",
  );
});

// Each row replaces fields of a valid packet, so it breaks one rule at a time. The sum of 10,001
// is one coin above what a single packet holds.
test.each<[string, Fields]>([
  ["more coins than there are", { walletTotal: "9999", walletCount: "1", times: "2" }],
  ["too many coins for one packet", { walletTotal: "10001" }],
  ["parts of a coin", { walletTotal: "10.5" }],
  ["less than nothing", { walletTotal: "-500" }],
  ["several packets for one person", { walletCount: "2" }],
  ["a kind that there is not", { walletType: "" }],
])("a packet is refused: %s", async (_, fields) => {
  const [me, friend] = [await somchai(), await ploy()];
  await befriend(me.id, friend.id);
  const gift = { ...packet, exclusiveUserId: friend.id, ...fields };
  // The field times only steers this test: the packet is sent once beforehand, so that the second
  // 9,999 is more than what remains. The balance is read after that first payment.
  if (fields.times) await me.ask(grant, gift);
  const before = await me.coins();
  expect((await me.ask(grant, gift)).code).toBe(1);
  expect(await me.coins()).toBe(before);
});

test("a transfer arrives less the fee, or not at all", async () => {
  const [me, friend] = [await ploy(), await somchai()];
  const before = [await me.coins(), await friend.coins()];
  const transfer = async (targetMobile: string, transferPoint: string) =>
    (await me.ask("/api/member/point/transfer", { targetMobile, transferPoint })).code;
  // In turn: the sender's own number, a number nobody has, a fraction, exactly the fee, more than
  // the balance, and text that is no number.
  for (const [mobile, amount] of [
    ["0833333333", "1000"],
    ["0800000000", "1000"],
    ["0822222222", "1000.5"],
    ["0822222222", "300"],
    ["0822222222", "99999999"],
    ["0822222222", "2,500"],
  ] as const) {
    // Number and amount are compared along with the code, so a failure shows which case it was.
    expect([mobile, amount, await transfer(mobile, amount)]).toEqual([mobile, amount, 1]);
  }
  expect([await me.coins(), await friend.coins()]).toEqual(before);
  expect(await transfer("0822222222", "1000")).toBe(0);
  expect(await transfer("0891000001", "400")).toBe(0);
  // 1,000 and 400 leave the sender; 700 of the first arrive here, and the second goes to somebody
  // else.
  expect([await me.coins(), await friend.coins()]).toEqual([before[0]! - 1400, before[1]! + 700]);
});

test("a slip is credited once, however often it is handed in", async () => {
  const me = await somchai();
  const before = await me.coins();
  const slip = { certificationUrl: `${world.shopUrl}/files/slip.png` };
  await me.ask("/api/v2/member/velko/recharge", slip);
  await me.ask("/api/v2/member/velko/recharge", slip);
  await say("accept 0822222222 25");
  // The first accept used up the only waiting decision, which shows that the repeated slip was not
  // queued again.
  await expect(say("accept 0822222222 25")).rejects.toThrow("Nothing waits");
  // 25 baht at 100 coins each.
  expect(await me.coins()).toBe(before + 2500);
});
