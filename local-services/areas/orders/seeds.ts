import type { Area } from "../../handlers";
import type { Member } from "../../members";
import { offersFor } from "./offers";
import { placeOrder } from "./placeOrder";

/** What members with an address have bought before: product, state, and how many days ago. */
const past: [productId: number, status: string, daysAgo: number][] = [
  [1011, "COMPLETED", 64],
  [1043, "SHIPPED", 5],
  [1027, "PENDING_SHIPMENT", 2],
];

/** What members come with: orders in several states, and the coupons that are running. */
export const seeds: Area = (world) => {
  const { clock, catalogue, shoppers } = world;

  const tellPast = (member: Member) => {
    const [receiver] = shoppers.of(member).receivers;
    for (const [productId, status, daysAgo] of past) {
      const product = catalogue.product(productId)!;
      const wanted = [{ product, sku: product.skus[0]!, quantity: 1 }];
      const plan = offersFor(catalogue, wanted, false)[0]!.plans[0]!;
      const form = { receiverId: String(receiver!.id) };
      const order = placeOrder(world, member, plan, form, clock.daysAgo(daysAgo));
      if (typeof order !== "string") {
        Object.assign(order, { status, amountPaid: order.downPayment });
      }
    }
  };
  for (const mobile of ["0811111111", "0822222222"]) {
    world.seeds.add(mobile, "orders received, sent and to be sent", (_, member) =>
      tellPast(member),
    );
  }

  world.seeds.everybody(({ coupons }) => {
    const running = {
      kind: "ORDER",
      channel: "GIFT",
      begins: clock.daysAgo(10),
      ends: clock.daysAhead(50),
      lasting: true,
    } as const;
    coupons.add({
      ...running,
      code: "LUMORA100",
      name: "ลดทั้งร้าน 100 บาท",
      application: "AMOUNT",
      value: 100,
      from: 1000,
    });
    coupons.add({
      ...running,
      code: "DOWN50",
      name: "ช่วยดาวน์ 50 บาท",
      application: "DOWN_PAYMENT",
      value: 50,
      from: 500,
    });
    coupons.add({
      ...running,
      code: "LAST200",
      name: "ลดงวดสุดท้าย 200 บาท",
      application: "LAST_PAYMENT",
      value: 200,
      from: 5000,
    });
  });

  return {};
};
