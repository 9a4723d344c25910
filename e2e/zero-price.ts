/*
 * Orders a product at no cost through the page, with double taps on purpose, and counts the
 * requests that reached the local server. A first order is given up, one loses its answer on the
 * way, and the next is helped by a newly registered friend until it can be looked up. The steps
 * share one member and one running count of orders, so they cannot be reordered.
 */
import assert from "node:assert/strict";

import { hands } from "./hands";
import type { Phone } from "./phone";
import { registerByLink } from "./registerByLink";
import { appTexts, type Language } from "./texts";

/** A product costs nothing once friends have helped; another is given up, a third comes too late. */
export async function takeForNothing(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, strings, own } = appTexts[language];
  const member = world.members.byMobile("0822222222")!;
  const { button } = hands(phone);
  const see = (what: string | RegExp) =>
    page.getByText(what).filter({ visible: true }).last().waitFor();
  // Counts from the server's own log, so a request whose answer was lost still counts.
  const sent = (path: string) =>
    world.requests.filter((request) => request.path === `/api/spread/present/${path}`).length;
  /** As long as a person needs to see that the second half of a double tap is not meant. */
  const read = () => page.waitForTimeout(600);
  const order = async () => {
    await button(messages.oWZ0yZ).click();
    await button(messages.oUf7sF).dblclick();
    await read();
    await button(strings.public_action_confirm).click();
    await see(member.nickName);
    await read();
    await button(messages.oUf7sF).dblclick();
    await button(messages.oWZ0yZ).waitFor();
    await read();
    // The double tap before must only have opened the next page: 0 submissions in the first run, 1
    // in the second. The double tap below may then add just one.
    assert.equal(sent("submitOrder"), ordered);
    await button(messages.oWZ0yZ).dblclick();
    ordered++;
  };
  let ordered = 0;

  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  // Where the next page's button lies under the same finger.
  await page.setViewportSize({ width: 360, height: 640 });
  await open("");
  const popUp = page.getByRole("button", { name: own.close });
  // The pop-up may appear at any moment before the button is pressed. The handler is removed right
  // after, because the next pop-up is closed by hand.
  await page.addLocatorHandler(popUp, () => popUp.last().click());
  await button(strings.zeroYuanPurchase_title).click();
  await page.removeLocatorHandler(popUp);
  await see(messages["+xG+/4"]);
  await button(own.close).click();

  await button(strings.public_action_cancel).click();
  await read();
  await button(strings.public_action_cancel).dblclick();
  await see(messages.SvK1Uc);
  assert.equal(sent("cancelOrder"), 1);

  // The order is there, but nobody hears of it.
  await page.route(
    "**/submitOrder",
    async (route) => {
      // The request reaches the server, then the page sees a failure. It happens once, so the
      // second order goes through untouched.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await order();
  await see(`“${strings.zeroYuanPurchase_index_title}”`);
  await world.say("expire 0822222222");
  for (let step = 0; step < 3; step++) await page.goBack();

  await order();
  await see(messages.gZho6G);
  await button(messages.Hnmlym).click();
  await button(messages.QmUId8).click();
  const link = await page.evaluate(() => navigator.clipboard.readText());
  await button(own.close).click();

  await registerByLink(phone, link, "0899999999", language);
  await world.say("certify 0822222222");
  await world.say("certify 0822222222");

  await open("screens/ZeroYuanPurchase/index");
  await see(messages["+xG+/4"]);
  await button(own.close).click();
  await world.say("day");
  await page.getByRole("button", { name: messages.BOGcAC }).first().click();
  await see(messages.w77RCo);
  await see(/^TH\d{12}$/);
  await see("089***99");
  await page.goBack();

  await button(messages.RzpL6g).click();
  await page.getByText(messages.rcVeqJ, { exact: true }).last().click();
  await see(messages.ZKJ6po);
  // Two orders in all; the last visit to the product added none.
  assert.equal(sent("submitOrder"), 2);
}
