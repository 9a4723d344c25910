/*
 * Tells the draw pages how much a member can draw and whether something stands in the way. The
 * figures come from the credit balance, the obstacle from the verification state and the bills,
 * read afresh for a request. The reminder and intimacy routes give fixed answers and keep nothing.
 */
import { forMembers, ok, type Area } from "../../handlers";
import type { Member } from "../../members";

/** What the draw pages begin with, for members who have never drawn. */
export const drawRecords: Area = ({ accounts, clock }) => {
  const isOverdue = (member: Member, kind: "MONTH" | "DRAW") =>
    accounts
      .of(member)
      .bills.of(kind, "OPEN")
      .some(({ due }) => due < clock.now());

  const check = (member: Member) => {
    const { bills } = accounts.of(member);
    // The first match wins, so a member with both a monthly and a draw bill overdue is told of the
    // monthly one. A draw bill under review counts only when nothing is overdue.
    if (member.account.authStatus !== "AUTH") return "BLACK";
    if (isOverdue(member, "MONTH")) return "BILLMONTH";
    if (isOverdue(member, "DRAW")) return "WITHDRAWALBILL";
    return bills.of("DRAW", "UNDER_REVIEW").length ? "VOUCHER" : "NOBLACK";
  };

  return {
    "GET /api/withdrawal/getWithdrawalIndexPage": forMembers(({ member }) => {
      const { credit } = accounts.of(member);
      // The drawable amount is rounded down to whole hundreds: a balance of 1,250 gives 1,200.
      return ok({
        marqueeContent: "เบิกเงินสดได้ทุกวัน ตลอด 24 ชั่วโมง",
        availableWithdrawalBalance: credit.balance,
        withdrawableAmount: Math.floor(credit.balance / 100) * 100,
      });
    }),

    "GET /api/withdrawal/lastWithdrawDetail": forMembers(() => ok({})),

    "GET /api/withdrawal/getUserInfo": forMembers(({ member }) =>
      ok({ status: check(member), intimacyList: [] }),
    ),
    "POST /api/withdrawal/saveIIntimacyRecord": forMembers(() => ok()),

    "GET /api/withdrawal/withdrawalLevelPrivilege": forMembers(() => ok({ currentLevel: "C" })),

    "GET /api/withdrawal/ceditLimitIncreaseReminder": forMembers(() => ok({ reminder: false })),
    "POST /api/withdrawal/modifyReminder": forMembers(() => ok()),

    "GET /api/withdrawal/getShow": ({ member }) => ok({ show: member?.showWithdraw ?? false }),
  };
};
