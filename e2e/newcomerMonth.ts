import assert from "node:assert/strict";

import { hands } from "./hands";
import { openPhone, type Phone } from "./phone";
import { register } from "./registerByLink";
import { appTexts, type Language } from "./texts";
import { applyForCredit } from "./verification";

const mobile = "0899990001";
const home = { province: "แม่ฮ่องสอน", district: "ปาย", village: "เวียงใต้", street: "15 หมู่ 2" };

/** What the invitation page, opened from the reward centre, gives the member to share. */
async function sharedLink({ page, open }: Phone, language: Language): Promise<string> {
  const { strings } = appTexts[language];
  await open("pages/cashcollection/index");
  await page.getByText("868฿").waitFor();
  await page.getByRole("button", { name: strings.member_cashcollection_Invite }).click();
  // All phones of a browser have one clipboard.
  await page.evaluate(() => {
    navigator.clipboard.writeText = async (text) => void Object.assign(globalThis, { text });
  });
  await page.getByRole("button", { name: strings.user_invite }).last().click();
  await page.getByRole("button", { name: "Copy" }).click();
  const copied = await page.waitForFunction(() => (globalThis as { text?: string }).text);
  return String(await copied.jsonValue()).split(" ")[0]!;
}

/**
 * A newcomer comes by a friend's link, is verified, buys a phone on instalments, receives it and pays
 * the first bill. After every step the pages agree, also those that lay open beneath; the friend sees
 * what it has earned, and whoever logs in on the same phone afterwards finds nothing of it.
 */
export async function liveFirstMonth(phone: Phone, language: Language): Promise<void> {
  const { page, world } = phone;
  const { messages, strings } = appTexts[language];
  const { press, read, see, tap, tick, tab, fill, back, pickSlip } = hands(phone);
  const handInSlip = async (confirm: string) => {
    await pickSlip(messages.RHzF7A, page.getByRole("img", { name: messages.SIAOEh }));
    await press(confirm);
  };

  const friend = await openPhone(page.context().browser()!, {
    url: world.appUrl,
    language,
    world,
    mobile: "0822222222",
  });
  await register(phone, await sharedLink(friend, language), mobile, language);
  const newcomer = world.members.byMobile(mobile)!;
  const { credit, coins } = world.accounts.of(newcomer);

  const payWithCoins = async (total: string, rest: string) => {
    await see(total);
    await tick();
    await see(rest);
  };

  /** The credit that is left and the coins, on every page that tells them; ends on the credit tab. */
  const pagesAgree = async () => {
    const left = credit.balance.toLocaleString("en");
    await tab(strings.tab_person);
    await see(`${strings.user_credit} ${credit.balance} >`);
    await page.getByText("Velko", { exact: true }).filter({ visible: true }).last().click();
    await see(`${coins.balance} Velko`);
    await back();
    await tab("My Credit");
    await see(left);
    await press(messages.QiBZNu);
    await see(messages.tL16ud);
    await see(left);
    await back();
  };

  // The greeting of a new phone.
  await press(strings.withdraw_to_home);
  await tab(strings.tab_person);
  await see(mobile);
  await press(strings.user_to_auth);
  await press(messages.vi2fMB);
  await applyForCredit(phone, language);
  await tab("My Credit");
  await see(messages.BHON9C);
  await world.say(`accept ${mobile}`);
  await tab(strings.tab_person);
  await tab("My Credit");
  await press(messages.nSvw6V);
  await pagesAgree();
  assert.equal(credit.balance, 15_000);
  // What the registration and the application have earned stands in the page beneath.
  await friend.page.goBack();
  await hands(friend).see("891฿");
  await friend.close();

  await tab(strings.tab_cate);
  await tap(language === "zh-CN" ? "智能手机" : "สมาร์ทโฟน");
  await page.getByText("Mirin One", { exact: true }).click();
  await press(strings.product_to_buy);
  await press(strings.public_action_confirm);
  // The coupon has been taken off.
  await see("838฿");
  await read();
  await press(strings.settle_btn_submit);
  await press(strings.public_action_confirm);
  await fill(strings.receive_add_people, "ใหม่ ใจดี");
  await fill(strings.receive_add_detailaddress, home.street);
  await fill(strings.receive_add_zipCode, "58130");
  await fill(strings.receive_add_phone, mobile);
  for (const [level, name] of [
    [messages.XgxmOg, home.province],
    [messages.yIdVzD, home.district],
    [messages["U/uk4N"], home.village],
  ] as const) {
    await press(new RegExp(`^${level}`));
    await press(name);
  }
  await press(strings.receive_add_use);
  await see(home.street);
  await press(strings.settle_btn_submit);
  await see(messages.V2GTMn);
  await press(messages.bVfqlC);
  await handInSlip(messages["7HDCCc"]);
  await press(strings.order_result_home);
  await pagesAgree();
  const left = credit.balance;
  const [order] = world.shoppers.of(newcomer).orders;

  await world.say(`accept ${mobile}`);
  await world.say(`ship ${mobile}`);
  await tab(strings.tab_person);
  await press(`${strings.order_status_ALL} >`);
  await press(messages.yl0Syq);
  await press(messages.ncopMC);
  await read();
  await press(messages["7HDCCc"]);
  await see(messages.BPBZfO);
  await back();

  await world.say("month");
  await press(new RegExp(`^${strings.bill_title}`));
  await payWithCoins("328.9฿", "208.9฿");
  await press(strings.bill_repayed_upload);
  await see(messages["5fnN00"]);
  await payWithCoins("328.9฿", "208.9฿");
  await handInSlip(strings.public_action_confirm);
  await see(strings.credentials_have_been_uploaded.trim());
  // A tap beside the window closes it, and the page with it.
  await read();
  await page.mouse.click(20, 780);
  await pagesAgree();
  assert.equal(coins.balance, 0);
  await tab(strings.tab_person);
  await press(new RegExp(`^${strings.bill_title}`));
  await see(strings.bill_confirm_upload);
  await world.say(`accept ${mobile}`);
  await back();
  await pagesAgree();
  assert.equal((credit.balance - left).toFixed(2), "328.90");

  await tab(strings.tab_person);
  await press(strings.setting_title);
  await press(messages.TkNTqH);
  await see(messages["o/mV4r"]);
  await back();
  await tap(strings.user_not_login);
  const next = world.members.byMobile("0851400001")!;
  await fill(strings.login_forget_mobileconfirm, next.mobile);
  await fill(strings.login_forget_pass, next.password);
  await press(strings.login_title);
  const findNothing = async (instead: string) => {
    await see(instead);
    const shown = await page.evaluate(() => document.body.textContent);
    for (const trace of [mobile, order!.sn, order!.consignee]) assert(!shown.includes(trace));
  };
  await findNothing(next.mobile);
  await press(`${strings.order_status_ALL} >`);
  await findNothing(messages["7yMciH"]);
  await back();
  await press(new RegExp(`^${strings.bill_title}`));
  await findNothing(strings.bill_nobill);
  await back();
  await tab("My Credit");
  await findNothing(world.accounts.of(next).credit.balance.toLocaleString("en"));
}
