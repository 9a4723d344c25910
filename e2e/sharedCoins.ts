import assert from "node:assert/strict";

import { hands } from "./hands";
import { openPhone, type Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/** She has 350 coins, and the series costs 9,900. */
export const receiver = "0851800001";

/**
 * A friend takes commission as cash and as coins and puts the coins into a packet for somebody, who
 * unlocks a series with them. After every step all pages tell the same, those beneath too, and whoever
 * logs in on the same phone afterwards finds nothing of it.
 */
export async function shareCoins(phone: Phone, language: Language): Promise<void> {
  const { world, page } = phone;
  const { messages, strings, own } = appTexts[language];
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
    await who.tab(strings.tab_person);
    await who.press("Velko");
    await who.see(`${coins} Velko`);
    await who.press(messages.RzpL6g);
    for (const move of moves) await who.see(`${move} Velko`);
    await who.back();
    await who.see(`${coins} Velko`);
    await who.back();
  };

  // A part of the commission as cash.
  await he.press(strings.user_invite_rewards_title);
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
  await he.press(messages.SmBcVU);
  // The front page, seen for the first time, greets him.
  await he.press(own.close);

  // A part as coins: the pages beneath know of it.
  await he.tab(strings.tab_person);
  await he.press(strings.user_invite_rewards_title);
  await he.see("567.5฿");
  await he.press(messages.aY3vi1);
  await he.see("567.5฿");
  await he.press(messages["4C6/PS"]);
  await he.see("56750");
  await page.getByRole("textbox").filter({ visible: true }).last().fill("200.5");
  await he.read();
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
  await she.see(messages["1qT6e+"]);
  await she.read();
  await she.press(messages["1qT6e+"]);
  await she.see(messages.bF4W9Q);
  await she.back();
  await she.see(his!.nickName);
  await she.back();
  await he.back();

  // The packet arrives where she is: her tab counts the same new messages as her chats.
  await he.tap(hers!.nickName);
  await he.press(own.redPacket);
  await he.see("32050");
  await he.fill(messages.L2VsK5, "10000");
  await he.press(messages.IAaRHX);
  await he.see(messages.YVyVmW);
  const chats = she.button(messages.kKqrll);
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
  const locked = `3 ${own.locked}`;
  const episodes = new RegExp(`^${messages.CnwoXq}`);
  const openEpisodes = async () => {
    await she.tab(messages["2XDH6t"]);
    await she.see(language === "zh-CN" ? "阳台之恋" : "รักข้างระเบียง");
    await she.press(episodes);
    await she.button(own.back).waitFor();
    await she.press(episodes);
  };
  await openEpisodes();
  await she.press(locked);
  await she.see("10350 Velko");
  await she.press(messages["A/xwNn"]);
  await she.read();
  await she.press(messages["7HDCCc"]);
  await she.see(messages.zRlexp);
  await she.press(own.back);
  await she.press(own.menu);
  await she.see("450 Velko");
  await she.press(own.close);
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
  await she.button(locked).waitFor();
  await other.close();
}
