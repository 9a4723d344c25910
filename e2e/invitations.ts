import assert from "node:assert/strict";

import type { Phone } from "./phone";

const words = {
  "th-TH": {
    invite: "เชิญเพื่อน",
    cash: "รับเงินสด",
    amount: "รับรางวัล",
    ok: "ตกลง",
    getCode: "รหัสยืนยัน",
    code: "กรุณาใส่รหัสยืนยัน",
    history: "ประวัติ",
    withdrawals: "บันทึกการถอนเงินโบนัส",
    paid: "เงินออกแล้ว",
    spend: "ชื้อส่วนลด",
    coins: "แลก Velko",
    confirm: "การยืนยัน",
    lookFirst: /“ประวัติการแลกเปลี่ยน”/,
  },
  "zh-CN": {
    invite: "邀请好友",
    cash: "领现金",
    amount: "领现金",
    ok: "确定",
    getCode: "获取验证码",
    code: "请输入验证码",
    history: "历史",
    withdrawals: "奖金提取记录",
    paid: "已出款",
    spend: "兑换优惠",
    coins: "兑换Velko",
    confirm: "确定",
    lookFirst: /“兑换历史”/,
  },
};

/** From the link for a friend to the last baht of commission, by somebody in a hurry. */
export async function earnAndSpend(phone: Phone, language: keyof typeof words): Promise<void> {
  const { page, world, open } = phone;
  const text = words[language];
  const button = (name: string | RegExp) =>
    page
      .getByRole("button", { name, exact: typeof name === "string" })
      .filter({ visible: true })
      .last();
  const see = (what: string | RegExp) =>
    page.getByText(what).filter({ visible: true }).first().waitFor();
  const sent = (path: string) => world.requests.filter((request) => request.path === path).length;

  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  await open("pages/active/active");
  await button(text.invite).click();
  await button("Copy").click();
  assert.match(await page.evaluate(() => navigator.clipboard.readText()), /^https?:\/\/\S+/);

  // The member's 868 baht grow by what the friend brings.
  await world.say("friend 0822222222");
  const knownMember = page.waitForResponse(/\/api\/public\/personal/);
  await open("pages/cashcollection/index");
  await see("871฿");
  await knownMember;
  await button(text.cash).click();
  await button(/ไทยพาณิชย์/).click();
  await page.getByRole("textbox", { name: text.amount }).fill("600.5");
  await button(text.ok).click();
  await button(text.getCode).dblclick();
  await see(/^\d\ds$/);
  await page.getByRole("textbox", { name: text.code }).fill(world.sms.sent.at(-1)!.code);
  await button(text.ok).dblclick();
  await page.waitForURL(/success/i);
  assert.equal(sent("/api/withdrawal/sendMessage"), 1);
  assert.equal(sent("/api/member/cashCollectionWithdrawal"), 1);

  await world.say("payout 0822222222");
  await open("pages/cashcollection/index");
  await see("270.5฿");
  await button(text.history).click();
  await page.getByText(text.withdrawals).last().click();
  await see("600.5฿");
  await see(text.paid);
  await page.goBack();

  // The rest becomes coins, but nobody hears of it.
  await button(text.spend).click();
  await page.route(
    "**/api/member/reward_exchange",
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await button(text.coins).click();
  await see(/27050/);
  await button(text.confirm).dblclick();
  await see(text.lookFirst);
  await see(/^0฿$/);
  await button(text.history).click();
  await see("270.5฿");
  assert.equal(sent("/api/member/reward_exchange"), 1);
}
