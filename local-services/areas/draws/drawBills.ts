/*
 * Answers the requests about bills for cash draws, from listing and quoting them to taking in a
 * transfer slip or a coupon. Bills are looked up among the member's own, and the bill desk works
 * out fees, reductions and quotes. Nothing is stored here: amounts are derived from the entries
 * booked on each bill's debt, where charges are positive and whatever lowers the debt is negative.
 * Late fees are charged before bills are listed, named or detailed, so that the figures include
 * them.
 */
import type { Bill } from "../../bills";
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import { isChinese } from "../../http";
import { satang } from "../../ledger";
import type { Member } from "../../members";
import type { World } from "../../world";
import { couponRecord } from "../campaigns/freeCoupons";
import { account } from "../orders/placedOrders";
import { feesOf, paidOf, sumOf, type BillDesk } from "./billDesk";
import { thaiDay } from "./drawTerms";

/** What each move on a bill is for the people who read it. */
const categories: Record<string, string> = {
  DRAW: "CASH_WITHDRAWAL",
  PENALTY: "LATE_FEE",
  COUPON: "PART_REPAYMENT",
  COINS: "PART_REPAYMENT",
  REPAYMENT: "REPAYMENT",
};

/**
 * Counts charges only, so the figure stays the same however much has been paid back.
 */
const chargedFor = ({ debt }: Bill) => sumOf(debt.entries, "DRAW", "PENALTY");

/** The usable ones lead, then those used last. */
function couponsOf({ accounts }: World, member: Member) {
  // The order of the states in the list below is the order of the answer, since `flatMap` joins
  // the groups as they come.
  const { coupons } = accounts.of(member);
  return (["UNUSED", "USED", "EXPIRED"] as const)
    .flatMap((state) => coupons.of("BILL", state))
    .map((coupon) => couponRecord(coupons, coupon));
}

