import type { Member } from "../../members";
import type { World } from "../../world";
import type { Inviters } from "./inviters";

const most = 100;

/**
 * Friends register and apply at a word, one of each with every day that passes, and under `npm start`
 * a while after the member has looked for them. Gives the function that hears of such a look.
 */
export function friendsComeByThemselves(
  world: World,
  inviters: Inviters,
): (member: Member) => void {
  const { words, clock, members, accounts } = world;
  const times = (text = "1") => {
    const count = Number(text);
    if (!Number.isInteger(count) || count < 1 || count > most) {
      throw new Error(`"${text}" is no number of friends from 1 to ${most}.`);
    }
    return count;
  };

  words.add("friend", "a friend of the member registers, or as many as you say", (said) => {
    const count = times(said.rest[0]);
    let earned = 0;
    for (let each = 0; each < count; each++) earned += inviters.friendRegisters(said.member);
    return `${count} registered, which earns ${said.member.mobile} ${earned} baht`;
  });
  words.add("apply", "a friend of the member applies for credit", ({ member }) => {
    return `it earns ${member.mobile} ${inviters.friendApplies(member)} baht`;
  });

  const tomorrow = () =>
    clock.at(clock.daysAhead(1), () => {
      for (const member of members.everybody()) {
        if (!accounts.of(member).reward.entries.length) continue;
        inviters.friendRegisters(member);
        inviters.friendApplies(member);
      }
      tomorrow();
    });
  tomorrow();

  const expected = new Set<Member>();
  return (member) => {
    if (words.patience === undefined || expected.has(member)) return;
    expected.add(member);
    words.later(member, {
      friend: () => {
        expected.delete(member);
        inviters.friendRegisters(member);
        // Every other one wants credit, too.
        if (inviters.monthOf(member).registrations.count % 2 === 0) inviters.friendApplies(member);
      },
    });
  };
}
