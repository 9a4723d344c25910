import type { Member } from "../../members";
import type { World } from "../../world";
import { earn, monthOfCommission } from "./commission";

/** A reward for so many friends in a month, which one has to join first. */
export interface Challenge {
  /** Whether the member hears of it. */
  open: boolean;
  goal: number;
  amount: number;
  joined: boolean;
  received: boolean;
}

export interface Inviter {
  /** Partners are paid elsewhere. */
  cooperation: boolean;
  /** A new member's red envelope, in baht. */
  envelope: number;
  /** What may be taken at once for new registrations, by the campaigns that run. */
  direct?: { cash: boolean; coupon: boolean };
  /** One stands in the reward centre, the other above the bank cards. */
  challenges: { record: Challenge; exchange: Challenge };
  /** What commission buys beside coins, coupons and cards. */
  offers: { limit: boolean; passDirect: boolean };
}

/** Credited by itself once so many friends have registered in a month. */
export const incentive = { goal: 20, amount: 100 };

const newInviter = (): Inviter => ({
  cooperation: false,
  envelope: 10,
  challenges: {
    record: { open: true, goal: 15, amount: 30, joined: false, received: false },
    exchange: { open: true, goal: 15, amount: 50, joined: false, received: false },
  },
  offers: { limit: true, passDirect: false },
});

/** Everybody who invites friends, and how they stand; the money is in the reward account. */
export class Inviters {
  private readonly known = new Map<number, Inviter>();

  constructor(private readonly world: World) {}

  of({ id }: Member): Inviter {
    const known = this.known.get(id) ?? newInviter();
    this.known.set(id, known);
    return known;
  }

  monthOf(member: Member) {
    const { reward } = this.world.accounts.of(member);
    return monthOfCommission(reward.entries, this.world.clock.now());
  }

  /** A sum outside the monthly commission. */
  award(member: Member, amount: number, about?: string): void {
    const { reward } = this.world.accounts.of(member);
    reward.book({ amount, kind: "AWARD", reason: "รางวัลพิเศษ", about });
  }

  /** What the incentive has brought in this month. */
  incentivePaid(member: Member): number {
    const { reward } = this.world.accounts.of(member);
    const month = new Date(this.world.clock.now()).getMonth();
    return reward.entries
      .filter(({ about, at }) => about === "INCENTIVE" && new Date(at).getMonth() === month)
      .reduce((sum, { amount }) => sum + amount, 0);
  }

  friendRegisters(member: Member): number {
    const { clock, accounts } = this.world;
    const { reward } = accounts.of(member);
    const earned = earn(reward, "REGISTRATION", clock.now());
    const { goal, amount } = incentive;
    if (this.monthOf(member).registrations.count >= goal && !this.incentivePaid(member)) {
      this.award(member, amount, "INCENTIVE");
    }
    return earned;
  }

  friendApplies(member: Member): number {
    const { clock, accounts } = this.world;
    return earn(accounts.of(member).reward, "APPLICATION", clock.now());
  }
}
