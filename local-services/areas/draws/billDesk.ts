import type { Bill } from "../../bills";
import { COINS_PER_BAHT, tooFewCoins } from "../../coinPrices";
import { satang, type Entry } from "../../ledger";
import type { Member } from "../../members";
import type { World } from "../../world";
import { drawFees } from "./drawTerms";

const WEEK = 7 * 86_400_000;

/** For each week that a bill is late, four weeks at most. */
const weeklyFee = { MONTH: 30, DRAW: 50 };

/** Kinds of moves on a bill that pay it. */
const payments = ["REPAYMENT", "COINS", "COUPON"];

interface Proof {
  bills: Bill[];
  /** Baht that coins are to pay, at least; they pay all that they can. */
  byCoins: number;
  hasSlip: boolean;
}

export const sumOf = (entries: Entry[], ...kinds: string[]) =>
  satang(entries.reduce((sum, { kind, amount }) => sum + (kinds.includes(kind) ? amount : 0), 0));

/** What has been paid of a bill, whoever paid. */
export const paidOf = ({ debt }: Bill) => -sumOf(debt.entries, ...payments);

export const feesOf = ({ debt }: Bill) => sumOf(debt.entries, "PENALTY");

/** Where slips are looked at: what bills come to, and what settles them. */
export class BillDesk {
  /** On their birthday, these members pay draws without late fee (1) or without service fee (2). */
  readonly birthdays = new Map<Bill, 1 | 2>();
  /** These pay a month without late fees. */
  readonly birthdayMonths = new Set<Member>();
  /** Earned by moments that friends liked. */
  readonly shares = new Map<Bill, number>();
  /** What a member's draws are reduced by, and until when. */
  readonly reductions = new Map<Member, { amount: number; until: number }>();

  constructor(private readonly world: World) {}

  /** Bills grow while they are late; nobody pays for the time that a slip lies here. */
  chargeLateFees(member: Member): void {
    const now = this.world.clock.now();
    const { bills } = this.world.accounts.of(member);
    for (const bill of [...bills.of("MONTH", "OPEN"), ...bills.of("DRAW", "OPEN")]) {
      const weeks = Math.min(Math.ceil((now - bill.due) / WEEK), 4);
      const charged = bill.debt.entries.filter(({ kind }) => kind === "PENALTY").length;
      for (let week = charged; week < weeks; week += 1) {
        const at = bill.due + week * WEEK + 1;
        const fee = { amount: weeklyFee[bill.kind], kind: "PENALTY", reason: "ค่าปรับ" };
        bill.debt.book({ ...fee, about: bill.about, at });
      }
    }
  }

  /** The service fee of a draw of 7 days, as it was taken off the payout. */
  serviceFee({ debt }: Bill): number {
    const { rate, service } = drawFees[7];
    return satang(sumOf(debt.entries, "DRAW") * rate + service);
  }

  /** What a birthday waives of what is left. */
  private waivedFor(member: Member, bill: Bill): number {
    const rule = this.birthdays.get(bill);
    const waived =
      rule === 2
        ? this.serviceFee(bill)
        : rule === 1 || (bill.kind === "MONTH" && this.birthdayMonths.has(member))
          ? feesOf(bill)
          : 0;
    return Math.min(waived, bill.debt.balance);
  }

  dueOf = (member: Member, bill: Bill) => satang(bill.debt.balance - this.waivedFor(member, bill));

  /** What the member's draws are reduced by now. */
  reductionOf(member: Member) {
    const reduction = this.reductions.get(member);
    return reduction && reduction.until > this.world.clock.now() ? reduction : undefined;
  }

  shareOf = (bill: Bill) => Math.min(this.shares.get(bill) ?? 0, bill.debt.balance);

  /** What is to be transferred for some bills, and what the member's coins can do about it. */
  quote(member: Member, bills: Bill[]) {
    const total = satang(bills.reduce((sum, bill) => sum + this.dueOf(member, bill), 0));
    const shared = satang(bills.reduce((sum, bill) => sum + this.shareOf(bill), 0));
    const isDraw = bills[0]?.kind === "DRAW";
    const reduced = isDraw ? (this.reductionOf(member)?.amount ?? 0) : 0;
    const { balance } = this.world.accounts.of(member).coins;
    const left = Math.max(satang(total - shared - reduced), 0);
    const points = Math.min(satang(balance / COINS_PER_BAHT), left);
    return {
      total,
      shared,
      reduced,
      points,
      full: points > 0 && points === left,
      afterCoins: satang(total - shared - points),
    };
  }

