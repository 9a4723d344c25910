import type { BankCard } from "../../bankCards";
import { cardDiscount } from "../../memberCards";
import type { Member } from "../../members";
import type { World } from "../../world";

export type DrawState =
  "TOBEAUDITED" | "WAITINGFORPAYMENT" | "OUTOFPAYMENT" | "OUTOFPAYMENTFAIL" | "REJECTED";

export interface Draw {
  id: number;
  amount: number;
  /** How long after the payout it is to be paid back. */
  days: 7 | 15;
  /** A member card is bought along with it. */
  buysCard: boolean;
  card?: BankCard;
  at: number;
  state: DrawState;
  reason?: "INCORRECTBANKCARD" | "RISKREJECTION";
}

interface NewDraw extends Pick<Draw, "amount" | "card"> {
  days?: Draw["days"];
  buysCard?: boolean;
  at?: number;
}

const DAY = 86_400_000;

/** Every member's draws, on their one credit account. */
export class DrawBook {
  private readonly all = new Map<Member, Draw[]>();
  private count = 9000;

  constructor(private readonly world: World) {}

  /** Newest first. */
  of(member: Member): readonly Draw[] {
    return [...(this.all.get(member) ?? [])].sort((one, other) => other.at - one.at);
  }

  running(member: Member): Draw | undefined {
    return this.of(member).find(({ state }) => /^(TOBEAUDITED|WAITINGFORPAYMENT)$/.test(state));
  }

  /** Takes the amount off the credit, or says nothing where there is not so much left. */
  apply(member: Member, wanted: NewDraw): Draw | undefined {
    const { at = this.world.clock.now(), days = 7, buysCard = false, ...rest } = wanted;
    const id = ++this.count;
    const { credit } = this.world.accounts.of(member);
    const taken = { amount: -rest.amount, kind: "DRAW", reason: "ถอนเงิน", about: String(id), at };
    if (!credit.book(taken)) return undefined;
    const draw: Draw = { ...rest, id, days, buysCard, at, state: "TOBEAUDITED" };
    this.all.set(member, [...(this.all.get(member) ?? []), draw]);
    return draw;
  }

  /** The money is on its way, and a bill for it stands open. */
  payOut(member: Member, draw: Draw, at = this.world.clock.now()): void {
    draw.state = "OUTOFPAYMENT";
    if (draw.card) draw.card.transferResult = "SUCCESS";
    const accounts = this.world.accounts.of(member);
    if (accounts.cards.inEffect) accounts.cards.saved += cardDiscount;
    if (draw.buysCard) accounts.cards.give("MONTH", "WITHDRAW_BUY", at);
    const about = String(draw.id);
    accounts.bills
      .open({ kind: "DRAW", about, due: at + draw.days * DAY })
      .debt.book({ amount: draw.amount, kind: "DRAW", reason: "ถอนเงิน", about, at });
  }

  /** A draw that nobody is paid for gives the credit back. */
  refuse(
    member: Member,
    draw: Draw,
    reason: NonNullable<Draw["reason"]>,
    at = this.world.clock.now(),
  ): void {
    const wrongCard = reason === "INCORRECTBANKCARD";
    Object.assign(draw, { state: wrongCard ? "OUTOFPAYMENTFAIL" : "REJECTED", reason });
    if (wrongCard && draw.card) draw.card.transferResult = "ERROR";
    const back = { kind: "DRAW_BACK", reason: "คืนวงเงินจากการถอนเงิน", about: String(draw.id) };
    this.world.accounts.of(member).credit.book({ ...back, amount: draw.amount, at });
  }
}
