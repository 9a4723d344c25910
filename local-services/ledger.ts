import type { Clock } from "./clock";

export interface Move {
  /** Baht, or whole coins; below zero when it leaves the account. */
  amount: number;
  /** What areas find it by: "ORDER", "RED_PACKET". */
  kind: string;
  /** Why, in the words of a statement. */
  reason: string;
  /** The number of the order, draw or person that it is about. */
  about?: string;
  /** When what is left of it is gone. */
  expires?: number;
  /** For what has happened before; now, where it is missing. */
  at?: number;
}

export interface Entry extends Move {
  id: string;
  at: number;
  /** What the account holds after it. */
  balance: number;
}

type Booked = Omit<Entry, "balance">;

export const satang = (amount: number) => Math.round(amount * 100) / 100;

/** Goes through all moves in the order of their time; what is spent leaves what expires first. */
function statement(moves: Booked[], now: number) {
  const entries: Entry[] = [];
  const incomes: { move: Booked; expires: number; left: number }[] = [];
  let balance = 0;
  const add = (move: Booked) => {
    balance = satang(balance + move.amount);
    entries.push({ ...move, balance });
  };
  const expireUntil = (time: number) => {
    for (const income of incomes) {
      if (income.expires > time) return;
      const { move, expires, left } = income;
      const { id, reason, about } = move;
      income.left = 0;
      if (left) {
        const gone = { id: `${id}-expired`, kind: "EXPIRED", reason: `หมดอายุ: ${reason}`, about };
        add({ ...gone, amount: -left, at: expires });
      }
    }
  };
  for (const move of moves) {
    expireUntil(move.at);
    if (move.amount > 0) {
      incomes.push({ move, expires: move.expires ?? Infinity, left: move.amount });
      incomes.sort((one, other) =>
        one.expires === other.expires ? 0 : one.expires - other.expires,
      );
    }
    let owed = Math.max(-move.amount, 0);
    for (const income of incomes) {
      const part = Math.min(income.left, owed);
      income.left = satang(income.left - part);
      owed = satang(owed - part);
    }
    add(move);
  }
  expireUntil(now);
  return { entries, incomes, balance };
}

/** One account: what came and went and why. Its balance is the sum of that, and never below zero. */
export class Ledger {
  private moves: Booked[] = [];
  private count = 0;
  /** While a member's past is being told, it may come in any order. */
  private furnishing = false;

  constructor(
    protected readonly clock: Clock,
    private readonly unit: "satang" | "whole" = "satang",
  ) {}

  /** Oldest first. */
  get entries(): Entry[] {
    return statement(this.moves, this.clock.now()).entries;
  }

  get balance(): number {
    return statement(this.moves, this.clock.now()).balance;
  }

  /** The part of the balance that is gone at that time if nobody spends it. */
  expiringUntil(time: number): number {
    const { incomes } = statement(this.moves, this.clock.now());
    return satang(
      incomes.reduce((sum, { expires, left }) => sum + (expires <= time ? left : 0), 0),
    );
  }

  /**
   * Books a move. Says false and changes nothing when it asks for more than there is, or for a part
   * of a coin.
   */
  book(move: Move): boolean {
    const amount = satang(move.amount);
    if (!Number.isFinite(amount) || (this.unit === "whole" && !Number.isInteger(move.amount))) {
      return false;
    }
    if (!amount) return true;
    const at = move.at ?? this.clock.now();
    const before = this.moves;
    this.moves = [...before, { ...move, amount, at, id: String(++this.count) }].sort(
      (one, other) => one.at - other.at || (this.furnishing ? other.amount - one.amount : 0),
    );
    if (this.furnishing || this.isSound()) return true;
    this.moves = before;
    return false;
  }

  protected isSound(): boolean {
    return this.entries.every(({ balance }) => balance >= 0);
  }

  /** Between `furnish` and `open`, only the whole has to add up. */
  furnish(): void {
    this.furnishing = true;
  }

  open(): void {
    this.furnishing = false;
    if (!this.isSound()) throw new Error(`Overdrawn: ${JSON.stringify(this.entries)}`);
  }

  /** For `bookAll`. */
  attempt(moves: () => boolean): boolean {
    const before = this.moves;
    if (moves()) return true;
    this.moves = before;
    return false;
  }
}

/** Books moves on several accounts, or none of them. */
export function bookAll(...moves: [Ledger, Move][]): boolean {
  const [first, ...others] = moves;
  if (!first) return true;
  const [ledger, move] = first;
  return ledger.attempt(() => ledger.book(move) && bookAll(...others));
}

/** What a member may still spend on credit; it changes with the limit, with purchases and repayments. */
export class CreditAccount extends Ledger {
  get limitChanges(): Entry[] {
    return this.entries.filter(({ kind }) => kind.startsWith("LIMIT"));
  }

  get limit(): number {
    return satang(this.limitChanges.reduce((sum, { amount }) => sum + amount, 0));
  }

  /** Nobody gets back more than was spent. */
  protected override isSound(): boolean {
    return super.isSound() && this.balance <= this.limit;
  }
}