  /** Takes a proof in, or says why not. What becomes of it is decided later. */
  take(member: Member, { bills, byCoins, hasSlip }: Proof): string | undefined {
    if (bills.length === 0) return "ไม่พบบิลที่ต้องชำระ";
    if (bills.some(({ state }) => state === "UNDER_REVIEW")) {
      return "สลิปของบิลนี้อยู่ระหว่างการตรวจสอบ";
    }
    if (bills.some(({ state }) => state === "PAID")) return "บิลนี้ชำระครบแล้ว";
    const { points, full } = this.quote(member, bills);
    const own = this.world.accounts.of(member);
    if (own.coins.balance < byCoins * COINS_PER_BAHT) return tooFewCoins;
    const coins = byCoins > 0 ? points : 0;
    if (!hasSlip && !(full && coins)) return "กรุณาอัปโหลดสลิปการโอน";
    const about = bills.map(({ id }) => id).join(",");
    const amount = Math.round(coins * COINS_PER_BAHT);
    own.coins.book({ amount: -amount, kind: "BILL", reason: "หักชำระบิล", about });
    for (const bill of bills) bill.underReview = true;
    this.world.words.later(member, {
      accept: () => {
        this.settle(member, bills, coins);
        this.world.siteMessages.write(member, {
          th: "ตรวจสอบสลิปเรียบร้อยแล้ว บิลของคุณชำระครบและได้รับวงเงินคืนแล้ว ขอบคุณค่ะ",
          zh: "转账凭证已审核通过，您的账单已结清，额度已恢复，谢谢！",
        });
        return `the bills ${about} are paid`;
      },
      refuse: ({ rest }) => {
        for (const bill of bills) bill.underReview = false;
        own.coins.book({ amount, kind: "BILL_BACK", reason: "คืนเหรียญจากบิล", about });
        const why = rest.join(" ");
        this.world.siteMessages.write(member, {
          th: `สลิปการโอนไม่ผ่านการตรวจสอบ${why && `: ${why}`} กรุณาอัปโหลดใหม่อีกครั้ง`,
          zh: `转账凭证未通过审核${why && `：${why}`}，请重新上传`,
        });
        return `the slip for the bills ${about} is refused`;
      },
    });
    return undefined;
  }

  /** Everything that was proved is paid; what was bought or drawn on credit can be spent again. */
  settle(member: Member, bills: Bill[], coins = 0, at = this.world.clock.now()): void {
    let byCoins = coins;
    let reduced = bills[0]?.kind === "DRAW" ? (this.reductionOf(member)?.amount ?? 0) : 0;
    for (const bill of bills) {
      const { debt, about } = bill;
      const waived = satang(this.waivedFor(member, bill) + this.shareOf(bill));
      const take = (wanted: number, kind: string, reason: string) => {
        const amount = Math.min(wanted, debt.balance);
        debt.book({ amount: -amount, kind, reason, about, at });
        return satang(wanted - amount);
      };
      take(waived, "WAIVED", "ส่วนลด");
      reduced = take(reduced, "WAIVED", "ส่วนลด");
      byCoins = take(byCoins, "COINS", "หักด้วย Velko");
      take(debt.balance, "REPAYMENT", "ชำระคืน");
      bill.underReview = false;
      this.giveCreditBack(member, bill, at);
    }
    if (bills.some(({ kind }) => kind === "DRAW")) this.reductions.delete(member);
  }

  /** What a paid bill held of the credit. */
  giveCreditBack(member: Member, { debt, about }: Bill, at = this.world.clock.now()): void {
    const { credit } = this.world.accounts.of(member);
    const known = credit.entries.filter(
      (entry) => entry.kind === "REPAYMENT" && entry.about === about,
    );
    const held = satang(sumOf(debt.entries, "DRAW", "SHOP", "REFUND") - sumOf(known, "REPAYMENT"));
    credit.book({ amount: held, kind: "REPAYMENT", reason: "คืนวงเงินจากการชำระบิล", about, at });
  }

  /** A part of a bill that was paid before. */
  payPart(member: Member, { debt, about }: Bill, amount: number, at: number): void {
    debt.book({ amount: -amount, kind: "REPAYMENT", reason: "ชำระคืนบางส่วน", about, at });
    const { credit } = this.world.accounts.of(member);
    credit.book({ amount, kind: "REPAYMENT", reason: "คืนวงเงินจากการชำระบิล", about, at });
  }
}
