/*
 * Turns a buy-now request or a whole cart into plans, coupon prices and finally an order. Each
 * route works out afresh what is wanted and which plans fit it, so the amounts come from the
 * catalogue and the request only names ids and quantities. A request with a skuId leaves the cart
 * alone; one without it takes the cart. Coupon checks and order creation look up the plan in the
 * same way as the checkout page, which keeps their answers in step.
 */
import type { Coupon } from "../../coupons";
import { isChinese } from "../../http";
import type { Member } from "../../members";
import {
  forMembers,
  ok,
  refuse,
  type Area,
  type HandlerRequest,
  type MemberRequest,
} from "../../handlers";
import { instalmentName } from "../shop/records";
import { campaignGoods } from "../zero-price/campaignGoods";
import { priceWith } from "./couponPrice";
import { offersFor, productDiscounts, type CheckoutPlan, type Wanted } from "./offers";
import { putUnderReview } from "./orderRoad";
import { placeOrder } from "./placeOrder";
import { itemsOf } from "./records";
import { defaultReceiver, tagOf } from "./shoppers";

const emptyCart = "รถเข็นของคุณว่างเปล่า";
const noPlan = "กรุณาเลือกสินค้าและแผนการชำระเงินใหม่อีกครั้ง";

/**
 * The begin and end become ISO text in UTC, and a value of 50 is described as "50฿".
 */
const couponRecord = (coupon: Coupon<"ORDER">) => ({
  id: coupon.id,
  code: coupon.code,
  ccouponName: coupon.name,
  couponDesc: `${coupon.value}฿`,
  beginDate: new Date(coupon.begins).toISOString(),
  endDate: new Date(coupon.ends).toISOString(),
  superCategoryId: 0,
  couponApplication: coupon.application,
});

