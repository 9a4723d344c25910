/*
 * Answers requests about monthly instalment bills: a month in detail, what is payable, payment by
 * slip or coins, late fees, and the histories of bills and payments. Requests about what is owed
 * go through `billsOf`, which has the desk charge late fees before it gathers bills, so balances
 * are read after that step. The histories read the ledger entries directly, and order details come
 * from the instalment plan alone. Bills live in the member's accounts, while quotes and payments
 * are worked out by the desk. Months are six digits, year first, so comparing them as text gives
 * their order in time.
 */
import type { Bill } from "../../bills";
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import { isChinese } from "../../http";
import { satang, type Entry } from "../../ledger";
import type { Member } from "../../members";
import type { World } from "../../world";
import { account } from "../orders/placedOrders";
import { feesOf, paidOf, sumOf, type BillDesk } from "./billDesk";
import { thaiDay } from "./drawTerms";
import { endOf, monthAfter, monthOf, planOf, startOf } from "./instalments";

/** Kinds of moves, and as what they stand on a month's bill. */
const types: Record<string, string> = {
  REPAYMENT: "REPAYMENT",
  COINS: "REPAYMENT",
  WAIVED: "DERATE",
  REFUND: "REFUND",
};

interface Line {
  at: number;
  entry: object;
}

/**
 * Groups come out in the order in which their keys first appear, and items keep their order within
 * a group. Callers therefore sort before grouping, not after.
 */
const groupBy = <Item, Key>(items: Item[], keyOf: (item: Item) => Key) => {
  const groups = new Map<Key, Item[]>();
  for (const item of items) {
    const key = keyOf(item);
    groups.set(key, [...(groups.get(key) ?? []), item]);
  }
  return [...groups];
};

const sum = (amounts: number[]) => satang(amounts.reduce((total, amount) => total + amount, 0));

