/*
 * Turns a checkout plan into an order at the head of the member's list, or returns a message that
 * says why not. Address and coupon are checked first, and booking the credit is the last step that
 * can refuse. So a refusal leaves the coupon unspent and the list as it was. Credit booking,
 * coupon and order all carry the same order number.
 */
import type { Member } from "../../members";
import { satang } from "../../ledger";
import type { World } from "../../world";
import { priceWith } from "./couponPrice";
import type { CheckoutPlan } from "./offers";
import type { ShopOrder } from "./orderRecords";
import { itemsOf } from "./records";

const day = 86_400_000;

/**
 * Shared by all members and not reset at midnight, so the running part tells apart orders of one
 * day. The day in front is the UTC day. A number is used up even when the credit is then refused.
 */
let placed = 0;
/** The day and a running number. */
const nextNumber = (now: Date) =>
  `${now.toISOString().slice(0, 10).replaceAll("-", "")}${String(++placed).padStart(6, "0")}`;

function instalmentsOf(
  { periods, average, totalAmount, downPaymentAmount }: CheckoutPlan,
  discount: number,
) {
  // A plan without periods has no instalments, and would divide by zero below.
  if (!periods) return undefined;
  // The share of the goods alone; what the average instalment has above it is the fee. With 10,000
  // in total, 1,000 paid down, 9 periods and an average of 1,080, the amount is 1,000 and the fee
  // 80.
  const amount = satang((totalAmount - downPaymentAmount) / periods);
  return { periods, amount, fee: satang(average - amount), discount };
}

/** Takes the order, or tells why not. */
export function placeOrder(
  { accounts, clock, shopUrl, shoppers }: World,
  member: Member,
  plan: CheckoutPlan,
  form: Record<string, unknown>,
  time = clock.now(),
): ShopOrder | string {
  const shopper = shoppers.of(member);
  const { coupons, credit: account } = accounts.of(member);
  // The comparison is strict, so the form has to carry the id as a string.
  const receiver = shopper.receivers.find(({ id }) => String(id) === form.receiverId);
  if (!receiver) return "กรุณาเลือกที่อยู่รับสินค้า";
  const coupon = coupons.of("ORDER", "UNUSED").find(({ code }) => code === form.code);
  const price = form.code ? priceWith(coupon, plan) : undefined;
  if (typeof price === "string") return price;
  const couponAmount = price?.couponAmount ?? 0;
  const credit = satang(plan.average * plan.periods);
  // What the coupon does not take off the down payment, it takes off the instalments.
  const offDownPayment =
    plan.downPaymentAmount - (price?.downPaymentAmount ?? plan.downPaymentAmount);
  // A coupon worth 100 that lowers the down payment by 30 leaves 70 for the instalments. The cap
  // keeps the held credit from falling below zero.
  const offInstalments = Math.min(satang(couponAmount - offDownPayment), credit);
  const held = satang(credit - offInstalments);
  const due = satang((price?.downPaymentAmount ?? plan.downPaymentAmount) - plan.discount);
  const items = itemsOf(plan, shopUrl);
  const sn = nextNumber(new Date(time));
  const reason = "ซื้อสินค้าแบบผ่อนชำระ";
  if (!account.book({ amount: -held, kind: "ORDER", reason, about: sn, at: time })) {
    return "วงเงินของคุณไม่เพียงพอ";
  }
  if (coupon) coupons.use(coupon, sn);
  const order: ShopOrder = {
    id: Number(sn.slice(2)),
    sn,
    // Where nothing is paid down there is no slip to wait for.
    status: due > 0 ? "PENDING_PAYMENT" : "PENDING_REVIEW",
    hasExpired: false,
    expire: time + 2 * day,
    createdDate: time,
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
    credit: held,
    instalments: instalmentsOf(plan, offInstalments),
    parcels: [],
    isReviewed: false,
  };
  // Puts the newest order first, so orders that are dated back have to be placed oldest first.
  shopper.orders.unshift(order);
  return order;
}
