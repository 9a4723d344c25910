import assert from "node:assert/strict";

import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

const handsOn = (page: Phone["page"]) => ({
  button: (name: string) =>
    page.getByRole("button", { name, exact: true }).filter({ visible: true }),
  see: (text: string | RegExp) => page.getByText(text).filter({ visible: true }).first().waitFor(),
});

const photo = "local-services/pictures/earbuds-1.png";

/** Picks a picture wherever a button asks for one. */
async function pickPicture(page: Phone["page"], press: () => Promise<void>): Promise<void> {
  const chooser = page.waitForEvent("filechooser");
  await press();
  await (await chooser).setFiles(photo);
}

/** From the slip of a transfer to the door, and to what others read about both products. */
export async function followOrder(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, strings } = appTexts[language];
  const { button, see } = handsOn(page);
  const [order] = world.shoppers.of(world.members.byMobile("0851700001")!).orders;
  const { id, sn, orderItemsVo } = order!;

  await open(`pages/orderUpload/upload?sn=${sn}`);
  await pickPicture(page, () => button(messages.RHzF7A).click());
  await page.getByRole("img", { name: messages.SIAOEh }).waitFor();
  await button(messages["7HDCCc"]).click();
  await see(strings.order_result_title);
  await world.say("accept 0851700001");
  await world.say("ship 0851700001");

  await open("pages/orders/orders");
  await button(messages.yl0Syq).first().click();
  const [parcel] = order!.parcels;
  await see(parcel!.trackingNo);
  await button(messages["/5d3Sf"]).click();
  await see(strings.order_copysuccess);
  await button(messages.ncopMC).click();
  // As long as a person needs to read the question.
  await page.waitForTimeout(600);
  await button(messages["7HDCCc"]).dblclick();
  await see(strings.order_title);
  assert.equal(order!.status, "RECEIVED");

  await button(messages.yl0Syq).first().click();
  await button(messages["/Cqa4P"]).click();
  await button(`${strings.product_reviewsP} 5`).first().waitFor();
  for (const place of orderItemsVo.keys()) {
    await button(`${strings.product_reviewsP} 4`).nth(place).click();
    await page
      .getByRole("textbox", { name: strings.consul_add_content })
      .nth(place)
      .fill(`Lumora ${id} ${place}`);
    await pickPicture(page, () => button(strings.product_reviewsImage).nth(place).click());
  }
  // Playwright waits until the pictures have arrived and the button can be pressed.
  await button(strings.public_action_confirm).dblclick();
  await see(strings.order_view_title);

  for (const [place, { productId }] of orderItemsVo.entries()) {
    await open(`pages/item_comment/comment?itemId=${productId}`);
    await see(`Lumora ${id} ${place}`);
    const [review] = world.catalogue.product(productId)!.reviews;
    assert.match(review!.imageUrl!, /^http[^,]+,$/);
  }
}

/** What a member keeps, asks, earns and takes, and the way out in the end. */
export async function keepAndLeave(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, strings } = appTexts[language];
  const { button, see } = handsOn(page);
  const member = world.members.byMobile("0851700002")!;
  const { name } = world.catalogue.product(1017)!;

  // Nobody can keep a product before the server has said whether it is kept already.
  const known = page.waitForResponse(/\/api\/personal\/exists/);
  await open("pages/item/item?itemId=1017");
  await known;
  await button(strings.product_to_collect).click();
  await see(strings.product_collect_success);
  await open("pages/consul-add/consul-add?itemId=1017");
  await page.getByRole("textbox", { name: strings.consul_add_content }).fill("มีสีอื่นไหม");
  await button(strings.consul_add_submit).click();
  await see(strings.order_result_title);

  await open("pages/user/user");
  await page.getByText(strings.user_collect).click();
  await see(name);
  await page.goBack();
  await page.getByText(strings.user_advisory).filter({ visible: true }).click();
  await see("มีสีอื่นไหม");

  await open("pages/signin/signinPage");
  await button(messages["45DXgR"]).dblclick();
  await see(messages.FKKKZn);
  assert.equal(world.accounts.of(member).coins.balance, 12_020);

  await open("pages/receive/receive");
  await button(strings.member_receive_hwleceive).first().click();
  await see(strings.member_receive_yjlreceive);
  assert.equal(world.accounts.of(member).coupons.of("ORDER").at(-1)!.channel, "CAMPAIGN");

  await open("pages/logoff/logoff");
  await button(messages["PGp/J1"]).click();
  await page.getByRole("checkbox", { name: messages["7IXBKR"] }).click();
  await button(messages["PGp/J1"]).click();
  // As long as a person needs to read what they agree to.
  await page.waitForTimeout(600);
  await button(messages.xRWjii).dblclick();
  await see(messages["4jAkuP"]);
  // The server takes its time, and the member is back at the account meanwhile.
  await see(member.mobile);
  await world.say("accept 0851700002");
  assert.equal(world.members.byMobile("0851700002"), undefined);
}
