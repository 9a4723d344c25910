/*
 * Tells the front page whether to remind a member of overdue bills, with the amount and, for
 * draws, the terms of a reduction if the desk has one. Late fees are charged first, then open
 * bills past their due time are gathered, and the desk quotes those of one kind. Guests and
 * members with nothing overdue get a plain `remind: false`.
 */
import { ok, type Handlers } from "../../handlers";
import { isChinese } from "../../http";
import { satang } from "../../ledger";
import type { World } from "../../world";
import type { BillDesk } from "./billDesk";
import { thaiDay } from "./drawTerms";

/** The front page reminds members of what is overdue; draws come first. */
export function reminder({ accounts, clock }: World, desk: BillDesk): Handlers {
  return {
    "GET /api/public/remandAndOverdueRelief": ({ member, headers }) => {
      if (!member) return ok({ remind: false });
      desk.chargeLateFees(member);
      const { bills } = accounts.of(member);
      // Draw bills are put in front, so the first element decides which kind is reminded of. Bills
      // under review are not asked for and so cause no reminder.
      const overdue = [...bills.of("DRAW", "OPEN"), ...bills.of("MONTH", "OPEN")].filter(
        ({ due }) => due < clock.now(),
      );
      const [first] = overdue;
      if (!first) return ok({ remind: false });
      // Kinds are not mixed in one amount: with an overdue draw and an overdue month, the sum
      // covers the draws alone.
      const same = overdue.filter(({ kind }) => kind === first.kind);
      const { total, shared, reduced } = desk.quote(member, same);
      const amount = satang(total - shared - reduced).toLocaleString("en");
      const chinese = isChinese(headers);
      const type = first.kind === "DRAW" ? "WITHDRAWAL" : "ORDER";
      const content = chinese
        ? `您有账单已逾期，待还${amount}฿，请尽快还款`
        : `คุณมีบิลเกินกำหนดชำระ ยอดค้าง ${amount}฿ กรุณาชำระโดยเร็ว`;
      // Without a reduction the answer has a single sentence; with one it is split into name,
      // date, amount and message.
      const reduction = first.kind === "DRAW" ? desk.reductionOf(member) : undefined;
      if (!reduction) return ok({ remind: true, type, content });
      return ok({
        remind: true,
        type,
        contentOverdueReliefName: chinese ? `${member.nickName}，您好` : `คุณ${member.nickName}`,
        contentOverdueReliefDate: thaiDay(reduction.until),
        contentOverdueReliefAmount: `${amount}฿`,
        contentOverdueReliefMessage: chinese
          ? "在此日期前还清该金额，即可关闭账单"
          : "ชำระยอดนี้ก่อนวันที่ข้างต้นเพื่อปิดบิล",
      });
    },
  };
}