/** From what is wanted to a placed order. */
export const checkout: Area = (world) => {
  const { catalogue, shoppers } = world;

  /** One SKU when the request names it, else the whole cart. */
  const wantedBy = (member: Member, fields: Record<string, unknown>): Wanted[] | undefined => {
    // This is the member's own cart list, not a copy, and it may be empty. An empty list and
    // undefined mean different things: undefined stands for a named SKU that is unknown or a
    // quantity that is no positive whole number.
    if (fields.skuId === undefined) return shoppers.of(member).cart;
    const found = catalogue.sku(fields.skuId);
    const quantity = Number(fields.quantity);
    return found && Number.isInteger(quantity) && quantity > 0
      ? [{ ...found, quantity }]
      : undefined;
  };

  // The member's showWithdraw decides on credit here: without it, offersFor keeps only the plans
  // with a rate of 100.
  const offersOf = (member: Member, wanted: Wanted[]) =>
    offersFor(catalogue, wanted, member.showWithdraw);

  // Searches only what is offered to this member for these goods, so the id of another SKU's plan,
  // or of one that needs credit, finds nothing. Unusable wishes become an empty list, which has no
  // offers either. Ids may arrive as text or number, hence the comparison as strings.
  const planOf = (member: Member, fields: Record<string, unknown>, id: unknown) =>
    offersOf(member, wantedBy(member, fields) ?? [])
      .flatMap(({ plans }) => plans)
      .find((plan) => String(plan.id) === String(id));

  /** The plan that all lines of the cart were put in with. */
  const commonPlan = (member: Member, plans: CheckoutPlan[]) => {
    // Lines are compared by rate and periods, not by id: their plan ids belong to single SKUs,
    // while a plan for several SKUs has a number of its own. For example, 30 percent down over 6
    // months is 30 * 100 + 6 = 3006 there. One line with a different rate or period is enough for
    // no match.
    const chosen = shoppers.of(member).cart.map(({ planId }) => catalogue.plan(planId));
    return plans.find(({ rate, periods }) =>
      chosen.every((each) => each?.rate === rate && each.plan.periods === periods),
    );
  };

  const planRecord = (plan: CheckoutPlan, { headers }: HandlerRequest) => {
    const chinese = isChinese(headers);
    return {
      instalmentJsonVo: {
        id: plan.id,
        totalAmount: plan.totalAmount,
        downPaymentAmount: plan.downPaymentAmount,
        productDiscountDownpaymentAmountTotal: plan.discount,
        average: plan.average,
        periods: plan.periods,
        instalmentDesc: plan.periods ? instalmentName({ chinese, serverUrl: "" }) : "F",
      },
      orderJsonVos: [{ orderItemsVo: itemsOf(plan, world.shopUrl) }],
    };
  };

  const checkoutOf = (request: MemberRequest) => {
    const { member, query } = request;
    const shopper = shoppers.of(member);
    const { credit, coupons } = world.accounts.of(member);
    const wanted = wantedBy(member, query);
    // This check must come before the next one, since undefined has no length; it also keeps the
    // two messages apart.
    if (!wanted) return refuse(1, noPlan);
    if (!wanted.length) return refuse(1, emptyCart);
    const offers = offersOf(member, wanted);
    const plans = offers.flatMap((offer) => offer.plans);
    // The last plan of the last offer stands in wherever no plan is chosen, so the order in which
    // the catalogue lists rates and periods matters here.
    const full = plans.at(-1)!;
    const buysNow = query.skuId !== undefined;
    const chosen = buysNow
      ? plans.find(({ id }) => String(id) === query.instalmentMethodId)
      : commonPlan(member, plans);
    // Who takes a campaign's product for nothing has no plan, or one that is not for them.
    const free = buysNow && wanted.every(({ product }) => campaignGoods.has(product));
    // Only buying at once is refused for want of a plan. A cart whose lines have different plans
    // goes on with the last plan and is marked "noIdentical" in the answer.
    if (buysNow && !chosen && !free) return refuse(1, noPlan);
    const plan = chosen ?? full;
    const items = itemsOf(plan, world.shopUrl);
    // The coupons listed are those for which priceWith gives a price under this very plan; a
    // string from it is a reason against the coupon. With another plan the list can be different.
    return ok({
      instalmentsJson: Object.fromEntries(
        offers.map((offer) => [offer.rate, offer.plans.map((each) => planRecord(each, request))]),
      ),
      instalmentDefaultType: plan.rate === 100 ? "FULL_AMOUNT" : "MONTHS",
      instalmentMethodId: plan.id,
      instalmentDefaultId: (plans.find((each) => each.downPaymentAmount > 0) ?? full).id,
      defaultReceiver: defaultReceiver(shopper) ?? null,
      creditBalance: credit.balance,
      couponCodes: coupons
        .of("ORDER", "UNUSED")
        .filter((coupon) => typeof priceWith(coupon, plan) !== "string")
        .map(couponRecord),
      cartInstalmentMethod: chosen || free ? "" : "noIdentical",
      defaultShippingMethod: { id: 1 },
      defaultPaymentMethod: { id: 1 },
      cart: { tag: tagOf(shopper) },
      orders: [
        { orderItemsVo: items, quantity: items.reduce((sum, each) => sum + each.quantity, 0) },
      ],
      productDiscounts: productDiscounts.map(({ productCount, discountDescribeText, isFor }) => ({
        valid: true,
        productIds: wanted.filter(({ product }) => isFor(product)).map(({ product }) => product.id),
        productCount,
        discountDescribeText,
      })),
    });
  };

  // Gives either a price or the text of a refusal, and callers tell them apart by typeof. A code
  // that matches no unused order coupon leaves the coupon undefined, for which priceWith has its
  // own message; a missing plan is reported before any trouble with the coupon.
  const priceOf = ({ member, query }: MemberRequest, planId: unknown) => {
    const plan = planOf(member, query, planId);
    const coupons = world.accounts.of(member).coupons.of("ORDER", "UNUSED");
    const coupon = coupons.find(({ code }) => code === query.code);
    return plan ? priceWith(coupon, plan) : noPlan;
  };

  return {
    "GET /api/order/checkout": forMembers(checkoutOf),

    "GET /api/order/check_coupon": forMembers((request) => {
      const price = priceOf(request, request.query.instalmentId);
      return typeof price === "string" ? refuse(1, price) : ok();
    }),

    "GET /api/order/calculateCouponPrice": forMembers((request) => {
      const price = priceOf(request, request.query.instalmentMethodId);
      return typeof price === "string" ? refuse(1, price) : ok(price);
    }),

    "POST /api/order/create": forMembers(({ member, body }) => {
      const shopper = shoppers.of(member);
      const buysNow = body.skuId !== undefined;
      // The checkout answer carries the cart's tag, and the order must bring it back. If the tag
      // is no longer the same, the order is refused, so nobody orders a cart that differs from the
      // one they saw. Buying at once involves no cart and needs no tag.
      if (!buysNow && (!shopper.cart.length || body.cartTag !== tagOf(shopper))) {
        return refuse(1, "สินค้าในรถเข็นมีการเปลี่ยนแปลง กรุณาตรวจสอบอีกครั้ง");
      }
      const plan = planOf(member, body, body.instalmentMethodId);
      if (!plan) return refuse(1, noPlan);
      // placeOrder answers with a text when it refuses. Returning here leaves the cart as it was,
      // so the member can try again.
      const order = placeOrder(world, member, plan, body);
      if (typeof order === "string") return refuse(1, order);
      // Some orders are under review as soon as they are placed; they go straight on to the step
      // where the words accept, refuse and fail apply.
      if (order.status === "PENDING_REVIEW") putUnderReview(world, member, order);
      // Only an order made from the cart empties it. Buying one SKU at once must not lose what
      // else the member has collected.
      if (!buysNow) {
        shopper.cart = [];
        shopper.cartsOrdered++;
      }
      return ok({ orderSns: [order.sn], instalmentMethodId: plan.id });
    }),
  };
};
