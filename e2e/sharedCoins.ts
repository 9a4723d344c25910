import assert from "node:assert/strict";

import { chat as thChat } from "../src/i18n/messages/th/chat";
import { account as thAccount } from "../src/i18n/messages/th/account";
import { core as thCore } from "../src/i18n/messages/th/core";
import { invitations as thInvitations } from "../src/i18n/messages/th/invitations";
import { wallet as thWallet } from "../src/i18n/messages/th/wallet";
import { webSeries as thSeries } from "../src/i18n/messages/th/web-series";
import { account as zhAccount } from "../src/i18n/messages/zh/account";
import { chat as zhChat } from "../src/i18n/messages/zh/chat";
import { core as zhCore } from "../src/i18n/messages/zh/core";
import { invitations as zhInvitations } from "../src/i18n/messages/zh/invitations";
import { wallet as zhWallet } from "../src/i18n/messages/zh/wallet";
import { webSeries as zhSeries } from "../src/i18n/messages/zh/web-series";
import { account as thAccountStrings } from "../src/i18n/strings/th/account";
import { chat as thChatStrings } from "../src/i18n/strings/th/chat";
import { invitations as thInvitationStrings } from "../src/i18n/strings/th/invitations";
import { account as zhAccountStrings } from "../src/i18n/strings/zh/account";
import { chat as zhChatStrings } from "../src/i18n/strings/zh/chat";
import { invitations as zhInvitationStrings } from "../src/i18n/strings/zh/invitations";
import { isInFront } from "./isInFront";
import { openPhone, type Phone } from "./phone";

const texts = {
  "th-TH": {
    messages: { ...thCore, ...thAccount, ...thChat, ...thInvitations, ...thWallet, ...thSeries },
    strings: { ...thAccountStrings, ...thChatStrings, ...thInvitationStrings },
    series: "วิดีโอสั้น",
    mine: "บัญชี",
    packet: "ซองอั่งเปา",
    log: "มากขึ้น",
    episodes: /^เลือกตอน/,
    locked: "3 ตอนที่ล็อกอยู่",
    menu: "เมนู",
    back: "ย้อนกลับ",
    close: "ปิด",
    drama: "รักข้างระเบียง",
  },
  "zh-CN": {
    messages: { ...zhCore, ...zhAccount, ...zhChat, ...zhInvitations, ...zhWallet, ...zhSeries },
    strings: { ...zhAccountStrings, ...zhChatStrings, ...zhInvitationStrings },
    series: "短视频",
    mine: "个人",
    packet: "红包",
    log: "更多",
    episodes: /^选集/,
    locked: "3 未解锁",
    menu: "菜单",
    back: "返回",
    close: "关闭",
    drama: "阳台之恋",
  },
};
type Language = keyof typeof texts;

/** She has 350 coins, and the series costs 9,900. */
export const receiver = "0851800001";

/** What a person does on one phone. Only what is in front of their eyes counts. */
function hands({ page }: Phone) {
  const find = (role: "button" | "tab" | "textbox", name: string | RegExp) =>
    page
      .getByRole(role, { name, exact: typeof name === "string" })
      .filter({ visible: true })
      .last();
  return {
    find,
    see: (text: string) => page.waitForFunction(isInFront, text),
    press: (name: string | RegExp) => find("button", name).click(),
    tap: (text: string) => page.getByText(text).filter({ visible: true }).first().click(),
    tab: (name: string) => page.getByRole("tab", { name }).click(),
    fill: (name: string, text: string) => find("textbox", name).fill(text),
    back: () => page.goBack(),
  };
}

/**
 * A friend takes commission as cash and as coins and puts the coins into a packet for somebody, who
 * unlocks a series with them. After every step all pages tell the same, those beneath too, and whoever
 * logs in on the same phone afterwards finds nothing of it.
 */
