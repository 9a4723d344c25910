/*
 * Works out commission for invited friends from the entries of the reward ledger. Nothing is
 * counted separately: a month's totals, its price band and the list of months are derived anew
 * from the entries' kinds and times. `earn` uses the same totals to price a new entry before
 * booking it, and entries already booked keep their amounts when a higher band is reached.
 */
import type { Entry, Ledger } from "../../ledger";

/** What one friend brings, by how many have registered in the month; baht. */
const tiers = [
  { from: 1, range: "1-199", registration: 3, application: 20 },
  { from: 200, range: "200-999", registration: 4, application: 25 },
  { from: 1000, range: "1000-2999", registration: 5, application: 30 },
  { from: 3000, range: "3000-4999", registration: 6, application: 35 },
  { from: 5000, range: "5000-7999", registration: 7, application: 40 },
  { from: 8000, range: "8000-9999", registration: 8, application: 45 },
  { from: 10_000, range: "10000", registration: 10, application: 50 },
];

/**
 * The three lists belong together by position, so they must all come from the same `tiers` in the
 * same order.
 */
export const priceTable = {
  shareRegisterNumRange: tiers.map(({ range }) => range),
  shareRegisterOneAmountArr: tiers.map(({ registration }) => registration),
  shareAuthenOneAmountArr: tiers.map(({ application }) => application),
};

/**
 * Gives month and Buddhist year, such as 12/2567 for December 2024, by the server's local time.
 */
const monthOf = (time: number) => {
  const date = new Date(time);
  return `${String(date.getMonth() + 1).padStart(2, "0")}/${date.getFullYear() + 543}`;
};

/**
 * Takes the highest band whose start has been reached, which needs `tiers` in ascending order: 199
 * gives the first, 200 the second. With no registrations none matches, and the first band applies.
 */
const tierOf = (registrations: number) =>
  tiers.findLast(({ from }) => registrations >= from) ?? tiers[0]!;

/** What friends, and friends of friends, brought in one month. */
export function monthOfCommission(entries: Entry[], time: number) {
  const own = entries.filter(({ at }) => monthOf(at) === monthOf(time));
  const total = (kind: string) => {
    const found = own.filter((entry) => entry.kind === kind);
    return { count: found.length, amount: found.reduce((sum, { amount }) => sum + amount, 0) };
  };
  const registrations = total("REGISTRATION");
  // Registrations alone set the band, for the price of applications too.
  const tier = tierOf(registrations.count);
  return {
    registrations,
    applications: total("APPLICATION"),
    secondLevel: total("SECOND_LEVEL"),
    awards: total("AWARD"),
    prices: { registration: tier.registration, application: tier.application },
  };
}

/** Every month that brought something, newest first. */
export function monthsOfCommission(entries: Entry[]) {
  // A repeated month keeps its first place in the map but takes the latest time, and any time
  // within the month will do. Reversing gives newest first as long as entries are in order of
  // time. Months with nothing but second-level commission or awards are dropped below.
  const times = new Map(entries.map(({ at }) => [monthOf(at), at]));
  return [...times]
    .reverse()
    .map(([yearMonth, at]) => ({ yearMonth, ...monthOfCommission(entries, at) }))
    .filter((month) => month.registrations.count || month.applications.count);
}

/** A friend registers, or applies for credit: paid at the price of the band that the month has reached. */
export function earn(reward: Ledger, kind: "REGISTRATION" | "APPLICATION", at: number): number {
  const { registrations, prices } = monthOfCommission(reward.entries, at);
  const registering = kind === "REGISTRATION";
  // A registration counts itself: after 199 in the month, the next is the 200th and brings 4 baht,
  // not 3. An application does not move the count, so at 199 it still brings 20.
  const amount = registering ? tierOf(registrations.count + 1).registration : prices.application;
  const reason = registering ? "เพื่อนลงทะเบียน" : "เพื่อนสมัครวงเงิน";
  reward.book({ amount, kind, reason, at });
  return amount;
}
