import { randomUUID } from "node:crypto";

import { satang } from "../../ledger";
import type { Member } from "../../members";
import type { World } from "../../world";
import type { Receiver } from "../orders/orderRecords";
import type { Product, Sku } from "../shop/catalogue";
import { reviewers } from "../shop/voices";

export interface Help {
  at: number;
  name: string;
  /** Who proves their identity helps twice as much as who only registers. */
  kind: "REGISTERED" | "CERTIFIED";
}

export interface PresentOrder {
  id: string;
  /** Names the order in its link, so that nobody finds others by counting. */
  code: string;
  member: Member;
  product: Product;
  sku: Sku;
  receiver: Receiver;
  begins: number;
  state: "SPREADING" | "FINISHED" | "EXPIRED" | "FAILED";
  endedAt?: number;
  friends: Help[];
  parcel?: { at: number; courier: string; number: string };
}

/** At most so many at a time for each member. */
export const mostRunning = 5;

const daysToInvite = 7;
const cutsNeeded = 5;
const couriers = ["ขนส่งไวทั่วไทย", "พัสดุด่วนสยาม"];

/** The campaign takes most of the price off by itself; friends cut the rest in equal steps. */
export function pricesOf({ sku, friends }: PresentOrder) {
  const left = satang(sku.price * 0.1);
  const step = satang(left / cutsNeeded);
  const cuts = friends.reduce((sum, { kind }) => sum + (kind === "CERTIFIED" ? 2 : 1), 0);
  const rest = cuts < cutsNeeded ? satang(left - step * cuts) : 0;
  return {
    price: sku.price,
    cut: satang(sku.price - rest),
    rest,
    friendsNeeded: cutsNeeded - cuts,
  };
}

export const expiryOf = ({ begins }: PresentOrder) => begins + daysToInvite * 86_400_000;

/** All orders for nothing, and what becomes of them. */
export class PresentOrders {
  private all: PresentOrder[] = [];

  constructor(private readonly world: World) {}

  /** Newest first. */
  of(member: Member): PresentOrder[] {
    return this.all
      .filter((order) => order.member === member)
      .sort((one, other) => other.begins - one.begins);
  }

  running = (member: Member) => this.of(member).filter(({ state }) => state === "SPREADING");

  find = (member: Member, id: unknown) => this.of(member).find((order) => order.id === String(id));

  byCode = (code: string) => this.all.find((order) => order.code === code);

  place(
    member: Member,
    { product, sku }: { product: Product; sku: Sku },
    receiver: Receiver,
    begins = this.world.clock.now(),
  ): PresentOrder {
    const order: PresentOrder = {
      id: String(24_070_001 + this.all.length),
      code: randomUUID().slice(0, 8),
      member,
      product,
      sku,
      // Where it goes does not change with the address book.
      receiver: { ...receiver },
      begins,
      state: "SPREADING",
      friends: [],
    };
    this.all.push(order);
    this.world.clock.at(expiryOf(order), () => this.end(order, "EXPIRED"));
    return order;
  }

  /** Nothing happens to an order that has ended. */
  end(order: PresentOrder, state: PresentOrder["state"], at = this.world.clock.now()): void {
    if (order.state === "SPREADING") Object.assign(order, { state, endedAt: at });
  }

  /** A friend comes by the order's link. */
  help(
    order: PresentOrder,
    kind: Help["kind"] = "REGISTERED",
    { at = this.world.clock.now(), name }: Partial<Help> = {},
  ): void {
    if (order.state !== "SPREADING") return;
    const place = Number(order.id) + order.friends.length * 3;
    order.friends.push({ at, kind, name: name ?? reviewers[place % reviewers.length]! });
    if (pricesOf(order).rest > 0) return;
    this.end(order, "FINISHED", at);
    const leaves = at + 86_400_000;
    this.world.clock.at(leaves, () => this.ship(order, leaves));
  }

  private ship(order: PresentOrder, at: number): void {
    const courier = couriers[Number(order.id) % couriers.length]!;
    order.parcel = { at, courier, number: `TH${order.id.padStart(12, "0")}` };
  }
}
