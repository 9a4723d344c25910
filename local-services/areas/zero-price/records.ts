/*
 * Turns an order into the record that the app reads, with prices from `pricesOf` and times written
 * out as text. Fields about finishing and shipping are left out until the order has got that far.
 */
import { isChinese, type ServiceRequest } from "../../http";
import { addressLine } from "../orders/orderRecords";
import { expiryOf, pricesOf, type Help, type PresentOrder } from "./presentOrders";

/**
 * Added before the time is written as UTC, so that the digits are those of Bangkok: 17:00 UTC
 * reads 00:00 of the next day. A fixed shift will do, as Thailand has no summer time.
 */
const bangkok = 7 * 3_600_000;

/** As phones in Thailand read it, without a zone. */
const localTime = (time: number) => new Date(time + bangkok).toISOString().slice(0, 19);

/** With the Buddhist year, and in figures that everybody reads. */
const shownTime = (time: number) =>
  new Date(time).toLocaleString("th-TH", {
    timeZone: "Asia/Bangkok",
    day: "2-digit",
    month: "2-digit",
    year: "numeric",
    hour: "2-digit",
    minute: "2-digit",
  });

const kinds: Record<Help["kind"], { th: string; zh: string }> = {
  REGISTERED: { th: "ลงทะเบียน", zh: "注册" },
  CERTIFIED: { th: "ยืนยันตัวตน", zh: "认证" },
};

const linkOf = (shopUrl: string, { code }: PresentOrder) => `${shopUrl}/free/${code}`;

/** An order under the names that the app knows. */
export function orderRecord(order: PresentOrder, shopUrl: string, { headers }: ServiceRequest) {
  // `friendsNeeded` can fall below zero: four registrations and then a certified friend make six
  // cuts of five, which gives -1. That is why `restCount` stops at 0.
  const { price, cut, rest, friendsNeeded } = pricesOf(order);
  // The 0 is never shown, as `endedAt` is read only for finished and expired orders, and `end` has
  // set it for both.
  const { product, receiver, parcel, endedAt = 0 } = order;
  const finished = order.state === "FINISHED";
  // An order can expire before its seven days are over, and then shows when it really ended. For
  // the others, Infinity leaves the planned expiry as the smaller value.
  const expired = order.state === "EXPIRED";
  const language = isChinese(headers) ? "zh" : "th";
  return {
    itemId: order.id,
    productName: product.name,
    productImageUrl: `${shopUrl}/pictures/${product.picture}.png`,
    alreadyDiscountAmount: cut,
    discountAmount: cut,
    restBalance: rest,
    restCount: Math.max(0, friendsNeeded),
    registeredCount: order.friends.length,
    salePrice: price,
    frontStatus: order.state,
    spreadDateTimeThText: shownTime(order.begins),
    expireDateTimeThText: shownTime(Math.min(expiryOf(order), expired ? endedAt : Infinity)),
    ...(finished && {
      finishDateTimeText: localTime(endedAt),
      finishDateTimeThText: shownTime(endedAt),
    }),
    ...(parcel && {
      shippedDateTimeThText: shownTime(parcel.at),
      deliveryCorp: parcel.courier,
      shippingSn: parcel.number,
    }),
    consignee: receiver.consignee,
    address: addressLine(receiver),
    phone: receiver.phone,
    shareJsonVo: { url: linkOf(shopUrl, order) },
    detailVos: order.friends.map(({ at, name, kind }) => ({
      spreadTime: shownTime(at),
      personName: name,
      spreadTypeText: kinds[kind][language],
    })),
  };
}
