import assert from "node:assert/strict";

import { hands } from "./hands";
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/** What the local shop gives away. */
const gifts = {
  "th-TH": { prize: "ฟรีคูปอง 20 บาท", gift: "คุณได้รับฟรีคูปองแล้ว" },
  "zh-CN": { prize: "20泰铢免还券", gift: "您已领取免还券" },
};

const slip = new URL("../local-services/pictures/payment-code.png", import.meta.url).pathname;

const walker = (phone: Phone) => ({
  button: hands(phone).button,
  see: (text: string) => phone.page.getByText(text).filter({ visible: true }).first().waitFor(),
  sent: (path: string) =>
    phone.world.requests.filter((request) => request.method === "POST" && request.path === path)
      .length,
});

/**
 * Somebody in a hurry draws free with two quick taps, pays for a draw whose answer gets lost, and
 * leaves before a third has ended: each was paid once, and the page tells the balance.
 */
export async function tryLuck(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, own } = appTexts[language];
  const { button, see, sent } = walker(phone);
  const { coins } = world.accounts.of(world.members.byMobile("0822222222")!);
  const path = "/api/v2/member/lottery/lottery-v5";
  const draw = async () => {
    await button(messages.S46S1q).click();
    await button(messages["7HDCCc"]).dblclick();
  };

  await open("screens/DailyDraw/lotteryScreen");
  await draw();
  await see(gifts[language].prize);
  await button(own.close).click();
  await see(messages.KYvwTi);
  assert.equal(sent(path), 1);
  assert.equal(coins.balance, 12_000);

  // The second prize is 500 coins.
  await page.route(
    `**${path}`,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await draw();
  await see(messages["r/HKoa"].replace("{0}", "11500"));
  assert.equal(sent(path), 2);

  const answer = page.waitForResponse((response) => response.url().endsWith(path));
  await draw();
  await answer;
  await page.goBack();
  await open("pages/user_points/index");
  await see("10500 Velko");
  assert.equal(sent(path), 3);
}

/** A coupon is chosen, paid by transfer and proved with a slip; once reviewed, it can be used. */
export async function buyCoupon(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, own } = appTexts[language];
  const { button, see, sent } = walker(phone);

  await open("pages/reward/reward");
  await button(messages.OLQhR0).click();
  await page.getByRole("radio").first().click();
  await see(messages.JYb2Rs.replace("{totalAmount}", "40"));
  const chooser = page.waitForEvent("filechooser");
  await button(messages.RHzF7A).click();
  await (await chooser).setFiles(slip);
  await button(own.viewPicture).waitFor();
  await page.getByRole("button", { name: messages["7HDCCc"], disabled: false }).dblclick();

  await see(messages["yiYp+N"]);
  assert.equal(sent("/api/v2/member/coupon/record"), 1);
  await world.say("accept");
  await button(messages["oHbqv+"]).click();
  await see(messages["3LCdaj"]);
  await open("pages/reward/reward");
  await see(`${messages.Lb7LDL} 50 ฿`);
  await button(messages.qlm1hW).waitFor();
}

/** A guest follows a link to a coupon, logs in on the way and has it. */
export async function takeCoupon(phone: Phone, language: Language): Promise<void> {
  const { page, open } = phone;
  const { messages, strings } = appTexts[language];
  const { button, see, sent } = walker(phone);
  const picture = button(strings.member_free_coupon);

  await open("coupon/receive");
  await picture.click();
  await button(messages.ugBqfR).click();
  const field = (name: string) => page.getByRole("textbox", { name, exact: true });
  await field(strings.login_forget_mobileconfirm).fill("0822222222");
  await field(strings.login_forget_pass).fill("lumora2");
  await button(strings.login_title).click();
  await field(strings.login_forget_pass).waitFor({ state: "hidden" });

  await picture.dblclick();
  await see(gifts[language].gift);
  assert.equal(sent("/api/v2/public/member/free-coupon/receive"), 1);
  await button(messages["jxD+iQ"]).click();
  await open("pages/reward/reward");
  await see(`${messages.Lb7LDL} 30 ฿`);
}

/** The year, picture by picture, with a reward on the way, up to the sheet that shows it all. */
export async function lookBack(phone: Phone, language: Language): Promise<void> {
  const { page, open } = phone;
  const { messages, strings, own } = appTexts[language];
  const { button, see } = walker(phone);

  await open("screens/AnnualBill/AnnualBillIndex");
  await see(messages.PHDZT1);
  await button("Velko").click();
  await see(messages["9shqgJ"]);
  await button("Velko").click();
  await see(messages.tHwYUt);
  for (const text of [messages.ESNPWF, messages.I0UDRk, messages["CMv/D9"], messages.RrltUd]) {
    await swipeUp(page, button(own.next));
    await see(text);
  }
  await swipeUp(page, button(own.next));
  await button(messages["CXai+P"]).click();
  await see("0822222222");
  const share = page.getByRole("button", { name: strings.item_share_it, exact: true });
  await share.click();
  // The dialog over the page has one of its own.
  await share.nth(1).click();
  await see(messages.HhPtGa);
}

async function swipeUp(page: Phone["page"], zone: ReturnType<ReturnType<typeof walker>["button"]>) {
  const { x, y, width } = (await zone.boundingBox())!;
  await page.mouse.move(x + width / 2, y + 120);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + 60, { steps: 3 });
  await page.mouse.up();
}
