/*
 * Fills the coin ledgers of the starting members: a welcome gift for those with showWithdraw, then
 * separate histories for single accounts, from a long log to a nearly empty purse. It answers no
 * requests itself.
 */
import type { Area } from "../../handlers";

const WEEKS = 38;
const MONTHS = 8;

/** Who has coins, how many, and how long they last. */
export const seeds: Area = (world) => {
  const { clock, members } = world;

  world.seeds.everybody(({ coins }, { showWithdraw }) => {
    // Whoever hears of new members does so once those of the start are there.
    const at = members.onAdd ? undefined : clock.daysAgo(320);
    const gift = { amount: 12_000, kind: "GIFT", reason: "ของขวัญสมาชิกใหม่", at };
    if (showWithdraw) coins.book(gift);
  });

  // What came in small sums has been spent in one.
  world.seeds.add("0822222222", "a log of coins that fills several pages", ({ coins }) => {
    const today = new Date(clock.now());
    for (let month = 1; month <= MONTHS; month += 1) {
      // Months below zero roll back into the year before: in January, going back 8 months gives
      // month -8, which is May of last year.
      const at = new Date(today.getFullYear(), today.getMonth() - month, 5).getTime();
      coins.book({ amount: 60, kind: "DIVIDEND", reason: "เงินปันผลรายเดือน", at });
    }
    for (let week = 0; week < WEEKS; week += 1) {
      // Runs from 290 days ago to 290 - 37 * 7 = 31 days ago, so each sign-in lies before the
      // order that spends it.
      const at = clock.daysAgo(290 - week * 7);
      coins.book({ amount: 15, kind: "SIGN_IN", reason: "เช็คอินรายวัน", at });
    }
    // 8 * 60 + 38 * 15 = 1,050 coins, exactly what the two loops booked.
    const amount = -(MONTHS * 60 + WEEKS * 15);
    const at = clock.daysAgo(12);
    coins.book({ amount, kind: "ORDER", reason: "หักชำระออเดอร์", at });
  });

  world.seeds.add("0833333333", "many coins, some of which expire soon", ({ coins }) => {
    const at = clock.daysAgo(40);
    coins.book({ amount: 250_000, kind: "RECHARGE", reason: "เติม Velko", at });
    coins.book({
      amount: 3000,
      kind: "SIGN_IN",
      reason: "เช็คอินรายวัน",
      at,
      expires: clock.daysAhead(12),
    });
  });

  world.seeds.add("0811111111", "no coins");

  // Needs showWithdraw to get the gift of 12,000; the order of 11,650 then leaves 350, just above
  // the transfer fee.
  const frugal = { mobile: "0851800001", password: "lumora", nickName: "ใบเตย ประหยัด" };
  world.seeds.add(
    { ...frugal, showWithdraw: true, showWebSeries: true },
    "few coins",
    ({ coins }) => {
      const at = clock.daysAgo(5);
      coins.book({ amount: -11_650, kind: "ORDER", reason: "หักชำระออเดอร์", at });
    },
  );
  return {};
};
