import assert from "node:assert/strict";

import type { Phone } from "./phone";

/** What the app has sent on the way from the product to the proof, in its order. */
const road = [
  "GET /api/order/checkout",
  "GET /api/order/checkout",
  "GET /api/order/check_coupon",
  "GET /api/order/calculateCouponPrice",
  "POST /api/order/create",
  "GET /api/order/payment",
  "GET /api/order/point_amount",
  "GET /api/order/point_amount",
  "POST /api/file/upload",
  "POST /api/order/paymentAuth",
];

/** A phone on instalments, from its page to the slip of the transfer, by somebody in a hurry. */
export async function buyAtOnce({ page, world, open }: Phone): Promise<void> {
  const button = (name: string) =>
    page.getByRole("button", { name, exact: true }).filter({ visible: true }).last();
  const see = (text: string) => page.getByText(text).filter({ visible: true }).first().waitFor();

  await open("pages/item/item?itemId=1003");
  await button("ซื้อทันที").click();
  await button("ตกลง").dblclick();
  await see("2,508.4฿");
  await button("สั่งซื้อ").dblclick();
  await see("สั่งซื้อสำเร็จ");
  await see("2508.4฿");
  const [order] = world.shoppers.of(world.members.byMobile("0822222222")!).orders;
  await see(order!.sn);

  await button("อัปโหลดสลิป").click();
  const chooser = page.waitForEvent("filechooser");
  await button("อัลบั้ม").click();
  await (
    await chooser
  ).setFiles({
    name: "slip.png",
    mimeType: "image/png",
    buffer: await page.screenshot(),
  });
  await page.getByRole("img", { name: "สลิปการโอน" }).waitFor();
  await button("ยืนยัน").dblclick();
  await see("ทำการสำเร็จแล้ว");
  const sent = world.requests.map(({ method, path }) => `${method} ${path}`);
  const known = new Set(road);
  assert.deepEqual(sent.filter((kind) => known.has(kind)).sort(), [...road].sort());

  await button("ช้อปต่อ").click();
  await see("ออเดอร์ของฉัน");
  await button("ทั้งหมด >").click();
  await see(order!.sn);
  await see("รอการตรวจสอบ");
}
