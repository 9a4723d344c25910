import type { Clock } from "./clock";
import { Ledger } from "./ledger";

export type BillState = "OPEN" | "UNDER_REVIEW" | "PAID";

interface NewBill {
  /** The instalments of one month, or one cash draw. */
  kind: "MONTH" | "DRAW";
  /** "202701", or the number of the draw. */
  about: string;
  due: number;
}

/** What is owed, with everything that made it more or less: its balance is what is left to pay. */
export class Bill {
  readonly debt: Ledger;
  /** A slip has been sent and nobody has looked at it yet. */
  underReview = false;

  constructor(
    readonly id: number,
    readonly kind: NewBill["kind"],
    readonly about: string,
    public due: number,
    clock: Clock,
  ) {
    this.debt = new Ledger(clock);
  }

  get state(): BillState {
    if (this.debt.balance === 0) return "PAID";
    return this.underReview ? "UNDER_REVIEW" : "OPEN";
  }
}

/** All bills of one member. */
export class Bills {
  private readonly all: Bill[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly nextId: () => number,
  ) {}

  /** The bill of this month or draw; there is only one, and it is made when first asked for. */
  open({ kind, about, due }: NewBill): Bill {
    const known = this.all.find((bill) => bill.kind === kind && bill.about === about);
    if (known) return known;
    const bill = new Bill(this.nextId(), kind, about, due, this.clock);
    this.all.push(bill);
    return bill;
  }

  /** The first due leads; without states, in every state. */
  of(kind: NewBill["kind"], ...states: BillState[]): Bill[] {
    return this.all
      .filter((bill) => bill.kind === kind && (!states.length || states.includes(bill.state)))
      .sort((one, other) => one.due - other.due);
  }

  find(id: unknown): Bill | undefined {
    return this.all.find((bill) => String(bill.id) === String(id));
  }
}