/** The bills of cash draws: what is owed, what lowers it, the slips, and what has been paid. */
export function drawBills(world: World, desk: BillDesk): Handlers {
  const { accounts } = world;

  // A bill whose slip is being checked still counts here, as it is not yet paid.
  const openBills = (member: Member) => {
    desk.chargeLateFees(member);
    return accounts.of(member).bills.of("DRAW", "OPEN", "UNDER_REVIEW");
  };
  // A month bill's id finds nothing here, so these routes cannot touch instalments.
  const find = (member: Member, id: unknown) => {
    const bill = accounts.of(member).bills.find(id);
    return bill?.kind === "DRAW" ? bill : undefined;
  };
  /** All bills that a request names, or none where one of them is not the member's own. */
  const named = (member: Member, ids: unknown): Bill[] => {
    desk.chargeLateFees(member);
    // The `Set` makes "12,12" count as one bill, which keeps it from being quoted twice. Missing
    // ids become one empty text, so the list is never empty and `every` cannot pass for want of
    // entries.
    const found = [...new Set(String(ids ?? "").split(","))].map((id) => find(member, id));
    return found.every((bill) => bill !== undefined) ? found : [];
  };
  // The booked entry itself is the mark that a coupon was used, and it limits each bill to one.
  const hasCoupon = ({ debt }: Bill) => debt.entries.some(({ kind }) => kind === "COUPON");

  const record = (member: Member, bill: Bill, pointsAmount: number) => {
    // The value decides under which name the same due amount is sent: 1 fills `lateAmount`, 2
    // fills `discountAmount` and adds the service fee, and anything else leaves all three out.
    const birthday = desk.birthdays.get(bill);
    const due = desk.dueOf(member, bill);
    return {
      id: bill.id,
      planRepayDateString: thaiDay(bill.due),
      repayment: chargedFor(bill),
      lateFee: feesOf(bill),
      totalRepaymentAmount: paidOf(bill),
      birthday: birthday ?? 0,
      lateAmount: birthday === 1 ? due : undefined,
      discountAmount: birthday === 2 ? due : undefined,
      birthday_withdrawal: birthday === 2 ? desk.serviceFee(bill) : undefined,
      canUseCoupon: String(bill.state === "OPEN" && !hasCoupon(bill)),
      certificateUpload: bill.state === "UNDER_REVIEW",
      pointsAmount,
      pointDeductionTotal: -sumOf(bill.debt.entries, "COINS"),
      shareBillMomentDeductAmount: desk.shareOf(bill),
    };
  };

  return {
    "GET /api/withdrawalBill/confirmRepayment": forMembers(({ member }) => {
      // This has to run before the reduction and the quote, because it books the late fees that
      // they should take into account.
      const bills = openBills(member);
      const reduction = bills.length ? desk.reductionOf(member) : undefined;
      // The quote covers all the bills together, so `points` is the same in every record. What is
      // left to pay is the total less the shared part and the reduction: 1000, 20 and 50 would
      // give 930.
      const { total, shared, points } = desk.quote(member, bills);
      return ok({
        withdrawalBillJsonVoList: bills.map((bill) => record(member, bill, points)),
        memberFreeCouponList: couponsOf(world, member),
        derateAmount: reduction?.amount ?? 0,
        needRepaymentAmount: reduction ? satang(total - shared - reduction.amount) : 0,
        validDate: reduction ? thaiDay(reduction.until) : "",
        bankLogo: account.bankLogo,
        bankName: account.bankName,
        company: account.accountName,
        bankAccountNumber: account.bankAccount,
      });
    }),

    "GET /api/withdrawalBill/toPayment": forMembers(({ member, query }) => {
      // One unknown or foreign id empties the whole list, so the request is refused rather than
      // quoted in part.
      const bills = named(member, query.withdrawalBillIds);
      if (!bills.length) return refuse(1, "ไม่พบบิลที่ต้องชำระ");
      // Coins are not taken off here; the route for `point_amount` shows the sum after them.
      const { total, shared } = desk.quote(member, bills);
      return ok({ amount: satang(total - shared), ...account });
    }),

    "GET /api/withdrawalBill/toHaverepayment": forMembers(({ member }) =>
      ok({
        alreadyPaymentList: accounts
          .of(member)
          .bills.of("DRAW", "PAID")
          .reverse()
          .map((bill) => ({
            id: bill.id,
            actualRepaymentAmount: paidOf(bill),
            planRepayDateString: thaiDay(bill.due),
          })),
      }),
    ),

    "GET /api/withdrawalBill/details": forMembers(({ member, query }) => {
      // `find` charges no late fees, unlike `named`, so it is done here before the entries are
      // read.
      desk.chargeLateFees(member);
      const bill = find(member, query.billId);
      if (!bill) return refuse(1, "ไม่พบบิลนี้");
      // Entries of a kind without a category are left out. A repayment whose entry still shows a
      // balance above zero is called a part repayment, and amounts lose their sign because the
      // category tells the direction.
      return ok({
        withdrawalBill: {
          planRepayDateString: thaiDay(bill.due),
          repayment: chargedFor(bill),
        },
        withdrawalBillDetails: bill.debt.entries
          .filter(({ kind }) => Object.hasOwn(categories, kind))
          .map(({ id, kind, amount, at, balance }) => ({
            id,
            detailCategory:
              kind === "REPAYMENT" && balance > 0 ? "PART_REPAYMENT" : categories[kind],
            amount: Math.abs(amount),
            operationTypeDateTH: thaiDay(at),
            operationTypeDateString: thaiDay(at),
          })),
      });
    }),

    "GET /api/withdrawalBill/point_amount": forMembers((request) => {
      const { member, query } = request;
      const bills = named(member, query.withdrawalBillIds);
      if (!bills.length) return refuse(1, "ไม่พบบิลที่ต้องชำระ");
      const chinese = isChinese(request.headers);
      const { total, shared, points, full, afterCoins } = desk.quote(member, bills);
      return ok({
        points,
        full,
        nonAmountTotal: total,
        amountAfterDeduction: afterCoins,
        shareBillMomentDeductAmount: shared,
        estimateContent: chinese
          ? "凭证审核通过后，额度将立即恢复"
          : "วงเงินของคุณจะกลับมาใช้ได้ทันทีที่ตรวจสอบสลิปเรียบร้อย",
        promotionalText: chinese
          ? "邀请好友注册，每位好友都为您带来奖金"
          : "ชวนเพื่อนลงทะเบียน รับโบนัสจากเพื่อนทุกคน",
      });
    }),

    "POST /api/withdrawalBill/submitCertificate": forMembers(({ member, body }) => {
      // `take` gives back the text of a refusal, or nothing when it accepts. Coins that are
      // missing or not a number count as 0, and a slip counts only if its path lies under this
      // shop's own files.
      const refusal = desk.take(member, {
        bills: named(member, body.withdrawalBillIds),
        byCoins: Number(body.consumptionPoints) || 0,
        hasSlip: String(body.photoPath).startsWith(`${world.shopUrl}/files/`),
      });
      return refusal ? refuse(1, refusal) : ok();
    }),

    "POST /api/member/free_coupon/deduction": forMembers(({ member, body }) => {
      const bill = find(member, body.billId);
      const { coupons } = accounts.of(member);
      const coupon = coupons.find(body.couponId);
      // All checks on the bill and the coupon's kind come before `use`, so a request that fails
      // one of them does not cost the member the coupon.
      if (bill?.state !== "OPEN") return refuse(1, "ไม่พบบิลที่ต้องชำระ");
      if (hasCoupon(bill)) return refuse(1, "บิลนี้ใช้คูปองไปแล้ว");
      if (coupon?.kind !== "BILL") return refuse(1, "ไม่พบคูปองนี้");
      if (!coupons.use(coupon, String(bill.id))) return refuse(1, "คูปองนี้ใช้ไม่ได้แล้ว");
      // The coupon never takes off more than is due: one worth 50 on a bill of 30 books -30 and
      // answers 30. The rest of its value is not kept.
      const amount = Math.min(coupon.value, desk.dueOf(member, bill));
      const taken = { kind: "COUPON", reason: coupon.name, about: bill.about };
      bill.debt.book({ ...taken, amount: -amount });
      // The state is read again because the booking may have settled the bill. In that case the
      // credit that the draw had taken is returned.
      if (bill.state !== "OPEN") desk.giveCreditBack(member, bill);
      return ok(amount);
    }),
  };
}
