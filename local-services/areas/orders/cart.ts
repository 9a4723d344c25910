/*
 * Answers the members' requests to see and change their carts. The state is the cart list that
 * shoppers keeps for each member; a line holds product, SKU, quantity and the id of the chosen
 * plan, but no amounts. Reading the cart therefore prices each line anew from the catalogue, while
 * the other handlers change the list and answer without a cart. Input that fits nothing is refused
 * before anything changes.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { priceLine, productDiscounts } from "./offers";
import type { CartLine } from "./shoppers";

const noPlan = () => refuse(1, "กรุณาเลือกสินค้าและแผนการชำระเงินใหม่อีกครั้ง");

/**
 * Callers convert with Number first, so missing text becomes NaN and "2.5" a fraction; both are
 * refused, as are zero and negative numbers.
 */
const isCount = (quantity: number) => Number.isInteger(quantity) && quantity > 0;

/** The members' carts, and the way of a product into them. */
export const cart: Area = (world) => {
  const { catalogue, shoppers } = world;

  /** Its amounts are those of all its pieces together. */
  const recordOf = (line: CartLine) => {
    const { product, sku, quantity, planId } = line;
    // The plan is taken for granted: a line put in by the add handler has already passed this
    // lookup. priceLine multiplies by the quantity, so three pieces at 100 give a price of 300,
    // which is also the subtotal.
    const { price, downPayment } = priceLine(line, catalogue.plan(planId)!.plan);
    return {
      skuId: sku.id,
      productId: product.id,
      skuName: product.name,
      skuPath: `/product/detail/${product.id}`,
      skuThumbnail: `${world.shopUrl}/pictures/${product.picture}.png`,
      skuSpecifications: sku.label.split(" ").filter(Boolean),
      price,
      downPayment,
      quantity,
      subtotal: price,
      lowStock: false,
    };
  };

  return {
    "GET /api/cart/get_current": forMembers(({ member }) => {
      const lines = shoppers.of(member).cart;
      return ok({
        cartListItemJsonVos: lines.map(recordOf),
        productDiscountJsonVos: productDiscounts.map(({ isFor, productCount, ...discount }) => ({
          valid: true,
          productIds: lines.filter(({ product }) => isFor(product)).map((line) => line.product.id),
          productCount,
          discountDescribeText: discount.discountDescribeText,
        })),
        quantity: lines.reduce((sum, { quantity }) => sum + quantity, 0),
      });
    }),

    "POST /api/cart/add": forMembers(({ member, body }) => {
      const chosen = catalogue.plan(body.instalmentMethodId);
      const quantity = Number(body.quantity);
      // A plan belongs to one SKU, so an id that exists but is for another SKU is refused like an
      // unknown one.
      if (!chosen || chosen.sku.id !== Number(body.skuId) || !isCount(quantity)) return noPlan();
      const { cart: lines } = shoppers.of(member);
      const known = lines.find(({ sku }) => sku.id === chosen.sku.id);
      // A SKU has one line at most: adding 2 and then 3 makes 5 pieces, and the plan chosen last
      // counts for all of them.
      if (known) {
        known.quantity += quantity;
        known.planId = chosen.plan.id;
      } else {
        const { product, sku, plan } = chosen;
        lines.unshift({ product, sku, quantity, planId: plan.id });
      }
      return ok();
    }),

    "POST /api/cart/modify": forMembers(({ member, body }) => {
      const line = shoppers.of(member).cart.find(({ sku }) => String(sku.id) === body.skuId);
      const quantity = Number(body.quantity);
      if (!line || !isCount(quantity)) return refuse(1, "ไม่พบสินค้านี้ในรถเข็น");
      // Replaces the quantity, where adding the product again would increase it.
      line.quantity = quantity;
      return ok();
    }),

    "POST /api/cart/removes": forMembers(({ member, body }) => {
      const shopper = shoppers.of(member);
      // The ids come as one text with commas, such as "100301,100501". Ids that are not in the
      // cart do no harm as long as one other matches.
      const gone = String(body.skuIds ?? "").split(",");
      const left = shopper.cart.filter(({ sku }) => !gone.includes(String(sku.id)));
      if (left.length === shopper.cart.length) return refuse(1, "กรุณาเลือกสินค้าที่ต้องการลบ");
      shopper.cart = left;
      return ok();
    }),

    "POST /api/cart/clear": forMembers(({ member }) => {
      shoppers.of(member).cart = [];
      return ok();
    }),
  };
};
