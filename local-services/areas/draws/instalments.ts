import { satang } from "../../ledger";
import type { Member } from "../../members";
import type { World } from "../../world";
import type { ShopOrder } from "../orders/orderRecords";

/** Bills go by the days in Bangkok, wherever this program runs. */
const ahead = 7 * 3_600_000;

/** A bill's month, as "202701". */
export const monthOf = (time: number) =>
  new Date(time + ahead).toISOString().slice(0, 7).replace("-", "");

export const startOf = (month: string, later = 0): number =>
  Date.UTC(Number(month.slice(0, 4)), Number(month.slice(4)) - 1 + later, 1) - ahead;

export const monthAfter = (month: string, later = 1) => monthOf(startOf(month, later));

/** A month's bill is to be paid by its last day. */
export const endOf = (month: string) => startOf(month, 1) - 1;

/** All instalments of an order; what a coupon pays comes off the last ones. */
export function planOf({ instalments }: ShopOrder) {
  if (!instalments?.from) return [];
  const { periods, amount, fee, from } = instalments;
  let paidByCoupon = instalments.discount;
  return Array.from({ length: periods }, (_, place) => periods - place)
    .map((number) => {
      const discount = Math.min(paidByCoupon, satang(amount + fee));
      paidByCoupon = satang(paidByCoupon - discount);
      const due = satang(amount + fee - discount);
      return { number, month: monthAfter(from, number - 1), amount, fee, discount, due };
    })
    .reverse();
}

/** The instalments of an order stand on the bills of the months that follow. */
export function billInstalments(
  world: World,
  member: Member,
  order: ShopOrder,
  at = world.clock.now(),
): void {
  if (!order.instalments || order.instalments.from) return;
  order.instalments.from = monthAfter(monthOf(at));
  const { bills } = world.accounts.of(member);
  for (const { month, due } of planOf(order)) {
    bills
      .open({ kind: "MONTH", about: month, due: endOf(month) })
      .debt.book({ amount: due, kind: "SHOP", reason: "ผ่อนชำระสินค้า", about: order.sn, at });
  }
}

/** Takes what is still unpaid of an order off the bills, and says how much that was. */
export function dropInstalments(world: World, member: Member, { sn }: ShopOrder): number {
  let dropped = 0;
  for (const { debt } of world.accounts.of(member).bills.of("MONTH", "OPEN", "UNDER_REVIEW")) {
    for (const { kind, about, amount } of debt.entries) {
      if (kind !== "SHOP" || about !== sn) continue;
      const part = Math.min(amount, debt.balance);
      debt.book({ amount: -part, kind: "REFUND", reason: "คืนเงินจากออเดอร์", about: sn });
      dropped = satang(dropped + part);
    }
  }
  return dropped;
}