/** The monthly bills for goods on instalments. */
export function monthBills(world: World, desk: BillDesk): Handlers {
  const { accounts, clock, shoppers, words } = world;
  words.add(
    "month",
    "brings the next month, with late fees and what is left of the last one",
    async () => {
      // The half day added below lands the clock past the start of the month rather than on its
      // edge: with 10 days left it moves by 10.5.
      const next = startOf(monthAfter(monthOf(clock.now())));
      await clock.letDaysPass((next - clock.now()) / 86_400_000 + 0.5);
      return `it is ${new Date(clock.now()).toDateString()}`;
    },
  );

  // Finds the month's own bill in whatever state it is, paid ones included, or undefined when
  // nothing was billed.
  const billOf = (member: Member, month: string) =>
    accounts
      .of(member)
      .bills.of("MONTH")
      .find(({ about }) => about === month);

  /** What is left of former months is paid with the bill of this one. */
  const leftOver = (member: Member, month: string) =>
    month === monthOf(clock.now())
      ? accounts
          .of(member)
          .bills.of("MONTH", "OPEN", "UNDER_REVIEW")
          .filter(({ about }) => about < month)
      : [];

  // Late fees must be charged first, or the balances read from these bills would lack them. Former
  // bills come before the month's own, and only when the current month is asked for, so a debt is
  // not shown again under other months. A missing month turns into the text "undefined", matches
  // no bill and gives an empty list.
  const billsOf = (member: Member, month: unknown): Bill[] => {
    desk.chargeLateFees(member);
    const own = billOf(member, String(month));
    return [...leftOver(member, String(month)), ...(own ? [own] : [])];
  };

  const instalment = (
    member: Member,
    month: string,
    { about, amount }: Entry,
    chinese: boolean,
  ) => {
    // An order or plan row that cannot be found is no error: the line then gets a general wording,
    // the booked amount, and zero for fee and discount.
    const order = shoppers.of(member).orders.find(({ sn }) => sn === about);
    const plan = order && planOf(order);
    const part = plan?.find((each) => each.month === month);
    const [item] = order?.orderItemsVo ?? [];
    return {
      type: "SHOP",
      orderSn: about,
      orderProductInfo: part
        ? `(${part.number}/${plan!.length}) ${item?.name}`
        : chinese
          ? "分期购物"
          : "ผ่อนชำระสินค้า",
      amount: part?.amount ?? amount,
      fee: part?.fee ?? 0,
      discountAmount: part?.discount ?? 0,
      instalmentAmount: amount,
    };
  };

  // Builds the page for one month, or undefined when there is no bill. Totals cover the month's
  // own bill and the left-over ones, but the amount already paid and the single lines come from
  // the own bill alone.
  const view = (member: Member, month: string, chinese: boolean) => {
    const bills = billsOf(member, month);
    if (!bills.length) return undefined;
    const former = leftOver(member, month);
    // `includes` compares by identity, so this relies on both calls of `leftOver` handing out the
    // same bill objects.
    const own = bills.find((bill) => !former.includes(bill));
    const left = sum(bills.map(({ debt }) => debt.balance));
    // Fees are capped at what is still owed, so that the rest never falls below zero: with 50 in
    // fees and 30 left, 30 is shown as fees and 0 as the remainder.
    const fees = Math.min(sum(bills.map(feesOf)), left);
    const paid = own ? paidOf(own) : 0;
    const lines = (own?.debt.entries ?? []).flatMap((entry): Line[] => {
      // A purchase booked before the month began is listed on its first day, so no line is dated
      // earlier than the month shown.
      const at = Math.max(entry.at, startOf(month));
      if (entry.kind === "SHOP") return [{ at, entry: instalment(member, month, entry, chinese) }];
      // Kinds without an entry in `types` are dropped. `PENALTY` is among them, since fees get one
      // summed line further down. The amount changes sign because repayments are booked as
      // negative moves on the debt.
      const type = Object.hasOwn(types, entry.kind) ? types[entry.kind] : undefined;
      return type ? [{ at, entry: { type, amount: -entry.amount, fee: 0, penalty: 0 } }] : [];
    });
    // Fees are taken out here because the penalty line already carries them: former balances of
    // 500 with 20 in fees give arrears of 480. Where payments leave less than the fees, the result
    // is not positive and the line is left out.
    const arrears = satang(sum(former.map(({ debt }) => debt.balance)) - sum(former.map(feesOf)));
    const at = startOf(month);
    if (arrears > 0) {
      lines.unshift({ at, entry: { type: "ARREARS", amount: arrears, fee: 0, penalty: 0 } });
    }
    // Pushed last but dated on the first day. The later sort is stable, so this line follows the
    // other lines of that day and still precedes those of later days, just as the arrears stay on
    // top.
    if (fees > 0) lines.push({ at, entry: { type: "PENALTY", amount: 0, fee: 0, penalty: fees } });
    const isNext = month > monthOf(clock.now());
    // Zero left counts as repaid before anything else is looked at, even for a month yet to come.
    // With a debt left, a future month is not billed yet; otherwise any payment on the own bill
    // makes it partly repaid.
    const status = left
      ? isNext
        ? "NON_BILL"
        : paid
          ? "PART_REPAYMENT"
          : "NON_REPAYMENT"
      : "REPAYMENT";
    const { points } = desk.quote(member, bills);
    return {
      status,
      birthday: left > 0 && !isNext && desk.birthdayMonths.has(member),
      nonAmountTotal: left,
      resAmount: satang(left - fees),
      nonRepayPenaltyAmount: fees,
      alreadyAmountTotal: paid,
      repayDateString: thaiDay(endOf(month)),
      uploadRepaymentAuthFlag: left > 0 && bills.every((bill) => !bill.underReview),
      pointsAmount: points,
      billDetailJsonsGroupByDate: groupBy(
        lines.sort((one, other) => one.at - other.at),
        (each) => thaiDay(each.at),
      ).map(([date, group]) => ({ date, billDetailJsonVos: group.map((each) => each.entry) })),
    };
  };

  // The fixed time zone keeps the name independent of the server's own zone, in which the first
  // moment of a month could still belong to the one before.
  const monthName = (month: string, chinese: boolean) =>
    new Intl.DateTimeFormat(chinese ? "zh-CN" : "th-TH", {
      month: "long",
      timeZone: "Asia/Bangkok",
    }).format(startOf(month));

  /** A record by year, counted like the dates in it, the newest first in each. */
  const byYear = <Row extends object>(rows: { at: number; row: Row }[]) =>
    Object.fromEntries(
      groupBy(
        rows.sort((one, other) => other.at - one.at),
        ({ at }) => String(Number(monthOf(at).slice(0, 4)) + 543),
      ).map(([year, group]) => [year, group.map(({ row }) => row)]),
    );

  // In `byYear` 543 is added for the Buddhist era, so 2024 becomes 2567. Such keys look like
  // integers, and JavaScript lists those in ascending order, so the years themselves run oldest
  // first whatever the order of insertion.
  return {
    "GET /api/bill/index": forMembers(({ member, headers }) => {
      const defaultMonth = monthOf(clock.now());
      const nextMonth = monthAfter(defaultMonth);
      // The next month is consulted only if this list is empty. A paid bill of the current month
      // is still in it, and then hides the repayment button even when the next bill is open.
      const now = billsOf(member, defaultMonth);
      const late = leftOver(member, defaultMonth).length > 0;
      const isOpen = ({ state }: Bill) => state !== "PAID";
      return ok({
        defaultMonth,
        nextMonth,
        ...account,
        marqueeContent: !late
          ? ""
          : isChinese(headers)
            ? "您有逾期账单，请尽快还款，以免产生更多滞纳金"
            : "คุณมีบิลเกินกำหนดชำระ กรุณาชำระโดยเร็วเพื่อไม่ให้มีค่าปรับเพิ่ม",
        showRepayment: now.length ? now.some(isOpen) : billsOf(member, nextMonth).some(isOpen),
      });
    }),

    "GET /api/bill/billView": forMembers(({ member, query, headers }) =>
      ok(
        /^\d{6}$/.test(String(query.month))
          ? view(member, String(query.month), isChinese(headers))
          : undefined,
      ),
    ),

    "GET /api/bill/orderdetail/*": forMembers(({ member, rest }) => {
      const order = shoppers.of(member).orders.find(({ sn }) => sn === rest);
      const plan = order && planOf(order);
      // Covers both an unknown order number and an order without instalments.
      if (!plan?.length) return refuse(1, "ไม่พบออเดอร์นี้");
      return ok({
        order: {
          instalmentAmounts: sum(plan.map(({ amount }) => amount)),
          instalmentFees: sum(plan.map(({ fee }) => fee)),
        },
        planDetails: plan.map(({ number, month, amount, fee, discount, due }) => ({
          instalmentInfo: `${number}/${plan.length}`,
          RepaymentDateString: thaiDay(endOf(month)),
          amount,
          fee,
          discountAmount: discount,
          instalmentAmount: due,
        })),
      });
    }),

    "GET /api/bill/point_amount": forMembers(({ member, query }) => {
      const bills = billsOf(member, query.month);
      if (!bills.length) return refuse(1, "ไม่พบบิลที่ต้องชำระ");
      const { total, points, full, afterCoins } = desk.quote(member, bills);
      return ok({ points, full, nonAmountTotal: total, amountAfterDeduction: afterCoins });
    }),

    "POST /api/bill/paymentAuth": forMembers(({ member, body }) => {
      // `billsOf` may include a paid bill of the month, hence the filter. Any positive number of
      // points leads to the same `byCoins`; the figure sent is not passed on, and a missing one
      // compares as false and gives 0. The slip counts only if its address begins with this shop's
      // own file path.
      const refusal = desk.take(member, {
        bills: billsOf(member, body.month).filter(({ state }) => state !== "PAID"),
        // Here the sum that they were set against is named, not theirs.
        byCoins: Number(body.consumptionPoints) > 0 ? 0.01 : 0,
        hasSlip: String(body.photoPath).startsWith(`${world.shopUrl}/files/`),
      });
      return refusal ? refuse(1, refusal) : ok();
    }),

    "GET /api/bill/penalty": forMembers(({ member, query }) => {
      const penalties = billsOf(member, query.month).flatMap(({ debt }) =>
        debt.entries.filter(({ kind }) => kind === "PENALTY"),
      );
      return ok({
        amounts: sumOf(penalties, "PENALTY"),
        billPenalties: penalties.map(({ at, amount }) => ({
          penaltyDateString: thaiDay(at),
          amount,
        })),
      });
    }),

    "GET /api/bill/billsHistory": forMembers(({ member, headers }) =>
      ok(
        byYear(
          accounts
            .of(member)
            .bills.of("MONTH")
            .filter(({ about }) => about < monthOf(clock.now()))
            .map(({ about, debt }) => ({
              at: startOf(about),
              row: {
                yearMonth: about,
                month: monthName(about, isChinese(headers)),
                amount: sumOf(debt.entries, "SHOP", "PENALTY", "REFUND"),
              },
            })),
        ),
      ),
    ),

    "GET /api/bill/repaymentsHistory": forMembers(({ member }) => {
      // Moves with exactly the same time are joined into one row, so a payment split between coins
      // and transfer, or across several bills, appears as a single repayment. The sum is negated
      // because repayments lower the debt.
      const paid = accounts
        .of(member)
        .bills.of("MONTH")
        .flatMap(({ debt }) => debt.entries.filter(({ kind }) => /^(REPAYMENT|COINS)$/.test(kind)));
      return ok(
        byYear(
          groupBy(paid, ({ at }) => at).map(([at, entries]) => ({
            at,
            row: {
              repaymentAmount: -sum(entries.map(({ amount }) => amount)),
              repaymentDate: thaiDay(at),
            },
          })),
        ),
      );
    }),
  };
}
