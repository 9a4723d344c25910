/*
 * Shows how a credit limit changed and runs the campaign that doubles it. Being invited is kept in
 * a set in memory, whereas the doubling itself is booked in the credit ledger, where the history
 * and the check for an earlier doubling find it. Asking for the mail changes no limit; that
 * happens when the member's word "double" follows.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { isChinese } from "../../http";
import type { Entry } from "../../ledger";
import type { Member } from "../../members";
import { thaiTime } from "./verifications";

const PAGE = 10;

/** Why a limit changed, for readers of Chinese; the others read what was booked. */
const inChinese: Record<string, string> = {
  LIMIT_AUTH: "身份认证通过",
  LIMIT_REPAID: "按时还款提额",
  LIMIT_PAPERS: "补充资料提额",
  LIMIT_CONTACT: "添加紧急联系人",
  LIMIT_EXCHANGE: "佣金兑换额度",
  LIMIT_DOUBLE: "额度翻倍活动",
  LIMIT_REVIEW: "额度定期调整",
};

/**
 * A minus comes with the number itself, so only gains need a sign added: 12000 becomes "+12,000฿"
 * and -500 becomes "-500฿". A kind without a Chinese text falls back to the booked reason.
 */
const show = ({ id, kind, reason, at, amount }: Entry, chinese: boolean) => ({
  id,
  changeTypeText: chinese ? (inChinese[kind] ?? reason) : reason,
  createdDateTh: thaiTime(at),
  changeValue: `${amount > 0 ? "+" : ""}${amount.toLocaleString("en-US")}฿`,
});

/** The credit limit: how it changed, and the campaign that doubles it. */
export const limits: Area = ({ accounts, clock, seeds, words }) => {
  /** Who may have the limit doubled. */
  const invited = new Set<Member>();

  words.add("double", "the member takes the doubled limit from the newest mail about it");

  seeds.add("0822222222", "a limit that grew in many steps", ({ credit }) => {
    // Steps 7, 15 and 23 go down and the other 21 go up, a net gain of 9,000. The dates run from
    // 198 to 106 days ago, four days apart, so the entries are booked oldest first.
    for (let step = 0; step < 24; step++) {
      const down = step % 8 === 7;
      credit.book({
        amount: down ? -500 : 500,
        kind: down ? "LIMIT_REVIEW" : "LIMIT_REPAID",
        reason: down ? "ปรับวงเงินตามรอบ" : "ชำระคืนตรงเวลา",
        at: clock.daysAgo(198 - 4 * step),
      });
    }
  });
  const person = { password: "lumora", showWithdraw: true, account: { authStatus: "AUTH" } };
  seeds.add(
    {
      ...person,
      mobile: "0851400004",
      nickName: "วันดี วงเงินคู่",
      email: "wandee@example.co.th",
    },
    "may have the credit limit doubled",
    ({ credit }, member) => {
      const reason = "ผ่านการยืนยันตัวตน";
      credit.book({ amount: 8000, kind: "LIMIT_AUTH", reason, at: clock.daysAgo(2) });
      invited.add(member);
    },
  );

  const wasDoubled = (member: Member) =>
    accounts.of(member).credit.limitChanges.some(({ kind }) => kind === "LIMIT_DOUBLE");

  return {
    "GET /api/v2/public/account/limit": ({ member }) =>
      ok(member ? { showActive: invited.has(member), email: member.email } : {}),

    "GET /api/v2/public/account/limit/hasDoubleLimit": ({ member }) =>
      ok(!!member && wasDoubled(member)),

    // Though it is a GET, it sends a mail.
    "GET /api/v2/public/account/limit/email": forMembers(({ member }) => {
      if (!invited.has(member)) return refuse(1, "คุณไม่ได้อยู่ในกิจกรรมวงเงิน 2 เท่า");
      if (!member.email) return refuse(1, "กรุณาเพิ่มอีเมลของคุณก่อน");
      words.later(member, {
        double: () => {
          // The mail can be asked for more than once while the invitation stands. Removing it here
          // lets the first answer count and makes a later one do nothing.
          if (!invited.delete(member)) return;
          const { credit } = accounts.of(member);
          // The limit is read at the moment of the answer, not when the mail was asked for: with a
          // limit of 8,000 the entry is 8,000.
          credit.book({ amount: credit.limit, kind: "LIMIT_DOUBLE", reason: "กิจกรรมวงเงิน 2 เท่า" });
        },
      });
      return ok();
    }),

    "GET /api/v2/public/account/limit/limitRecords": forMembers(({ member, query, headers }) => {
      // A reversed copy puts the latest bookings first and leaves the ledger's own order alone.
      const changes = accounts.of(member).credit.limitChanges.toReversed();
      // Pages count from zero: with 24 changes, page 2 holds the last four and the total is three
      // pages.
      const number = Number(query.page ?? 0);
      const chinese = isChinese(headers);
      return ok({
        content: changes
          .slice(number * PAGE, (number + 1) * PAGE)
          .map((change) => show(change, chinese)),
        page: {
          size: String(PAGE),
          number: String(number),
          totalElements: String(changes.length),
          totalPages: String(Math.ceil(changes.length / PAGE)),
        },
      });
    }),
  };
};
