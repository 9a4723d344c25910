import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import type { Member } from "../../members";
import type { World } from "../../world";

type Prize = "CARD_RECEIVE" | "CARD_DISCOUNT_BUY";

const DAY = 86_400_000;

/** Cards that are won after a draw, and the orders at the special price that come of it. */
export class CardPrizes {
  /** Get no cards at all. */
  readonly barred = new Set<Member>();
  private readonly won = new Map<Member, Prize>();
  /** Until when a card at the special price may be paid. */
  private readonly orders = new Map<Member, number>();
  private readonly repaid = new Map<Member, number>();

  constructor(private readonly world: World) {
    world.words.add(
      "win",
      'the member wins a free member card, with "win discount" one at a special price',
      ({ member, rest: [kind] }) => {
        this.won.set(member, kind === "discount" ? "CARD_DISCOUNT_BUY" : "CARD_RECEIVE");
      },
    );
  }

  /** The time that is left, or nothing without an order. */
  orderOf(member: Member): number | undefined {
    const until = this.orders.get(member) ?? 0;
    return until > this.world.clock.now() ? until : undefined;
  }

  openOrder(member: Member, until = this.world.clock.now() + DAY): void {
    this.orders.set(member, until);
  }

  closeOrder(member: Member): void {
    this.orders.delete(member);
  }

  /** Bills that a member of the start has paid back, beside those that are on record. */
  repaidBefore(member: Member): number {
    return this.repaid.get(member) ?? 0;
  }

  tellRepaid(member: Member, count: number): void {
    this.repaid.set(member, count);
  }

  handlers(): Handlers {
    return {
      "GET /api/member/withdrawal/checkCardLotteryStatus": forMembers(({ member }) => {
        const lotteryResult = this.won.get(member);
        const open = !!lotteryResult;
        return ok({ lotteryActive: open, lotteryDialog: open, lotteryResult, discountPrice: 59 });
      }),

      "POST /api/member/withdrawal/receiveActiveCard": forMembers(({ member }) => {
        if (this.won.get(member) !== "CARD_RECEIVE") return refuse(1, "คุณไม่มีบัตรสมาชิกที่รอรับ");
        this.won.delete(member);
        this.world.accounts.of(member).cards.give("MONTH", "WITHDRAW_LOTTERY");
        return ok();
      }),

      "POST /api/card/discount/apply": forMembers(({ member }) => {
        if (this.won.get(member) !== "CARD_DISCOUNT_BUY") {
          return refuse(1, "คุณไม่มีสิทธิ์ซื้อบัตรราคาพิเศษ");
        }
        this.won.delete(member);
        this.openOrder(member);
        return ok();
      }),
    };
  }
}
