import assert from "node:assert/strict";

import { hands } from "./hands";
import type { Phone } from "./phone";

/** What the app sends on the way from the product to the proof; some of it goes out together. */
const road = [
  // The product, the checkout, and the press that orders at its sums; then the slip likewise.
  ...Array<string>(3).fill("GET /api/order/checkout"),
  ...Array<string>(2).fill("GET /api/order/check_coupon"),
  ...Array<string>(2).fill("GET /api/order/calculateCouponPrice"),
  "POST /api/order/create",
  "GET /api/order/payment",
  "POST /api/file/upload",
  "POST /api/order/paymentAuth",
];

const handsOn = (phone: Phone) => ({
  button: hands(phone).button,
  read: hands(phone).read,
  see: (text: string) => phone.page.getByText(text).filter({ visible: true }).first().waitFor(),
});

/** From the placed order to its proof, and to the list where it waits for a look at that. */
async function payAndFind(phone: Phone, sn: string, afterwards?: () => void): Promise<void> {
  const { page } = phone;
  const { button, see } = handsOn(phone);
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
  afterwards?.();

  await button("ช้อปต่อ").click();
  await see("ออเดอร์ของฉัน");
  await button("ทั้งหมด >").click();
  await see(sn);
  await see("รอการตรวจสอบ");
}

/** A phone on instalments, from its page to the slip of the transfer, by somebody in a hurry. */
export async function buyAtOnce(phone: Phone): Promise<void> {
  const { world, open } = phone;
  const { button, read, see } = handsOn(phone);

  await open("pages/item/item?itemId=1003");
  await button("ซื้อทันที").click();
  await button("ตกลง").dblclick();
  await see("2,508.4฿");
  await read();
  await button("สั่งซื้อ").dblclick();
  await see("สั่งซื้อสำเร็จ");
  await see("2508.4฿");
  const [order] = world.shoppers.of(world.members.byMobile("0822222222")!).orders;
  await see(order!.sn);

  await payAndFind(phone, order!.sn, () => {
    const sent = world.requests.map(({ method, path }) => `${method} ${path}`);
    const known = new Set(road);
    assert.deepEqual(sent.filter((kind) => known.has(kind)).sort(), [...road].sort());
  });
}

/** Two products by way of the cart, with a coupon, sent to an address that is added on the way. */
export async function buyCart(phone: Phone): Promise<void> {
  const { page, world, open } = phone;
  const { button, see } = handsOn(phone);
  const shopper = world.shoppers.of(world.members.byMobile("0811111111")!);

  for (const itemId of [1017, 1003]) {
    await open(`pages/item/item?itemId=${itemId}`);
    await button("เพิ่มใส่รถเข็น").click();
    await button("ตกลง").dblclick();
    await see("เพิ่มเข้าตะกร้าสินค้าสำเร็จ");
  }
  await button("ตะกร้าสินค้า").click();
  await see("13,390฿");
  await button("เพิ่มจำนวน").click();
  await see("13,880฿");
  await button("ชำระเงิน(3)").dblclick();

  await see("ลดทั้งร้าน 100 บาท");
  await button(/^มะลิ/).click();
  await button(/เพิ่มที่อยู่ใหม่/).click();
  const fields = {
    ผู้รับสินค้า: "คุณยายบัว",
    ที่อยู่โดยละเอียด: "15 หมู่ 2",
    รหัสไปรษณีย์: "58130",
    เบอร์โทรศัพท์: "081-111 1111",
  };
  for (const [label, text] of Object.entries(fields)) {
    await page.getByRole("textbox", { name: label }).fill(text);
  }
  // Chosen by mistake first.
  for (const [level, name] of [
    ["จังหวัด", "เชียงใหม่"],
    ["อำเภอ/เขต", "แม่ริม"],
    ["จังหวัด", "แม่ฮ่องสอน"],
    ["อำเภอ/เขต", "ปาย"],
    ["ตำบล/แขวง", "เวียงใต้"],
  ] as const) {
    await button(new RegExp(`^${level}`)).click();
    await button(name).click();
  }
  await button("บันทึกและใช้งาน").click();
  await see("แม่ฮ่องสอน ปาย เวียงใต้ 15 หมู่ 2");
  await button("กลับ").click();
  await button("สั่งซื้อ").dblclick();
  await see("สั่งซื้อสำเร็จ");

  assert.equal(shopper.cart.length, 0);
  assert.equal(world.requests.filter(({ path }) => path === "/api/order/create").length, 1);
  const [order] = shopper.orders;
  const { quantity, couponAmount, areaName, consignee } = order!;
  assert.deepEqual(
    { quantity, couponAmount, areaName, consignee },
    {
      quantity: 3,
      couponAmount: 100,
      areaName: "แม่ฮ่องสอน ปาย เวียงใต้",
      consignee: "คุณยายบัว",
    },
  );
  await payAndFind(phone, order!.sn);
}
