import type { Clock } from "./clock";

export type CardType = "MONTH" | "HAIFYEAR" | "DISCOUNT";

/** How many days a card of each type is good for. */
export const cardDays: Record<CardType, number> = { MONTH: 30, HAIFYEAR: 180, DISCOUNT: 30 };

/** What a card takes off the fee of each draw, in baht. */
export const cardDiscount = 20;

export interface MemberCard {
  id: number;
  type: CardType;
  /** How the member came by it: "CASH_BUY", "PICKUP". */
  source: string;
  days: number;
  at: number;
  state: "PENDING_REVIEW" | "SUCCESS" | "REJECT";
  begins: number;
  ends: number;
  refusal?: string;
}

const DAY = 86_400_000;

/** The cards of one member that make cash draws cheaper, and what was asked for. */
export class MemberCards {
  /** What they have saved so far, in baht. */
  saved = 0;
  private readonly known: MemberCard[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly nextId: () => number,
  ) {}

  /** Newest first. */
  get all(): MemberCard[] {
    return this.known.toSorted((one, other) => other.at - one.at || other.id - one.id);
  }

  get inEffect(): MemberCard | undefined {
    const now = this.clock.now();
    return this.held.find(({ begins, ends }) => begins <= now && now < ends);
  }

  private get held(): MemberCard[] {
    return this.known.filter(({ state }) => state === "SUCCESS");
  }

  /** Somebody has to look at it first. */
  ask(type: CardType, source: string, at = this.clock.now()): MemberCard {
    const days = cardDays[type];
    const id = this.nextId();
    const card: MemberCard = {
      ...{ id, type, source, days, at },
      ...{ state: "PENDING_REVIEW", begins: 0, ends: 0 },
    };
    this.known.push(card);
    return card;
  }

  /** The member has it; it takes effect when the one before it has ended. */
  approve(card: MemberCard, at = this.clock.now()): void {
    card.begins = Math.max(at, ...this.held.map(({ ends }) => ends));
    card.ends = card.begins + card.days * DAY;
    card.state = "SUCCESS";
  }

  refuse(card: MemberCard, refusal: string): void {
    Object.assign(card, { state: "REJECT", refusal });
  }

  give(type: CardType, source: string, at = this.clock.now()): void {
    this.approve(this.ask(type, source, at), at);
  }
}
