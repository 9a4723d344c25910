import type { Member } from "../../members";
import type { Product, Sku } from "../shop/catalogue";
import { areaName } from "./areaTree";
import type { Receiver, ShopOrder } from "./orderRecords";

/** Pieces of one SKU, and the plan that was chosen with them. */
export interface CartLine {
  product: Product;
  sku: Sku;
  quantity: number;
  /** As the catalogue numbers its plans. */
  planId: number;
}

/** What one member keeps in the shop. */
export interface Shopper {
  cart: CartLine[];
  /** How many carts have been ordered so far. */
  cartsOrdered: number;
  receivers: Receiver[];
  /** Newest first. */
  orders: ShopOrder[];
}

type Home = Omit<Receiver, "id" | "isDefault" | "areaName">;

/** The first one is the default. */
const homes: Record<string, Home[]> = {
  "0811111111": [
    {
      consignee: "มะลิ ใจดี",
      phone: "0811111111",
      address: "88/12 ซอยลาดพร้าว 71",
      zipCode: "10230",
      areaId: 100601,
    },
  ],
  "0822222222": [
    {
      consignee: "สมชาย รุ่งเรือง",
      phone: "0822222222",
      address: "199 หมู่ 4 ถนนห้วยแก้ว",
      zipCode: "50200",
      areaId: 500105,
    },
    {
      consignee: "สมชาย (ที่ทำงาน)",
      phone: "0822222222",
      address: "อาคารล้านนาเพลส ชั้น 8 ถนนช้างคลาน",
      zipCode: "50100",
      areaId: 500103,
    },
  ],
};

/** Everybody's cart, addresses and orders. */
export class Shoppers {
  private readonly known = new Map<number, Shopper>();

  of({ id, mobile }: Member): Shopper {
    const known = this.known.get(id);
    if (known) return known;
    const shopper: Shopper = {
      cart: [],
      cartsOrdered: 0,
      receivers: (homes[mobile] ?? []).map((home, place) => ({
        id: id * 10 + place,
        isDefault: place === 0,
        ...home,
        areaName: areaName(home.areaId) ?? "",
      })),
      orders: [],
    };
    this.known.set(id, shopper);
    return shopper;
  }
}

export const defaultReceiver = ({ receivers }: Shopper) =>
  receivers.find(({ isDefault }) => isDefault);

/**
 * Another cart has another tag, so that nobody orders what has changed since the checkout; nor is a new one
 * with the same things in it the one that has been ordered.
 */
export const tagOf = ({ cart, cartsOrdered }: Shopper) =>
  [
    cartsOrdered,
    ...cart.map(({ sku, quantity, planId }) => [sku.id, quantity, planId].join(".")),
  ].join("-");
