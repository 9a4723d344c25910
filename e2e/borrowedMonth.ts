import { account as thAccount } from "../src/i18n/messages/th/account";
import { campaigns as thCampaigns } from "../src/i18n/messages/th/campaigns";
import { core as thCore } from "../src/i18n/messages/th/core";
import { credit as thCredit } from "../src/i18n/messages/th/credit";
import { draws as thDraws } from "../src/i18n/messages/th/draws";
import { invitations as thInvitations } from "../src/i18n/messages/th/invitations";
import { orders as thOrders } from "../src/i18n/messages/th/orders";
import { shop as thShop } from "../src/i18n/messages/th/shop";
import { webSeries as thWebSeries } from "../src/i18n/messages/th/web-series";
import { account as zhAccount } from "../src/i18n/messages/zh/account";
import { campaigns as zhCampaigns } from "../src/i18n/messages/zh/campaigns";
import { core as zhCore } from "../src/i18n/messages/zh/core";
import { credit as zhCredit } from "../src/i18n/messages/zh/credit";
import { draws as zhDraws } from "../src/i18n/messages/zh/draws";
import { invitations as zhInvitations } from "../src/i18n/messages/zh/invitations";
import { orders as zhOrders } from "../src/i18n/messages/zh/orders";
import { shop as zhShop } from "../src/i18n/messages/zh/shop";
import { webSeries as zhWebSeries } from "../src/i18n/messages/zh/web-series";
import { account as thAccountStrings } from "../src/i18n/strings/th/account";
import { core as thCoreStrings } from "../src/i18n/strings/th/core";
import { draws as thDrawStrings } from "../src/i18n/strings/th/draws";
import { shop as thShopStrings } from "../src/i18n/strings/th/shop";
import { account as zhAccountStrings } from "../src/i18n/strings/zh/account";
import { core as zhCoreStrings } from "../src/i18n/strings/zh/core";
import { draws as zhDrawStrings } from "../src/i18n/strings/zh/draws";
import { shop as zhShopStrings } from "../src/i18n/strings/zh/shop";
import { isInFront } from "./isInFront";
import type { Phone } from "./phone";

const texts = {
  "th-TH": {
    messages: {
      ...{ ...thCampaigns, ...thCore, ...thCredit, ...thDraws },
      ...{ ...thAccount, ...thInvitations, ...thOrders, ...thShop, ...thWebSeries },
    },
    strings: { ...thAccountStrings, ...thCoreStrings, ...thDrawStrings, ...thShopStrings },
    mine: "บัญชี",
    close: "ปิด",
    picture: "ดูรูปภาพ",
    paidWithCoins: "หักชำระบิล",
    newContact: "เพิ่มผู้ติดต่อฉุกเฉิน",
  },
  "zh-CN": {
    messages: {
      ...{ ...zhCampaigns, ...zhCore, ...zhCredit, ...zhDraws },
      ...{ ...zhAccount, ...zhInvitations, ...zhOrders, ...zhShop, ...zhWebSeries },
    },
    strings: { ...zhAccountStrings, ...zhCoreStrings, ...zhDrawStrings, ...zhShopStrings },
    mine: "个人",
    close: "关闭",
    picture: "查看图片",
    paidWithCoins: "抵扣账单",
    newContact: "添加紧急联系人",
  },
};

const slip = new URL("../local-services/pictures/payment-code.png", import.meta.url).pathname;

/**
 * A member draws cash, buys a coupon that lowers the bill, and pays the rest with coins and a slip.
 * After every step the pages agree, also those that lay open beneath, and the histories know each.
 * Whoever logs in on the same phone afterwards finds nothing of it.
 */
export async function borrowAndRepay(phone: Phone, language: keyof typeof texts): Promise<void> {
  const { page, world, open } = phone;
  const { messages, strings, mine, close, picture, paidWithCoins, newContact } = texts[language];

  const see = (text: string) => page.waitForFunction(isInFront, text);
  const button = (name: string | RegExp) =>
    page
      .getByRole("button", { name, exact: typeof name === "string" })
      .filter({ visible: true })
      .last();
  const press = (name: string | RegExp) => button(name).click();
  const tab = (name: string) => page.getByRole("tab", { name }).click();
  const field = (name: string) =>
    page.getByRole("textbox", { name }).filter({ visible: true }).last();
  const back = () => page.goBack();
  const chooseSlip = async (shownAs: "button" | "img", name: string) => {
    const chooser = page.waitForEvent("filechooser");
    await press(messages.RHzF7A);
    await (await chooser).setFiles(slip);
    await page.getByRole(shownAs, { name }).waitFor();
  };

  /** What is left of the credit, on every page that tells it; ends where draws begin. */
  const creditIs = async (left: string) => {
    await tab(mine);
    await see(`${strings.user_credit} ${left.replace(",", "")} >`);
    await tab("My Credit");
    await see(left);
    await press(messages.QiBZNu);
    await see(messages.tL16ud);
    await see(left);
  };

  await open("");
  await press(close);
  await creditIs("20,000");

  // A draw, and somebody to call, who brings a higher limit.
  await press(messages.HpVNcx);
  await press(/SCB/);
  await field(strings.credit_withdraw).fill("2000");
  await press(strings.withdraw_submit);
  await press(strings.login_forget_getcode);
  await see("59s");
  await field(strings.login_forget_codeconfirm).fill(world.sms.sent.at(-1)!.code);
  await press(strings.public_action_confirm);
  await press(messages.ioRQfK);
  await press(new RegExp(messages.qqctTl));
  await press(messages.hT96ub);
  await field(messages["3defIA"]).fill("สมศรี ใจดี");
  await field(messages.XYhKCz).fill("0812345678");
  await press(messages["7HDCCc"]);
  await button(messages.ioRQfK).waitFor({ state: "hidden" });
  await press(messages.SmBcVU);
  await creditIs("18,500");
  await back();
  await world.say("payout 0851500009");

  // A coupon; its page lies open beneath the purchases while it is approved.
  await tab(mine);
  await press(strings.user_coupon);
  await press(messages.OLQhR0);
  await page.getByRole("radio").last().click();
  await chooseSlip("button", picture);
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
  await page.getByRole("checkbox").filter({ visible: true }).last().click();
  await see("1,780฿");
  await chooseSlip("img", messages.SIAOEh);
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
  await see(newContact);
  await see("+500฿");
  await back();
  await tab(mine);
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
  await see(paidWithCoins);
  await see("-12000 Velko");
  await back();
  await back();

  // The next one on this phone finds nothing of all this.
  await press(strings.setting_title);
  await press(messages.TkNTqH);
  await button(messages.TkNTqH).waitFor({ state: "hidden" });
  await back();
  await page.getByText(strings.user_not_login).click();
  await field(strings.login_forget_mobileconfirm).fill("0822222222");
  await field(strings.login_forget_pass).fill("lumora2");
  await press(strings.login_title);
  await see(`${strings.user_credit} 21450 >`);
  await tab("My Credit");
  await see("21,450");
  await tab(mine);
  await press("Velko");
  await see("12000 Velko");
  await back();
  await press(strings.user_coupon);
  await see(messages.IfAbb3);
  await press(messages["oHbqv+"]);
  await see(messages["8/N6eW"]);
}
