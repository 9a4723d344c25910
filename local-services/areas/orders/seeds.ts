/*
 * Registers what members start with: purchases for two known numbers, a buyer with orders in many
 * states, and coupons for everybody. Purchases are not written as finished records. They go
 * through the same placing as real orders, dated back, and are then moved on to the state they
 * should show. The area adds no routes of its own.
 */
import type { Area } from "../../handlers";
import type { Member } from "../../members";
import { areaName } from "./areaTree";
import { offersFor } from "./offers";
import type { ShopOrder } from "./orderRecords";
import { end, putUnderReview, send, waitForShipment } from "./orderRoad";
import { placeOrder } from "./placeOrder";

/**
 * Several ids make one order with several items, one piece of each.
 */
type Purchase = [productIds: number[], status: string, daysAgo: number];

/** What members with an address have bought before. */
const past: Purchase[] = [
  [[1011], "COMPLETED", 64],
  [[1043], "SHIPPED", 5],
  [[1027], "PENDING_SHIPMENT", 2],
];

/** An order in every state; the first has waited for its slip too long. */
const everyState: Purchase[] = [
  [[1019], "PENDING_PAYMENT", 9],
  [[1033], "CANCELED", 8],
  [[1035], "DENIED", 7],
  [[1041], "FAILED", 6],
  [[1011, 1059], "RECEIVED", 5],
  [[1043], "SHIPPED", 4],
  [[1027], "PENDING_SHIPMENT", 2],
  [[1067], "PENDING_REVIEW", 1],
  [[1005, 1021], "PENDING_PAYMENT", 0],
];

/** What members come with: orders in several states, and the coupons that are running. */
export const seeds: Area = (world) => {
  const { clock, catalogue, shoppers } = world;

  // Takes an order from where placing left it to the wanted state. The branches go from the
  // earliest states to the latest, and each returns before the steps that only later ones need.
  const bring = (member: Member, order: ShopOrder, status: string) => {
    if (status === "PENDING_PAYMENT") return;
    if (/^(CANCELED|DENIED|FAILED)$/.test(status)) return void end(world, member, order, status);
    if (status === "PENDING_REVIEW") return putUnderReview(world, member, order);
    // From here on the order counts as paid, whereas placing left the amount at 0.
    order.amountPaid = order.downPayment;
    if (status === "PENDING_SHIPMENT") return waitForShipment(world, member, order);
    send(world, order);
    // SHIPPED, RECEIVED and COMPLETED all go through sending; the last two differ only in the
    // status set here.
    order.status = status;
  };

  const tellPast = (member: Member, purchases: Purchase[]) => {
    // The member needs an address by now, since the loop reads its id without a check.
    const [receiver] = shoppers.of(member).receivers;
    // Purchases run from oldest to newest. Placing puts an order in front, so the list ends up
    // with the newest first.
    for (const [productIds, status, daysAgo] of purchases) {
      const wanted = productIds.map((id) => {
        const product = catalogue.product(id)!;
        return { product, sku: product.skus[0]!, quantity: 1 };
      });
      const plan = offersFor(catalogue, wanted, false)[0]!.plans[0]!;
      const form = { receiverId: String(receiver!.id) };
      // The time passed in dates the number, the creation and the expiry alike. So the unpaid
      // order of 9 days ago ran out 7 days ago.
      const order = placeOrder(world, member, plan, form, clock.daysAgo(daysAgo));
      // A refusal comes back as a string; that purchase is left out and the next one follows.
      if (typeof order !== "string") bring(member, order, status);
    }
  };
  for (const mobile of ["0811111111", "0822222222"]) {
    world.seeds.add(mobile, "orders received, sent and to be sent", (_, member) =>
      tellPast(member, past),
    );
  }

  const buyer = { mobile: "0851700001", password: "lumora", nickName: "อารี มีสุข" };
  world.seeds.add(
    { ...buyer, showWithdraw: true, showChatService: true, account: { authStatus: "AUTH" } },
    "an order in every state",
    (_, member) => {
      // These are the shopper's own arrays, not copies: the address pushed here is found when
      // placing, and the new orders show up in the list searched below.
      const { receivers, orders } = shoppers.of(member);
      receivers.push({
        id: member.id * 10,
        consignee: buyer.nickName,
        phone: buyer.mobile,
        address: "27/4 ซอยอารีย์ 3 ถนนพหลโยธิน",
        areaId: 100601,
        areaName: areaName(100601) ?? "",
        zipCode: "10400",
        isDefault: true,
      });
      tellPast(member, everyState);
      const sent = orders.find(({ status }) => status === "SHIPPED");
      if (sent) sent.merchandiseNameTh = "กระเป๋าผ้า Lumora";
    },
  );

  world.seeds.everybody(({ coupons }) => {
    // Shared by the three coupons: valid from 10 days back to 50 days ahead.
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
