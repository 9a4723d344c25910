/*
 * Pays back one member's open draws and then a monthly bill, with double clicks and slowed replies
 * on the way. What the page shows is compared with the requests and accounts in the phone's world.
 * The phone has to be logged in as the member looked up here, since the balances and bills are
 * read from that member's accounts. The steps build on each other: the slips are handed in first,
 * then seen under review, then accepted.
 */
import assert from "node:assert/strict";

import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/** Somebody in a hurry pays for two draws with a coupon, coins and one slip, and then for the month. */
export async function payBack(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { strings, messages } = appTexts[language];
  const member = world.members.byMobile("0851600002")!;
  const { bills, coins, credit } = world.accounts.of(member);
  // Noted before anything is paid, so that the later comparison does not depend on what the bills
  // have become by then.
  const drawIds = bills.of("DRAW", "OPEN").map(({ id }) => id);

  const shown = (name: string) => page.getByText(name).filter({ visible: true }).first();
  const see = (text: string) => shown(text).waitFor();
  const button = (name: string) =>
    page.getByRole("button", { name }).filter({ visible: true }).first();
  const sent = (path: string) =>
    world.requests.filter((each) => each.path === path && each.method === "POST");
  // The screenshot serves as the slip, and its picture must show before confirming. The double
  // click is deliberate: the counts of requests further down allow one submission for each slip.
  const handIn = async () => {
    const chooser = page.waitForEvent("filechooser");
    await button(messages.RHzF7A).click();
    const buffer = await page.screenshot();
    await (await chooser).setFiles({ name: "slip.png", mimeType: "image/png", buffer });
    await page.getByRole("img", { name: messages.SIAOEh }).waitFor();
    await button(strings.public_action_confirm).dblclick();
  };

  await open("pages/user/user");
  await button(strings.withbill_title).click();
  await see("4,500฿");
  await button(strings.user_coupon_use).dblclick();
  await see("4,450฿");
  await button(strings.withdraw_repay_upload).click();
  await page.getByRole("checkbox").filter({ visible: true }).first().click();
  // The coupon took 50 off 4,500, and the 120 coins take 4,450 down to 4,330.
  await see("4,330฿");
  // The delay keeps the submission under way long enough to try the checkbox in the meantime.
  world.order({ request: "POST /api/withdrawalBill/submitCertificate", delay: 1500 });
  await handIn();
  // What is on its way stays what is shown.
  const tick = page.locator("[role=checkbox]").filter({ visible: true }).first();
  // Forced, because an ordinary click would first wait for the checkbox to become clickable.
  await tick.click({ force: true });
  assert.equal(await tick.getAttribute("aria-checked"), "true");
  await see(strings.credentials_have_been_uploaded.trim());
  // The page beneath has an arrow of this name.
  await page
    .getByRole("button", { name: messages.SmBcVU })
    .filter({ visible: true })
    .last()
    .click();
  await page.getByRole("tab", { name: strings.tab_person }).click();
  assert.equal(sent("/api/member/free_coupon/deduction").length, 1);
  // One row means one request in spite of the double click, covering all the draws and using 120
  // coins.
  assert.deepEqual(
    sent("/api/withdrawalBill/submitCertificate").map(({ body }) => [
      body.withdrawalBillIds,
      body.consumptionPoints,
    ]),
    [[drawIds.join(","), "120"]],
  );
  assert.equal(coins.balance, 0);

  // Back and forth between the months, while one of them is slow to come.
  const [, next] = bills.of("MONTH", "OPEN");
  await button(strings.bill_title).click();
  await see("1,133.23฿");
  world.order({ request: "GET /api/bill/billView", delay: 1500 });
  const tab = (name: string) => page.getByRole("tab", { name: name.trim() });
  // The reply for the second open month is listened for before the tabs are pressed and awaited
  // after both. The slow answer is therefore in when the page is checked, and must not have pushed
  // aside the tab chosen last.
  const late = page.waitForResponse((reply) => reply.url().endsWith(`month=${next?.about}`));
  await tab(strings.bill_delayrepay).click();
  await tab(strings.bill_plan_monthrepay).click();
  await late;
  await see(strings.bill_lastrepay);
  await button(strings.bill_repayed_upload).click();
  await handIn();
  await see(strings.credentials_have_been_uploaded.trim());
  const [month] = bills.of("MONTH", "UNDER_REVIEW");
  assert.deepEqual(
    sent("/api/bill/paymentAuth").map(({ body }) => body.month),
    [month?.about],
  );

  // Under review, then paid.
  await open("pages/with-repayment/repayment");
  await see(strings.withdraw_applystatus_TOBEAUDITED);
  await open("pages/bill/list");
  await see(strings.bill_confirm_upload);
  const before = credit.balance;
  await world.say("accept");
  await world.say("accept");
  // In hundredths, rounded because subtracting fractions is inexact. 5,633.23 is 4,500 + 1,133.23:
  // the credit comes back in full, although coupon and coins paid for 170 of it.
  assert.equal(Math.round((credit.balance - before) * 100), 563_323);
  await open("pages/with-history/history");
  await see(`${strings.withdraw_repaytype_REPAYMENT}3000฿`);
  await open("pages/billRepayMent/billRepayMent");
  await see("1,133.23฿");
}
