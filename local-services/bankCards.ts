export interface BankCardFields {
  bankName: string;
  bankNo: string;
  /** The branch code; empty on cards from before it was asked for. */
  code: string;
}

export interface BankCard extends BankCardFields {
  id: number;
  /** How the last transfer to it went. */
  transferResult: "" | "SUCCESS" | "ERROR";
}

/** The bank accounts that one member can be paid to. */
export class BankCards {
  private cards: BankCard[] = [];

  constructor(private readonly nextId: () => number) {}

  /** Oldest first. */
  get all(): readonly BankCard[] {
    return this.cards;
  }

  add(fields: BankCardFields, transferResult: BankCard["transferResult"] = ""): BankCard {
    const card = { ...fields, transferResult, id: this.nextId() };
    this.cards.push(card);
    return card;
  }

  /** Only among the member's own. */
  find(id: unknown): BankCard | undefined {
    return this.cards.find((card) => String(card.id) === String(id));
  }

  /** What was wrong with it may be right now. */
  change(card: BankCard, fields: BankCardFields): void {
    Object.assign(card, fields, { transferResult: "" });
  }

  remove(card: BankCard): void {
    this.cards = this.cards.filter((other) => other !== card);
  }
}
