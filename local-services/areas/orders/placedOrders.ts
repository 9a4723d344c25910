import type { Member } from "../../members";
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { satang } from "./offers";
import type { ShopOrder } from "./orderRecords";
import { plantPastOrders } from "./pastOrders";
import type { Shopper } from "./shoppers";

/** Where the members transfer to. */
const account = {
  bankLogo: "kasikornbank",
  bankName: "ธนาคารกสิกรไทย",
  accountName: "บริษัท ลูโมร่า ช้อปปิ้ง จำกัด",
  bankAccount: "087-1-23456-7",
};

const noOrder = () => refuse(1, "ไม่พบออเดอร์นี้");

const asListed = (order: ShopOrder) => {
  const { credit: _, memo: __, ...record } = order;
  const waits = order.status === "PENDING_PAYMENT";
  return { ...record, hasExpired: waits && order.expire < Date.now() };
};

/** What the member's coins can pay of an order. */
function deductionFor({ coins }: Shopper, { downPayment, amount }: ShopOrder) {
  const points = Math.min(coins, downPayment);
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
  const { shoppers, catalogue } = world;
  const shopperOf = (member: Member) => {
    const shopper = shoppers.of(member);
    plantPastOrders(catalogue, member, shopper, world.shopUrl);
    return shopper;
  };
  const find = (member: Member, sn: unknown) =>
    shopperOf(member).orders.find((order) => order.sn === sn);

  return {
    "GET /api/order/ordersList": forMembers(({ member, query }) => {
      const content = shopperOf(member)
        .orders.filter(({ status }) => !query.status || status === query.status)
        .map(asListed);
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
      return order ? ok(deductionFor(shopperOf(member), order)) : noOrder();
    }),

    "POST /api/order/paymentAuth": forMembers(({ member, body }) => {
      const order = find(member, body.orderSn);
      if (!order) return noOrder();
      // Where nothing is due the order is under review at once, and a slip does no harm.
      const waitsFor = order.downPayment > 0 ? "PENDING_PAYMENT" : "PENDING_REVIEW";
      if (order.status !== waitsFor) return refuse(1, "ออเดอร์นี้ไม่ได้รอการชำระเงิน");
      const shopper = shopperOf(member);
      const deduction = deductionFor(shopper, order);
      const points = Number(body.consumptionPoints) > 0 ? deduction.points : 0;
      const hasSlip = String(body.photoPath).startsWith(`${world.shopUrl}/files/`);
      if (!hasSlip && !(deduction.full && points)) return refuse(1, "กรุณาอัปโหลดสลิปการโอน");
      shopper.coins = satang(shopper.coins - points);
      order.status = "PENDING_REVIEW";
      order.pointsAmount = points;
      order.pointsDeductionAmount = satang(order.downPayment - points);
      return ok();
    }),
  };
};
