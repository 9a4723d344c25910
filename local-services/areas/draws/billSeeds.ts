/*
 * Builds the past of four members by taking the steps of real use with earlier dates: a limit,
 * purchases billed by month, draws that are paid out, and payments. The helper begin has to run
 * first, because purchases name the receiver that it adds and draws go to its bank card. Payments
 * run through the bill desk, so that settled bills also give back the credit they held.
 */
import type { MemberAccounts } from "../../accounts";
import type { Member } from "../../members";
import type { World } from "../../world";
import { areaName } from "../orders/areaTree";
import { offersFor } from "../orders/offers";
import { account } from "../orders/placedOrders";
import { placeOrder } from "../orders/placeOrder";
import type { BillDesk } from "./billDesk";
import type { DrawBook } from "./drawBook";
import { billInstalments, endOf, monthAfter, monthOf, startOf } from "./instalments";

const DAY = 86_400_000;

/** Members who owe for goods and for draws, in every state that a bill can be in. */
export function seedBills(world: World, book: DrawBook, desk: BillDesk): void {
  const { accounts, catalogue, clock, seeds, shoppers } = world;
  const person = {
    password: "lumora",
    showWithdraw: true,
    showWebSeries: true,
    account: { authStatus: "AUTH" },
  };
  const thisMonth = monthOf(clock.now());

  const begin = (member: Member, limit: number) => {
    const { credit, bankCards } = accounts.of(member);
    const reason = "ผ่านการยืนยันตัวตน";
    // Thirty months back lies before the oldest purchase below, which is 21 months old, so the
    // limit is there before it is used.
    credit.book({ amount: limit, kind: "LIMIT_AUTH", reason, at: startOf(thisMonth, -30) });
    const card = { bankName: "Siam Commercial Bank", bankNo: "4059876543", code: "0405" };
    bankCards.add(card, "SUCCESS");
    // The id is derived from the member's, so that buy can name this receiver without looking it
    // up.
    shoppers.of(member).receivers.push({
      id: member.id * 10,
      consignee: member.nickName,
      phone: member.mobile,
      address: "88/12 ถนนพหลโยธิน",
      areaId: 100601,
      areaName: areaName(100601) ?? "",
      zipCode: "10400",
      isDefault: true,
    });
  };

  /** Bought so many months ago, and paid for since, but for the last months before this one. */
  const buy = (member: Member, productId: number, monthsAgo: number, unpaid = 0) => {
    const product = catalogue.product(productId)!;
    const wanted = [{ product, sku: product.skus[0]!, quantity: 1 }];
    const plan = offersFor(catalogue, wanted, true)[0]!.plans[0]!;
    const at = startOf(thisMonth, -monthsAgo) + 9 * DAY;
    const form = { receiverId: String(member.id * 10) };
    const order = placeOrder(world, member, plan, form, at);
    // placeOrder answers with a text when it refuses. Throwing stops a seed that no longer fits
    // the catalogue or the limit from passing unnoticed.
    if (typeof order === "string") throw new Error(order);
    // No payment is made for the order itself, so its down payment and final status are set by
    // hand before the instalments are billed.
    order.amountPaid = order.downPayment;
    order.status = "COMPLETED";
    billInstalments(world, member, order, at);
    for (const bill of accounts.of(member).bills.of("MONTH", "OPEN")) {
      const paidAt = endOf(bill.about) - 6 * DAY;
      // Months are compared as they are written, which relies on their sorting by time. With
      // unpaid at 1 in June, bills up to April are settled and May's stays open; with 0, May's is
      // settled too.
      if (bill.about < monthAfter(thisMonth, -unpaid)) desk.settle(member, [bill], 0, paidAt);
    }
  };

  const draw = (member: Member, amount: number, daysAgo: number) => {
    const at = clock.daysAgo(daysAgo);
    const [card] = accounts.of(member).bankCards.all;
    // The draw is applied for and paid out at the same moment, and its bill is then found by the
    // id of the draw.
    const applied = book.apply(member, { amount, card, at })!;
    book.payOut(member, applied, at);
    return accounts
      .of(member)
      .bills.of("DRAW")
      .find(({ about }) => about === String(applied.id))!;
  };

  const giveCoupons = ({ coupons }: MemberAccounts) => {
    // Days from now: the first two can be used, the third ran out three days ago, and the fourth
    // is within its dates but already used.
    const kinds = [
      { value: 50, channel: "GIFT", from: -5, to: 25 },
      { value: 100, channel: "BuyCoupon", from: -2, to: 28 },
      { value: 50, channel: "GIFT", from: -40, to: -3 },
      { value: 30, channel: "GIFT", from: -20, to: 10, used: true },
    ];
    for (const { value, channel, from, to, used } of kinds) {
      const dates = { begins: clock.daysAhead(from), ends: clock.daysAhead(to) };
      const coupon = coupons.add({ kind: "BILL", name: "ฟรีคูปอง", value, channel, ...dates });
      if (used) coupons.use(coupon, "");
    }
  };

  seeds.add(
    { ...person, mobile: "0851600001", nickName: "วารี สบายใจ" },
    "owes nothing",
    (_, member) => begin(member, 15_000),
  );

  seeds.add(
    { ...person, mobile: "0851600002", nickName: "สุดา ผ่อนสบาย" },
    "two draw bills, one partly repaid; a monthly bill, two years of paid ones; coupons, some coins",
    (own, member) => {
      begin(member, 60_000);
      buy(member, 1003, 21);
      buy(member, 1043, 2);
      const repaid = draw(member, 1500, 60);
      desk.settle(member, [repaid], 0, clock.daysAgo(54));
      draw(member, 3000, 4);
      // Of 2000 drawn, 500 is repaid and returns to the credit at once. Settling the bill later
      // gives back only the other 1500.
      desk.payPart(member, draw(member, 2000, 2), 500, clock.daysAgo(1));
      giveCoupons(own);
    },
  );

  seeds.add(
    { ...person, mobile: "0851600003", nickName: "กมล วันเกิด" },
    "birthday rules on draws and on a late monthly bill, liked moments, coins that pay everything",
    ({ coins }, member) => {
      begin(member, 60_000);
      // Last month's bill stays open, so that there are late fees for the birthday month to waive.
      buy(member, 1043, 4, 1);
      desk.birthdayMonths.add(member);
      // Rule 1 waives the late fees of this draw, and rule 2 below waives the service fee of the
      // second.
      desk.birthdays.set(draw(member, 2000, 12), 1);
      const second = draw(member, 1000, 3);
      desk.birthdays.set(second, 2);
      // Friends' likes take another 15 off the second draw, on top of what the birthday waives.
      desk.shares.set(second, 15);
      const at = clock.daysAgo(20);
      coins.book({ amount: 2_000_000, kind: "RECHARGE", reason: "เติม Velko", at });
    },
  );

  seeds.add(
    { ...person, mobile: "0851600004", nickName: "ปรีดา ลดหนี้" },
    "a reduced debt, a month paid in part, banners that lead to the ways of paying",
    ({ bills }, member) => {
      begin(member, 60_000);
      buy(member, 1027, 3);
      const [month] = bills.of("MONTH", "OPEN");
      // On the first day of a month, yesterday would fall into the month before; the later of the
      // two dates keeps the payment in this one.
      desk.payPart(member, month!, 200, Math.max(startOf(thisMonth), clock.daysAgo(1)));
      const { id } = draw(member, 4000, 40);
      // A quote for draws takes this off while it lasts, so 4000 due leaves 3000 to transfer.
      // Settling a draw bill uses the reduction up, whatever its amount.
      desk.reductions.set(member, { amount: 1000, until: clock.daysAhead(10) });
      const { bankName, accountName, bankAccount, bankLogo } = account;
      // The parameters escape names with spaces or Thai letters, so that they survive inside the
      // banner's link.
      const payTo = new URLSearchParams({ bankName, accountName, bankAccount, bankLogo });
      member.account.banners = [
        { picture: "banner-pay-bills", link: `pages/billRepayPlan/billRepayPlan?${payTo}` },
        { picture: "banner-pay-draws", link: `pages/withrepay-pay/result?ids=${id}` },
      ];
    },
  );
}
