/*
 * Lists a member's orders and takes them through payment: what to transfer, how much coins can
 * cover, and the proof that it is paid. Orders are looked up by number in the member's own list
 * only, so somebody else's number is answered like an unknown one. The preview of the coins and
 * the payment itself use the same calculation, so they agree while balance and order stay the
 * same.
 */
import { COINS_PER_BAHT, tooFewCoins } from "../../coinPrices";
import { satang, type Ledger } from "../../ledger";
import type { Member } from "../../members";
import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { ShopOrder } from "./orderRecords";
import { putUnderReview } from "./orderRoad";

/** Where the members transfer to. */
export const account = {
  bankLogo: "kasikornbank",
  bankName: "ธนาคารกสิกรไทย",
  accountName: "บริษัท ลูโมร่า ช้อปปิ้ง จำกัด",
  bankAccount: "087-1-23456-7",
};

export const noOrder = () => refuse(1, "ไม่พบออเดอร์นี้");

export const asListed = (order: ShopOrder, now: number) => {
  // The names with underscores only take these fields out, so that the rest goes to the member
  // without them.
  const { credit: _, instalments: _i, memo: __, parcels: ___, isReviewed: ____, ...record } = order;
  const waits = order.status === "PENDING_PAYMENT";
  // Expiry is worked out on reading, and only while a payment is awaited. An order placed 9 days
  // ago with 2 days to pay shows as expired; at the exact moment of expiry it does not yet.
  return { ...record, hasExpired: waits && order.expire < now };
};

/** What the member's coins can pay of an order. */
function deductionFor(coins: Ledger, { downPayment, amount }: ShopOrder) {
  // Coins never pay more than is due. If 100 coins made a baht, 2,500 coins would cover 25 of a
  // down payment of 80 and leave 55 to transfer.
  const points = Math.min(satang(coins.balance / COINS_PER_BAHT), downPayment);
  return {
    points,
    full: points > 0 && points === downPayment,
    nonAmountTotal: downPayment,
    amountAfterDeduction: satang(downPayment - points),
    amount,
  };
}

/** The member's orders and the proof that they are paid. */
export const placedOrders: Area = (world) => {
  const { shoppers, accounts, clock } = world;
  const find = (member: Member, sn: unknown) =>
    shoppers.of(member).orders.find((order) => order.sn === sn);

  return {
    "GET /api/order/ordersList": forMembers(({ member, query }) => {
      const content = shoppers
        .of(member)
        .orders.filter(({ status }) => !query.status || status === query.status)
        .map((order) => asListed(order, clock.now()));
      return ok({ page: { content }, ...account });
    }),

    "GET /api/order/payment": forMembers(({ member, query }) => {
      const order = find(member, query.orderSns);
      return order
        ? ok({ orderSns: [order.sn], downPayments: order.downPayment, ...account })
        : noOrder();
    }),

    "GET /api/order/point_amount": forMembers(({ member, query }) => {
      const order = find(member, query.orderSn);
      return order ? ok(deductionFor(accounts.of(member).coins, order)) : noOrder();
    }),

    "POST /api/order/paymentAuth": forMembers(({ member, body }) => {
      const order = find(member, body.orderSn);
      if (!order) return noOrder();
      // Where nothing is due the order is under review at once, and a slip does no harm.
      const waitsFor = order.downPayment > 0 ? "PENDING_PAYMENT" : "PENDING_REVIEW";
      // Once an order with a down payment has left PENDING_PAYMENT, it is turned away here, before
      // any coins are booked.
      if (order.status !== waitsFor) return refuse(1, "ออเดอร์นี้ไม่ได้รอการชำระเงิน");
      const { coins } = accounts.of(member);
      const deduction = deductionFor(coins, order);
      // The number sent counts only as yes or no: anything above zero uses as many coins as the
      // calculation allows.
      const points = Number(body.consumptionPoints) > 0 ? deduction.points : 0;
      if (Number(body.consumptionPoints) > 0 && !points) return refuse(1, tooFewCoins);
      const hasSlip = String(body.photoPath).startsWith(`${world.shopUrl}/files/`);
      // Coins replace the slip only where they cover the whole down payment; a part payment still
      // needs one.
      if (!hasSlip && !(deduction.full && points)) return refuse(1, "กรุณาอัปโหลดสลิปการโอน");
      const amount = -Math.round(points * COINS_PER_BAHT);
      coins.book({ amount, kind: "ORDER", reason: "หักชำระออเดอร์", about: order.sn });
      if (order.status === "PENDING_PAYMENT") putUnderReview(world, member, order);
      order.pointsAmount = points;
      order.pointsDeductionAmount = satang(order.downPayment - points);
      return ok();
    }),
  };
};
