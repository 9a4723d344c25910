/*
 * Takes commission out of the reward ledger towards a bank account, and reports withdrawals and
 * monthly earnings. A request that passes the checks has its money booked out by ask, which also
 * stores the withdrawal as OUTOFBEAUDITED. That same object is then tied to the words payout,
 * reject and bounce, which end in pay or fail. The ledger holds the money and the list holds the
 * state, so a failure has to change both.
 */
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import { satang } from "../../ledger";
import type { Member } from "../../members";
import type { World } from "../../world";
import { thaiTime } from "../credit/verifications";
import { monthsOfCommission } from "./commission";
import type { Inviters } from "./inviters";
import { typedSum, withdrawalTerms } from "./terms";

interface Withdrawal {
  id: number;
  member: Member;
  at: number;
  amount: number;
  fee: number;
  status: "OUTOFBEAUDITED" | "OUTOFPAYMENT" | "OUTOFPAYMENTFAIL";
  reason?: "INCORRECTBANKCARD" | "RISKREJECTION" | "OTHER";
}

/** Commission on its way to a bank account, and the history of all that came in and went out. */
export class Withdrawals {
  /**
   * Shared by all members and only ever appended to, because the next id is taken from its length.
   */
  private readonly all: Withdrawal[] = [];

  constructor(private readonly world: World) {}

  /** Takes the money at once; false when there is not that much. */
  ask(member: Member, amount: number, at = this.world.clock.now()): Withdrawal | undefined {
    const { reward } = this.world.accounts.of(member);
    const id = this.all.length + 1;
    const move = { amount: -amount, kind: "WITHDRAWAL", reason: "ถอนเงิน", about: String(id), at };
    // Booked before the withdrawal is stored: if the ledger refuses, the list stays as it was and
    // the id is still free.
    if (!reward.book(move)) return undefined;
    // The fee is not booked. The whole amount leaves the ledger, and the history subtracts the fee
    // from what arrives once paid: 240 gives 230, while 500 arrives in full.
    const fee = amount >= withdrawalTerms.free ? 0 : withdrawalTerms.fee;
    const withdrawal: Withdrawal = { id, member, at, amount, fee, status: "OUTOFBEAUDITED" };
    this.all.push(withdrawal);
    return withdrawal;
  }

  pay(withdrawal: Withdrawal): void {
    withdrawal.status = "OUTOFPAYMENT";
  }

  /** The money is the member's again. */
  fail(withdrawal: Withdrawal, reason: Withdrawal["reason"], at = this.world.clock.now()): void {
    const { id, member, amount } = withdrawal;
    Object.assign(withdrawal, { status: "OUTOFPAYMENTFAIL", reason });
    // Carries the same id as the booking that took the money, so the two can be matched. The full
    // amount returns, with no fee kept.
    const back = { kind: "WITHDRAWAL_BACK", reason: "คืนเงินที่ถอนไม่สำเร็จ", about: String(id) };
    this.world.accounts.of(member).reward.book({ ...back, amount, at });
  }

  of(member: Member): Withdrawal[] {
    // Newest first. The filter makes a new array, so sorting it leaves the shared list in order.
    return this.all.filter((each) => each.member === member).sort((a, b) => b.at - a.at);
  }
}

/** Taking commission as cash, and what the app tells of it afterwards. */
export function payouts(world: World, inviters: Inviters, withdrawals: Withdrawals): Handlers {
  const { accounts, sms, words } = world;
  // The three words are only announced here; what they do is supplied for a member once there is a
  // withdrawal to act on.
  words.add("payout", "the newest withdrawal of commission is paid");
  words.add("reject", "the newest withdrawal of commission is refused, its money given back");
  words.add("bounce", "the newest withdrawal fails at the bank, its money given back");

  return {
    "POST /api/member/cashCollectionWithdrawal": forMembers(({ member, body }) => {
      const { reward, bankCards } = accounts.of(member);
      // Whatever is not a plain sum, such as "12.345", becomes 0 and is refused below as less than
      // 1 baht.
      const amount = typedSum(body.applicationAmount);
      if (inviters.of(member).cooperation) return refuse(1, "สมาชิกพาร์ทเนอร์ไม่สามารถรับเงินสดได้");
      // The minimum is asked of the balance and not of the sum: with 868 baht one may take 50,
      // with 99 nothing.
      if (reward.balance < withdrawalTerms.least) return refuse(1, "ยอดเงินยังไม่ถึงขั้นต่ำในการถอน");
      if (amount < 1) return refuse(1, "จำนวนเงินไม่ถูกต้อง");
      if (amount > reward.balance) return refuse(1, "ค่าคอมมิชชั่นคงเหลือไม่เพียงพอ");
      if (!bankCards.find(body.bankCardId)) return refuse(1, "ไม่พบบัญชีธนาคารนี้");
      // Comes last because it uses up the code; a mistake in the sum or the card can thus be
      // corrected with the same code.
      if (!sms.spend(body.phoneCaptchaId, member.mobile, body.captcha)) {
        return refuse(1, "รหัสยืนยันไม่ถูกต้องหรือหมดอายุ");
      }
      // The balance was compared above and nothing is awaited in between, so the money is still
      // there.
      const withdrawal = withdrawals.ask(member, amount)!;
      words.later(member, {
        payout: () => withdrawals.pay(withdrawal),
        reject: () => withdrawals.fail(withdrawal, "RISKREJECTION"),
        bounce: () => withdrawals.fail(withdrawal, "INCORRECTBANKCARD"),
      });
      return ok();
    }),

    "GET /api/member/cashCollectionHistory": forMembers(({ member }) =>
      ok(
        withdrawals.of(member).map(({ id, at, amount, fee, status, reason }) => ({
          id,
          applicationAmount: amount,
          feeAmount: fee,
          rewardAmount: 0,
          deductionAmount: 0,
          withdrawAmount: status === "OUTOFPAYMENT" ? satang(amount - fee) : 0,
          applicationTimeThDate: thaiTime(at),
          status,
          rejectionReason: reason,
        })),
      ),
    ),

    "GET /api/member/findAllByMemberIdMonthInfo": forMembers(({ member }) =>
      ok(
        monthsOfCommission(accounts.of(member).reward.entries).map((month, place) => ({
          id: place + 1,
          yearMonth: month.yearMonth,
          shareRegisterOneCount: month.registrations.count,
          registerOneAmount: month.registrations.amount,
          shareAuthenticationOneCount: month.applications.count,
          authenOneAmount: month.applications.amount,
          shareAuthenticationTwoCount: month.secondLevel.count,
          authenTwoAmount: month.secondLevel.amount,
          numberAwardAmount: month.awards.amount,
          monthTotalAmount: satang(
            month.registrations.amount +
              month.applications.amount +
              month.secondLevel.amount +
              month.awards.amount,
          ),
        })),
      ),
    ),
  };
}
