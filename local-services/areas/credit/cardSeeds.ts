/*
 * Sets up three members to try the card pages with: one with a full card history, one without
 * cards and one who is barred. Cards and bookings go into the member's accounts, while
 * special-price orders, earlier repayments and the bar go into the prizes object, which must be
 * the one the card routes read.
 */
import type { World } from "../../world";
import type { CardPrizes } from "./cardPrizes";
import { decideLater } from "./cardReview";

/** Members with cards in every state. */
export function seedCards(world: World, prizes: CardPrizes): void {
  const { seeds, clock } = world;
  const person = { password: "lumora", showWithdraw: true, account: { authStatus: "AUTH" } };

  seeds.add(
    { ...person, mobile: "0851400001", nickName: "มณี บัตรครบ" },
    "member cards waiting, in effect and refused; a special-price order for ten minutes; a bonus for a card",
    ({ cards, credit, reward }, member) => {
      const reason = "ผ่านการยืนยันตัวตน";
      credit.book({ amount: 15_000, kind: "LIMIT_AUTH", reason, at: clock.daysAgo(90) });
      reward.book({ amount: 350, kind: "AWARD", reason: "รางวัลพิเศษ", at: clock.daysAgo(15) });
      cards.refuse(cards.ask("MONTH", "CASH_BUY", clock.daysAgo(40)), "สลิปการโอนไม่ชัดเจน");
      cards.give("MONTH", "BIRTHDAY", clock.daysAgo(12));
      cards.give("HAIFYEAR", "CASH_BUY", clock.daysAgo(3));
      // Asked for 0.1 days ago, that is 2.4 hours, and left undecided, so this card keeps the
      // member from a further ordinary purchase until someone answers.
      decideLater(world, member, cards.ask("MONTH", "CASH_BUY", clock.daysAgo(0.1)));
      cards.saved = 120;
      prizes.openOrder(member, clock.now() + 600_000);
      // Three earlier repayments are just what the half-year card asks for, so it is open to this
      // member.
      prizes.tellRepaid(member, 3);
    },
  );
  seeds.add(
    { ...person, mobile: "0851400002", nickName: "สุดา ไม่มีบัตร" },
    "no member card yet, the half-year card locked, a bonus below the minimum",
    ({ credit, reward }) => {
      const reason = "ผ่านการยืนยันตัวตน";
      credit.book({ amount: 10_000, kind: "LIMIT_AUTH", reason, at: clock.daysAgo(20) });
      reward.book({ amount: 40, kind: "AWARD", reason: "รางวัลพิเศษ", at: clock.daysAgo(15) });
    },
  );
  seeds.add(
    { ...person, mobile: "0851400003", nickName: "บุญมี งดบัตร" },
    "gets no member cards",
    (_, member) => prizes.barred.add(member),
  );
}
