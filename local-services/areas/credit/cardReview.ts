/*
 * Leaves a card's fate to a later word: acceptance approves this very card, refusal passes on the
 * words said, or a standard reason when none were.
 */
import type { MemberCard } from "../../memberCards";
import type { Member } from "../../members";
import type { World } from "../../world";

/** A transfer that people have to look at first. */
export function decideLater({ accounts, words }: World, member: Member, card: MemberCard): void {
  const { cards } = accounts.of(member);
  words.later(member, {
    accept: () => cards.approve(card),
    refuse: ({ rest }) => cards.refuse(card, rest.join(" ") || "ยอดเงินในสลิปไม่ตรงกับราคาบัตร"),
  });
}
