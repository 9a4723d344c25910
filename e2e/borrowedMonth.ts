import { hands } from "./hands";
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/**
 * A member draws cash, buys a coupon that lowers the bill, and pays the rest with coins and a slip.
 * After every step the pages agree, also those that lay open beneath, and the histories know each.
 * Whoever logs in on the same phone afterwards finds nothing of it.
 */
export async function borrowAndRepay(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, strings, own } = appTexts[language];
  const { button, press, see, tick, tab, fill, back, pickSlip } = hands(phone);

  /** What is left of the credit, on every page that tells it; ends where draws begin. */
  const creditIs = async (left: string) => {
    await tab(strings.tab_person);
    await see(`${strings.user_credit} ${left.replace(",", "")} >`);
    await tab("My Credit");
    await see(left);
    await press(messages.QiBZNu);
    await see(messages.tL16ud);
    await see(left);
  };

  await open("");
  await press(own.close);
  await creditIs("20,000");

  // A draw, and somebody to call, who brings a higher limit.
  await press(messages.HpVNcx);
  await press(/SCB/);
  await fill(strings.credit_withdraw, "2000");
  await press(strings.withdraw_submit);
  await press(strings.login_forget_getcode);
  await see("59s");
  await fill(strings.login_forget_codeconfirm, world.sms.sent.at(-1)!.code);
  await press(strings.public_action_confirm);
  await press(messages.ioRQfK);
  await press(new RegExp(messages.qqctTl));
  await press(messages.hT96ub);
  await fill(messages["3defIA"], "สมศรี ใจดี");
  await fill(messages.XYhKCz, "0812345678");
  await press(messages["7HDCCc"]);
  await button(messages.ioRQfK).waitFor({ state: "hidden" });
  await press(messages.SmBcVU);
  await creditIs("18,500");
  await back();
  await world.say("payout 0851500009");

  // A coupon; its page lies open beneath the purchases while it is approved.
  await tab(strings.tab_person);
  await press(strings.user_coupon);
  await press(messages.OLQhR0);
  await page.getByRole("radio").last().click();
  await pickSlip(messages.RHzF7A, button(own.viewPicture));
  await press(messages["7HDCCc"]);
  await see(messages["yiYp+N"]);
  await press(messages["oHbqv+"]);
  await see(messages["yiYp+N"]);
  await world.say("accept 0851500009");
  await back();
  await see(`${messages.Lb7LDL} 100 ฿`);

  // Coupon, coins and a slip pay for the draw.
  await press(messages.qlm1hW);
  await press(new RegExp(messages.qKMN8s));
  await see("2,000฿");
  await press(strings.user_coupon_use);
  await see("1,900฿");
  await press(strings.withdraw_repay_upload);
  await see("1,900฿");
  await tick();
  await see("1,780฿");
  await pickSlip(messages.RHzF7A, page.getByRole("img", { name: messages.SIAOEh }));
  await press(strings.public_action_confirm);
  await see(strings.credentials_have_been_uploaded.trim());
  await press(messages.SmBcVU);
  await press(new RegExp(messages.qKMN8s));
  await see(strings.withdraw_applystatus_TOBEAUDITED);
  await press(strings.credit_history);
  await press(strings.withdraw_index_apply);
  await see("2000฿");
  await world.say("accept 0851500009");
  await back();
  await see(strings.public_nodata);
  await back();
  await creditIs("20,500");

  // Every step has left its line.
  await press(strings.credit_history);
  await press(messages.LOTgFx);
  await see("2000฿");
  await see(strings.withdraw_applystatus_OUTOFPAYMENT);
  await back();
  await press(strings.credit_history);
  await press(messages.e0armI);
  await see(`${strings.withdraw_repaytype_REPAYMENT}2000฿`);
  await press(new RegExp(strings.withdraw_repay_detail));
  for (const part of ["100฿", "120฿", "1780฿"]) await see(part);
  await back();
  await back();
  await back();
  await page.getByRole("link", { name: messages.YRaMtR }).click();
  await see(messages.L6Pucc);
  await see("+500฿");
  await back();
  await tab(strings.tab_person);
  await press(strings.user_coupon);
  await press(messages["oHbqv+"]);
  await see(messages["3LCdaj"]);
  await back();
  await press(messages.rcVeqJ);
  await press(messages.DtT7sM);
  await see(`${messages.Lb7LDL} 100 ฿`);
  await back();
  await back();
  await press("Velko");
  await see("0 Velko");
  await press(messages.RzpL6g);
  await see(language === "zh-CN" ? "抵扣账单" : "หักชำระบิล");
  await see("-12000 Velko");
  await back();
  await back();

  // The next one on this phone finds nothing of all this.
  await press(strings.setting_title);
  await press(messages.TkNTqH);
  await button(messages.TkNTqH).waitFor({ state: "hidden" });
  await back();
  await page.getByText(strings.user_not_login).click();
  await fill(strings.login_forget_mobileconfirm, "0822222222");
  await fill(strings.login_forget_pass, "lumora2");
  await press(strings.login_title);
  await see(`${strings.user_credit} 21450 >`);
  await tab("My Credit");
  await see("21,450");
  await tab(strings.tab_person);
  await press("Velko");
  await see("12000 Velko");
  await back();
  await press(strings.user_coupon);
  await see(messages.IfAbb3);
  await press(messages["oHbqv+"]);
  await see(messages["8/N6eW"]);
}
