import assert from "node:assert/strict";

import { hands } from "./hands";
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

const handsOn = (phone: Phone) => ({
  button: hands(phone).button,
  field: (name: string) =>
    phone.page.getByRole("textbox", { name }).filter({ visible: true }).last(),
  see: (text: string) =>
    phone.page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor(),
});

/** From the credit tab to the payout, by somebody in a hurry, whose bank account was wrong. */
export async function drawCash(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { button, field, see } = handsOn(phone);
  const { messages, strings, own } = appTexts[language];
  const member = world.members.byMobile("0822222222")!;
  const drawn = () =>
    world.requests.filter(({ path }) => path === "/api/withdrawal/getWithdrawal").length;

  await open("");
  // A new phone greets its member; a tap on a tab just before that would be lost.
  await button(own.close).click();
  await page.getByRole("tab", { name: "My Credit" }).click();
  await button(strings.credit_withdraw).click();
  await see("21,450");
  await button(strings.credit_withdraw).dblclick();

  await button(/กสิกรไทย/).click();
  await button(messages.zhCP6V).click();
  await field(strings.withdraw_addbank_no).fill("7121234569");
  await button(strings.public_action_confirm).dblclick();
  await see("xxxxxx4569");
  await button(/กสิกรไทย/).click();

  await see("7121234569");
  await field(strings.credit_withdraw).fill("1200");
  await see("฿1,132");
  await button(strings.withdraw_submit).click();
  await button(strings.login_forget_getcode).dblclick();
  await see("59s");
  const [sms] = world.sms.sent;
  assert.equal(world.sms.sent.length, 1);
  await field(strings.login_forget_codeconfirm).fill(sms!.code);
  await button(strings.public_action_confirm).dblclick();
  await see(messages["3BiRXc"]);

  // The browser leads back to the form, which is no tap away from a second draw.
  await page.goBack();
  await button(strings.withdraw_submit).click();
  await button(strings.public_action_confirm).click();
  assert.equal(await field(strings.login_forget_codeconfirm).inputValue(), "");
  assert.equal(drawn(), 1);
  const { bankCards, credit } = world.accounts.of(member);
  const card = bankCards.all.find(({ bankNo }) => bankNo === "7121234569");
  assert.equal(credit.balance, 21_450 - 1200);

  await world.say("payout 0822222222");
  assert.equal(card?.transferResult, "SUCCESS");
  await open("pages/with-withdrew/withdrew");
  await button(messages.RzpL6g).click();
  await see("1200฿");
  await see(strings.withdraw_applystatus_OUTOFPAYMENT);
}

/** The page at the end of a draw lets everybody go; who has an offer to hear reads that first. */
export async function leaveDraw(phone: Phone, language: Language, hears = false): Promise<void> {
  const { page, open } = phone;
  const { button, see } = handsOn(phone);
  const { messages, strings, own } = appTexts[language];

  await open("pages/with-success/with-success");
  await see(messages["3BiRXc"]);
  // The page has another button of this name at its end.
  const arrow = page
    .getByRole("button", { name: own.back, exact: true })
    .filter({ visible: true })
    .first();
  await arrow.click();
  if (hears) {
    await button(messages.Ot2DCV).click();
    await button(messages.Ot2DCV).waitFor({ state: "hidden" });
    await arrow.click();
  }
  await button(strings.credit_withdraw).waitFor();
  await page.getByTestId("tab-Lumora").filter({ visible: true }).waitFor();
}

export const hearAndLeaveDraw = (phone: Phone, language: Language): Promise<void> =>
  leaveDraw(phone, language, true);
