/*
 * Follows one sum of money through the pages: an invitation raises the commission, a part is
 * withdrawn with a code sent by SMS, and the rest is exchanged for coins. What the pages show is
 * checked along the way, and the requests recorded in the world prove that double taps and a lost
 * answer led to one request each.
 */
import assert from "node:assert/strict";

import { hands } from "./hands";
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/** From the link for a friend to the last baht of commission, by somebody in a hurry. */
export async function earnAndSpend(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, strings } = appTexts[language];
  const { button } = hands(phone);
  const see = (what: string | RegExp) =>
    page.getByText(what).filter({ visible: true }).first().waitFor();
  const sent = (path: string) => world.requests.filter((request) => request.path === path).length;

  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  await open("pages/active/active");
  await button(strings.user_invite).click();
  await button("Copy").click();
  assert.match(await page.evaluate(() => navigator.clipboard.readText()), /^https?:\/\/\S+/);

  // The member's 868 baht grow by what the friend brings.
  await world.say("friend 0822222222");
  // The wait is set up before the page opens, since an answer that came earlier would be missed.
  // It is awaited before the first press.
  const knownMember = page.waitForResponse(/\/api\/public\/personal/);
  await open("pages/cashcollection/index");
  await see("871฿");
  await knownMember;
  await button(messages["1CXGW7"]).click();
  await button(/ไทยพาณิชย์/).click();
  await page.getByRole("textbox", { name: strings.user_invite_rewards_withdraw }).fill("600.5");
  await button(strings.public_action_confirm).click();
  await button(strings.login_forget_getcode).dblclick();
  await see(/^\d\ds$/);
  await page
    .getByRole("textbox", { name: strings.login_forget_codeconfirm })
    .fill(world.sms.sent.at(-1)!.code);
  await button(strings.public_action_confirm).dblclick();
  await page.waitForURL(/success/i);
  assert.equal(sent("/api/withdrawal/sendMessage"), 1);
  assert.equal(sent("/api/member/cashCollectionWithdrawal"), 1);

  await world.say("payout 0822222222");
  await open("pages/cashcollection/index");
  // 871 less the 600.5 withdrawn leaves 270.5.
  await see("270.5฿");
  await button(messages.rcVeqJ).click();
  await page.getByText(messages.mb9jn6).last().click();
  await see("600.5฿");
  await see(strings.withdraw_applystatus_OUTOFPAYMENT);
  await page.goBack();

  // The rest becomes coins, but nobody hears of it.
  await button(messages.aY3vi1).click();
  await page.route(
    "**/api/member/reward_exchange",
    async (route) => {
      // The server carries the exchange out, but the page is told that the request failed. This
      // holds for one request; a second would reach the server normally and make the count at the
      // end 2.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await button(messages["4C6/PS"]).click();
  // The question names the coins: 270.5 baht at 100 to the baht are 27050.
  await see(/27050/);
  // As long as a person needs to read the question.
  await page.waitForTimeout(600);
  await button(messages["6Ql6i3"]).dblclick();
  await see(`“${messages.PchGE0}”`);
  await see(/^0฿$/);
  await button(messages.rcVeqJ).click();
  await see("270.5฿");
  assert.equal(sent("/api/member/reward_exchange"), 1);
}