export async function shareCoins(phone: Phone, language: Language): Promise<void> {
  const { world, page } = phone;
  const { messages, strings, ...text } = texts[language];
  const browser = page.context().browser()!;
  const other = await openPhone(browser, { url: world.appUrl, language, world, mobile: receiver });
  // The reminder of the verification, once a day, is another walk's.
  await other.page.addInitScript(() => localStorage.setItem("authAd_modal_2024", "2999-01-01"));
  const he = hands(phone);
  const she = hands(other);
  const [his, hers] = ["0822222222", receiver].map((mobile) => world.members.byMobile(mobile)!);
  await Promise.all([phone.open("pages/user/user"), other.open("pages/user/user")]);

  /** From the tab of the own things to the coins and their log, and back. */
  const coinsAre = async (who: typeof he, coins: number, ...moves: string[]) => {
    await who.tab(text.mine);
    await who.press("Velko");
    await who.see(`${coins} Velko`);
    await who.press(text.log);
    for (const move of moves) await who.see(`${move} Velko`);
    await who.back();
    await who.see(`${coins} Velko`);
    await who.back();
  };

  // A part of the commission as cash.
  await he.find("button", strings.user_invite_rewards_title).click();
  await he.see("868฿");
  await he.press(messages["1CXGW7"]);
  await he.press(/ไทยพาณิชย์/);
  await he.fill(strings.user_invite_rewards_withdraw, "300.5");
  await he.press(strings.public_action_confirm);
  const sent = page.waitForResponse(/sendMessage/);
  await he.press(strings.login_forget_getcode);
  await sent;
  await he.fill(strings.login_forget_codeconfirm, world.sms.sent.at(-1)!.code);
  await he.press(strings.public_action_confirm);
  await he.see(messages["3BiRXc"]);
  await he.find("button", messages.SmBcVU).click();

  // A part as coins: the pages beneath know of it.
  await he.tab(text.mine);
  await he.find("button", strings.user_invite_rewards_title).click();
  await he.see("567.5฿");
  await he.press(messages.aY3vi1);
  await he.see("567.5฿");
  await he.press(messages["4C6/PS"]);
  await he.see("56750");
  await page.getByRole("textbox").filter({ visible: true }).last().fill("200.5");
  await he.press(messages["6Ql6i3"]);
  await he.see("32050 Velko");
  await he.back();
  await he.see("367฿");
  await he.press(messages.rcVeqJ);
  await he.see("200.5฿");
  await he.back();
  await he.back();
  await he.see("367฿");
  await he.press(messages.rcVeqJ);
  await he.tap(messages.mb9jn6);
  await he.see("300.5฿");
  await he.back();
  await he.back();

  // Two members become friends.
  await he.press(messages.kKqrll);
  await he.press(strings.chat_add_friends);
  const search = page.getByPlaceholder(messages.wOrr1S).filter({ visible: true });
  await search.fill(receiver);
  await search.press("Enter");
  await he.press(new RegExp(receiver));
  await he.press(messages["0GBVi9"]);
  await he.see(messages["KxhaI+"]);
  await she.press(messages.kKqrll);
  await she.tap(messages["6Hb//V"]);
  await she.press(messages["1qT6e+"]);
  await she.see(messages.bF4W9Q);
  await she.back();
  await she.see(his!.nickName);
  await she.back();
  await he.back();

  // The packet arrives where she is: her tab counts the same new messages as her chats.
  await he.tap(hers!.nickName);
  await he.press(text.packet);
  await he.see("32050");
  await he.fill(messages.L2VsK5, "10000");
  await he.press(messages.IAaRHX);
  await he.see(messages.YVyVmW);
  const chats = she.find("button", messages.kKqrll);
  const badge = chats.locator("xpath=../..").getByText(/^\d+$/);
  await badge.filter({ hasText: /^4$/ }).waitFor();
  await chats.click();
  await she.see(his!.nickName);
  const counts = await other.page.getByText(/^\d+$/).filter({ visible: true }).allInnerTexts();
  assert.equal(
    counts.reduce((sum, count) => sum + Number(count), 0),
    4,
  );
  await she.tap(his!.nickName);
  await she.press(new RegExp(messages.YVyVmW));
  await she.press(messages["+YpCZw"]);
  await she.see("10000 Velko");
  const leaveChat = async (who: typeof he) => {
    await who.back();
    await who.back();
  };
  const hisCoins = he
    .see(messages.aPe9RN)
    .then(() => leaveChat(he))
    .then(() => coinsAre(he, 22_050, "-10000", "+20050"));
  await she.back();
  await leaveChat(she);
  await Promise.all([hisCoins, coinsAre(she, 10_350, "+10000")]);

  // With the coins she unlocks a series.
  const openEpisodes = async () => {
    await she.tab(text.series);
    await she.see(text.drama);
    await she.press(text.episodes);
    await she.find("button", text.back).waitFor();
    await she.press(text.episodes);
  };
  await openEpisodes();
  await she.press(text.locked);
  await she.see("10350 Velko");
  await she.press(messages["A/xwNn"]);
  await she.press(messages["7HDCCc"]);
  await she.see(messages.zRlexp);
  await she.press(text.back);
  await she.press(text.menu);
  await she.see("450 Velko");
  await she.press(text.close);
  await coinsAre(she, 450, "-9900");

  // Somebody else on her phone.
  await she.press(strings.setting_title);
  await she.press(messages.TkNTqH);
  await she.see(messages["o/mV4r"]);
  await she.back();
  await she.tap(strings.user_not_login);
  await she.fill(strings.login_forget_mobileconfirm, "0833333333");
  await she.fill(strings.login_forget_pass, "lumora3");
  await she.press(strings.login_title);
  await she.see("0833333333");
  await coinsAre(she, 265_000, "+3000");
  await she.press(messages.kKqrll);
  await she.see(world.chat.people.town[0]!.nick);
  assert.equal(await other.page.getByText(his!.nickName).count(), 0);
  await she.back();
  await openEpisodes();
  await she.find("button", text.locked).waitFor();
  await other.close();
}
