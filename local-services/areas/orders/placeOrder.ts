import type { Member } from "../../members";
import { priceWith } from "./coupons";
import { satang, type CheckoutPlan } from "./offers";
import type { ShopOrder } from "./orderRecords";
import { itemsOf } from "./records";
import type { Shopper } from "./shoppers";

const day = 86_400_000;

let placed = 0;
/** The day and a running number. */
const nextNumber = (now: Date) =>
  `${now.toISOString().slice(0, 10).replaceAll("-", "")}${String(++placed).padStart(6, "0")}`;

/** Takes the order, or tells why not. */
export function placeOrder(
  member: Member,
  shopper: Shopper,
  plan: CheckoutPlan,
  form: Record<string, unknown>,
  serverUrl: string,
  now = new Date(),
): ShopOrder | string {
  const receiver = shopper.receivers.find(({ id }) => String(id) === form.receiverId);
  if (!receiver) return "กรุณาเลือกที่อยู่รับสินค้า";
  const coupon = shopper.coupons.find(({ code }) => code === form.code);
  const price = form.code ? priceWith(coupon, plan) : undefined;
  if (typeof price === "string") return price;
  const couponAmount = price?.couponAmount ?? 0;
  const credit = satang(plan.average * plan.periods);
  if (satang(member.account.balance + couponAmount) < credit) return "วงเงินของคุณไม่เพียงพอ";

  const due = satang((price?.downPaymentAmount ?? plan.downPaymentAmount) - plan.discount);
  const items = itemsOf(plan, serverUrl);
  const sn = nextNumber(now);
  const order: ShopOrder = {
    id: Number(sn.slice(2)),
    sn,
    // Where nothing is paid down there is no slip to wait for.
    status: due > 0 ? "PENDING_PAYMENT" : "PENDING_REVIEW",
    hasExpired: false,
    expire: now.getTime() + 2 * day,
    createdDate: now.getTime(),
    consignee: receiver.consignee,
    phone: receiver.phone,
    address: receiver.address,
    areaName: receiver.areaName,
    orderItemsVo: items,
    quantity: items.reduce((sum, { quantity }) => sum + quantity, 0),
    paymentMethodName: "โอนเงินผ่านธนาคาร",
    price: plan.totalAmount,
    downPaymentRate: plan.rate / 100,
    couponAmount,
    productDiscountDownpaymentAmountTotal: plan.discount,
    downPayment: due,
    pointsAmount: 0,
    pointsDeductionAmount: due,
    amount: satang(plan.totalAmount - plan.discount - couponAmount),
    amountPaid: 0,
    memo: String(form.memo ?? ""),
    credit,
  };
  member.account.balance = satang(member.account.balance - credit);
  shopper.orders.unshift(order);
  return order;
}
