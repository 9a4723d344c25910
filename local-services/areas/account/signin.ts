import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { Member } from "../../members";

interface Run {
  /** Days in a row, up to the last one. */
  days: number;
  last: string;
}

const dayOf = (time: number) => new Date(time).toDateString();

/** Ten coins more for each day in a row, up to a week; twice as many for who is verified. */
const coinsFor = (day: number, { account }: Member) =>
  Math.min(day, 7) * 10 * (account.authStatus === "AUTH" ? 2 : 1);

/** The daily check-in. */
export const signin: Area = ({ accounts, clock, seeds }) => {
  const runs = new Map<Member, Run>();
  const today = () => dayOf(clock.now());

  /** A day left out begins a new run. */
  const runOf = (member: Member): Run => {
    const run = runs.get(member);
    const goesOn = run && [today(), dayOf(clock.daysAgo(1))].includes(run.last);
    return goesOn ? run : { days: 0, last: "" };
  };

  seeds.add("0822222222", "checked in for the last two days", (_, member) =>
    runs.set(member, { days: 2, last: dayOf(clock.daysAgo(1)) }),
  );

  return {
    "GET /api/memberSignin/getSignDays": forMembers(({ member }) => {
      const { days, last } = runOf(member);
      const signToday = last === today();
      return ok({
        signToday,
        signDays: days,
        nextSignPoints: coinsFor(days + 1, member),
        signPoints: signToday ? coinsFor(days, member) : 0,
        authStatus: member.account.authStatus === "AUTH",
      });
    }),

    "GET /api/memberSignin/toSign": forMembers(({ member }) => {
      const { days, last } = runOf(member);
      if (last === today()) return refuse(1, "วันนี้คุณเช็คอินแล้ว");
      runs.set(member, { days: days + 1, last: today() });
      const amount = coinsFor(days + 1, member);
      accounts.of(member).coins.book({ amount, kind: "SIGN_IN", reason: "เช็คอินรายวัน" });
      return ok();
    }),
  };
};
