import { BankCards } from "./bankCards";
import { Bills } from "./bills";
import type { Clock } from "./clock";
import { Coupons } from "./coupons";
import { CreditAccount, Ledger } from "./ledger";
import { MemberCards } from "./memberCards";
import type { Member } from "./members";

/** Everything of value that one member has or owes. */
export interface MemberAccounts {
  credit: CreditAccount;
  /** Velko coins, 100 to a baht. */
  coins: Ledger;
  /** Commission and other rewards, in baht. */
  reward: Ledger;
  coupons: Coupons;
  bills: Bills;
  bankCards: BankCards;
  cards: MemberCards;
}

export class Accounts {
  private readonly known = new Map<number, MemberAccounts>();
  private count = 500;

  constructor(private readonly clock: Clock) {}

  of({ id }: Member): MemberAccounts {
    const known = this.known.get(id);
    if (known) return known;
    const nextId = () => ++this.count;
    const accounts: MemberAccounts = {
      credit: new CreditAccount(this.clock),
      coins: new Ledger(this.clock, "whole"),
      reward: new Ledger(this.clock),
      coupons: new Coupons(this.clock, nextId),
      bills: new Bills(this.clock, nextId),
      bankCards: new BankCards(nextId),
      cards: new MemberCards(this.clock, nextId),
    };
    this.known.set(id, accounts);
    return accounts;
  }

  /** Lets several areas tell a member's past, in any order; as a whole it has to add up. */
  furnish(member: Member, tell: () => void): void {
    const { credit, coins, reward } = this.of(member);
    for (const ledger of [credit, coins, reward]) ledger.furnish();
    tell();
    for (const ledger of [credit, coins, reward]) ledger.open();
  }
}
