/*
 * Prepares sample members and fills their reward ledgers with dated bookings. Each callback books
 * what the friends earned before anything is spent, because a withdrawal needs money in the
 * ledger. Withdrawals go through the shared Withdrawals object, so that ledger and withdrawal
 * history agree, while flags for challenges and offers are set on the record that Inviters keeps
 * for the member.
 */
import type { Ledger } from "../../ledger";
import type { World } from "../../world";
import { earn } from "./commission";
import { incentive, type Inviters } from "./inviters";
import type { Withdrawals } from "./withdrawals";

/** Members at each point of earning commission and spending it. */
export function seedInvitations(world: World, inviters: Inviters, withdrawals: Withdrawals): void {
  const { seeds, clock } = world;

  /** Spread over the days before; in the month that runs, over what has passed of it. */
  const friends = (reward: Ledger, registrations: number, applications: number, daysAgo = 0) => {
    const now = new Date(clock.now());
    const monthBegan = new Date(now.getFullYear(), now.getMonth(), 1).getTime();
    // With daysAgo, bookings of a kind follow one another by a minute. Otherwise the part of the
    // month that has passed is cut into count + 1 equal steps, so none lies in the future: with
    // nine days gone, two bookings fall three and six days after the month began.
    const time = (place: number, count: number) =>
      daysAgo
        ? clock.daysAgo(daysAgo) + place * 60_000
        : monthBegan + ((clock.now() - monthBegan) * (place + 1)) / (count + 1);
    for (let each = 0; each < registrations; each++) {
      earn(reward, "REGISTRATION", time(each, registrations));
    }
    for (let each = 0; each < applications; each++) {
      earn(reward, "APPLICATION", time(each, applications));
    }
    const { amount, goal } = incentive;
    // The loops call earn directly and not friendRegisters, so the incentive has to be booked
    // here. It gets no time of its own and is therefore left out for past months. 21 registrations
    // bring it, 18 do not.
    if (!daysAgo && registrations >= goal) {
      reward.book({ amount, kind: "AWARD", reason: "รางวัลพิเศษ", about: "INCENTIVE" });
    }
  };

  const spend = (reward: Ledger, kind: string, amount: number, daysAgo: number) =>
    reward.book({ amount: -amount, kind, reason: "แลกค่าคอมมิชชั่น", at: clock.daysAgo(daysAgo) });

  seeds.add(
    "0822222222",
    "commission above the minimum, spent in many ways",
    ({ reward }, member) => {
      // Everything earned 75 and 40 days ago precedes the first withdrawal, 39 days ago.
      friends(reward, 60, 30, 75);
      friends(reward, 40, 20, 40);
      friends(reward, 12, 10);
      const kinds = ["USE_COINS", "USE_COUPON", "USE_COINS", "USE_CARD", "USE_LIMIT"];
      // Takes 20 baht a day from 38 down to 16 days ago, 460 in all, with the kinds in turn.
      // USE_COINS stands twice in the list and so comes up ten times in 23.
      for (let each = 0; each < 23; each++) spend(reward, kinds[each % 5]!, 20, 38 - each);
      withdrawals.pay(withdrawals.ask(member, 240, clock.daysAgo(39))!);
      const wrong = withdrawals.ask(member, 100, clock.daysAgo(37))!;
      // Gives the 100 baht back a day after they left, so this withdrawal shows in the history but
      // does not change the balance.
      withdrawals.fail(wrong, "INCORRECTBANKCARD", clock.daysAgo(36));
      for (let each = 0; each < 4; each++) {
        // The added milliseconds give the four bookings distinct times.
        const at = clock.daysAgo(38) + each;
        reward.book({ amount: 8, kind: "SECOND_LEVEL", reason: "เพื่อนของเพื่อนสมัครวงเงิน", at });
      }
    },
  );

  const person = { password: "lumora", showWithdraw: true };
  const verified = { ...person, account: { authStatus: "AUTH" } };

  seeds.add(
    { ...verified, mobile: "0852300001", nickName: "มานะ ขยัน" },
    "commission below the minimum, a challenge under way",
    ({ reward }, member) => {
      friends(reward, 8, 1);
      // With 8 friends of 15, both challenges come out as NOT_QUALIFIED with 7 missing.
      Object.assign(inviters.of(member).challenges.record, { joined: true });
      Object.assign(inviters.of(member).challenges.exchange, { joined: true });
    },
  );
  seeds.add(
    { ...verified, mobile: "0852300002", nickName: "ปิติ ร่วมค้า" },
    "a partner, who cannot withdraw; both rewards for newcomers, a challenge won",
    ({ reward }, member) => {
      friends(reward, 21, 9);
      const inviter = inviters.of(member);
      // This flag is what makes the withdrawal route refuse, whatever the balance.
      inviter.cooperation = true;
      inviter.direct = { cash: true, coupon: true };
      // 21 friends are past the goal of 15, so having joined is enough for QUALIFIED; the reward
      // is still to be taken.
      inviter.challenges.record.joined = true;
      inviter.challenges.exchange.joined = true;
    },
  );
  seeds.add(
    { ...person, mobile: "0852300003", nickName: "ชูใจ มุ่งมั่น" },
    "not verified, can buy the right to pass directly",
    ({ reward }, member) => {
      friends(reward, 30, 15);
      const inviter = inviters.of(member);
      inviter.offers = { limit: false, passDirect: true };
      inviter.direct = { cash: true, coupon: false };
    },
  );
  seeds.add(
    { ...person, mobile: "0852300004", nickName: "วีระ รอผล" },
    "not verified, has bought the right to pass directly; challenges received",
    ({ reward }, member) => {
      friends(reward, 18, 3);
      const inviter = inviters.of(member);
      inviter.offers = { limit: false, passDirect: true };
      inviter.direct = { cash: false, coupon: true };
      for (const challenge of Object.values(inviter.challenges)) {
        // Sets the flags alone: no award is booked for either challenge.
        Object.assign(challenge, { joined: true, received: true });
      }
      member.account.passesDirectly = true;
    },
  );
  seeds.add(
    { ...verified, mobile: "0852300005", nickName: "สมศรี มีทุน" },
    "commission for credit limit and the right to pass directly",
    ({ reward, credit }, member) => {
      credit.book({ amount: 10_000, kind: "LIMIT_AUTH", reason: "ผ่านการยืนยันตัวตน" });
      friends(reward, 100, 40);
      inviters.of(member).offers = { limit: true, passDirect: true };
    },
  );
}
