/*
 * Walks a phone through the shop twice: a guest gets as far as the login prompt, and a member puts
 * a product on instalments into the cart, then goes through reviews and questions. Each awaited
 * text holds the walk until the page has caught up. The member's walk also checks a request that
 * the phone's world recorded.
 */
import assert from "node:assert/strict";

import type { Phone } from "./phone";

/**
 * Screens beneath the open one stay in the page, hence the filter. Where several matches are left,
 * see and tap take the first and press the last, but choose fails.
 */
function handsOn({ page }: Phone) {
  const shown = { visible: true } as const;
  return {
    see: (text: string | RegExp) => page.getByText(text).filter(shown).first().waitFor(),
    press: (name: string | RegExp) =>
      page.getByRole("button", { name }).filter(shown).last().click(),
    choose: (name: string | RegExp) => page.getByRole("radio", { name }).filter(shown).click(),
    tap: (text: string) => page.getByText(text, { exact: true }).filter(shown).first().click(),
  };
}

/** A guest finds a phone, picks one of its kinds and reads what buyers say. */
export async function lookAtPhoneAsGuest(phone: Phone): Promise<void> {
  const { see, press, choose, tap } = handsOn(phone);

  await phone.open("pages/cate/cate");
  await tap("สมาร์ทโฟน");
  await tap("Orvia Nova 12 Pro 5G");
  await see(/^ราคา: 24,990฿/);
  await press("สเปคสินค้า");
  await choose("256GB");
  await press("เพิ่มจำนวน");
  // This is 2 × 27,490; two of the first kind would be 49,980, so both the choice and the count
  // must have worked.
  await see(/^ราคา: 54,980฿/);
  await press("ซื้อทันที");
  await see("กรุณาเข้าสู่ระบบและดำเนินการต่อ");
}

/** A member chooses how to pay for it, reads the reviews and asks a question. */
export async function choosePlanAsMember(phone: Phone): Promise<void> {
  const { page, world } = phone;
  const { see, press, choose } = handsOn(phone);

  await phone.open("pages/item/item?itemId=1002");
  await see(/^เงินดาวน์: 1,298฿/);
  await press(/497.57฿ × 12งวด/);
  await choose("50%");
  await choose(/581.4 × 6งวด/);
  await press("ตกลง");
  // Half of 6,490, of which the 1,298 before was 20%.
  await see(/^เงินดาวน์: 3,245฿/);
  await press("เพิ่มใส่รถเข็น");
  await see("เพิ่มเข้าตะกร้าสินค้าสำเร็จ");
  const [added] = world.requests.filter(({ path }) => path === "/api/cart/add");
  assert.equal(added?.body.instalmentMethodId, "10020121");

  await page.getByRole("button", { name: "ดูทั้งหมด" }).first().click();
  await see(/^คะแนน: [1-5]$/);
  await page.goBack();
  await page.getByRole("button", { name: "ดูทั้งหมด" }).last().click();
  await see(/^Q:/);
  await press("ถามคำถาม");
  await page.getByRole("textbox", { name: "เนื้อหา" }).fill("มีสีแดงไหมคะ");
  await press("ส่งคำปรึกษา");
  await see("Q: มีสีแดงไหมคะ");
  await page.goBack();
  await see("มีสีแดงไหมคะ");
}
