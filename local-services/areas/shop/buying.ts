/*
 * Decides whether a choice may go into the cart: its plan has to exist and belong to the SKU that
 * is named.
 */
import { forMembers, ok, refuse, type Area } from "../../world";

/** The way of a product into the cart. */
export const buying: Area = ({ catalogue }) => {
  const chosen = (order: Record<string, unknown>) => {
    const plan = catalogue.plan(order.instalmentMethodId);
    // A missing quantity becomes NaN and fails the comparison.
    return plan && plan.sku.id === Number(order.skuId) && Number(order.quantity) >= 1;
  };
  const noPlan = () => refuse(1, "กรุณาเลือกสินค้าและแผนการชำระเงินใหม่อีกครั้ง");

  return {
    "POST /api/cart/add": forMembers(({ body }) => (chosen(body) ? ok() : noPlan())),
  };
};
