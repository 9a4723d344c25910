import type { Clock } from "./clock";

export type CouponState = "UNUSED" | "USED" | "EXPIRED" | "LOCKED";

interface Common {
  name: string;
  /** Baht; 0 where it is good for a thing rather than an amount. */
  value: number;
  /** Before this time it is locked. */
  begins: number;
  ends: number;
  /** How the member got it: "BuyCoupon", "GIFT". */
  channel: string;
}

export interface OrderCoupon extends Common {
  kind: "ORDER";
  code: string;
  /** What it reduces: the down payment, the total or the last instalment. */
  application: "DOWN_PAYMENT" | "AMOUNT" | "LAST_PAYMENT";
  /** The least total that it is good for. */
  from: number;
  /** Good for any number of orders. */
  lasting: boolean;
}

/** Takes its value off the bill of a cash draw. */
export interface BillCoupon extends Common {
  kind: "BILL";
}

/** Opens a series. */
export interface SeriesCoupon extends Common {
  kind: "SERIES";
}

export type NewCoupon = OrderCoupon | BillCoupon | SeriesCoupon;

export type Coupon<Kind extends NewCoupon["kind"] = NewCoupon["kind"]> = Extract<
  NewCoupon,
  { kind: Kind }
> & {
  id: number;
  /** Held back, as by a review, whatever its dates say. */
  locked?: boolean;
  usedAt?: number;
  /** The number of what it was used for. */
  usedFor?: string;
};

/** All coupons of one member, whatever they are good for. */
export class Coupons {
  private readonly all: Coupon[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly nextId: () => number,
  ) {}

  add(coupon: NewCoupon): Coupon {
    const added = { ...coupon, id: this.nextId() };
    this.all.push(added);
    return added;
  }

  stateOf({ usedAt, locked, begins, ends }: Coupon): CouponState {
    const now = this.clock.now();
    if (usedAt !== undefined) return "USED";
    if (now > ends) return "EXPIRED";
    return locked || now < begins ? "LOCKED" : "UNUSED";
  }

  /** Oldest first; without states, in every state. */
  of<Kind extends NewCoupon["kind"]>(kind: Kind, ...states: CouponState[]): Coupon<Kind>[] {
    return this.all
      .filter((each): each is Coupon<Kind> => each.kind === kind)
      .filter((each) => !states.length || states.includes(this.stateOf(each)));
  }

  find(id: unknown): Coupon | undefined {
    return this.all.find((each) => String(each.id) === String(id));
  }

  /** Uses it up, or says false when it cannot be used now. */
  use(coupon: Coupon, usedFor: string): boolean {
    if (this.stateOf(coupon) !== "UNUSED") return false;
    if (coupon.kind === "ORDER" && coupon.lasting) return true;
    Object.assign(coupon, { usedAt: this.clock.now(), usedFor });
    return true;
  }
}
