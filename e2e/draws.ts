import assert from "node:assert/strict";

import type { Phone } from "./phone";

const words = {
  "th-TH": {
    draw: "ถอนเงิน",
    bank: /กสิกรไทย/,
    correct: "แก้ไขเลย",
    number: "เลขที่บัญชีธนาคาร",
    ok: "ตกลง",
    submit: "ยืนยันถอนเงิน",
    getCode: "รหัสยืนยัน",
    code: "กรุณาใส่รหัสยืนยัน",
    sent: "ดำเนินการเรียบร้อยแล้ว",
    back: "ย้อนกลับ",
    more: "มากขึ้น",
    paidOut: "เงินออกแล้ว",
    giveUp: "ไม่รับโอกาสนี้",
    close: "ปิด",
  },
  "zh-CN": {
    draw: "提现",
    bank: /กสิกรไทย/,
    correct: "立即修改",
    number: "银行账号",
    ok: "确定",
    submit: "确认提现",
    getCode: "获取验证码",
    code: "请输入验证码",
    sent: "提交成功",
    back: "返回",
    more: "更多",
    paidOut: "已出款",
    giveUp: "放弃赚钱机会",
    close: "关闭",
  },
};

type Language = keyof typeof words;

const handsOn = (page: Phone["page"]) => ({
  button: (name: string | RegExp) =>
    page
      .getByRole("button", { name, exact: typeof name === "string" })
      .filter({ visible: true })
      .last(),
  field: (name: string) => page.getByRole("textbox", { name }).filter({ visible: true }).last(),
  see: (text: string) =>
    page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor(),
});

/** From the credit tab to the payout, by somebody in a hurry, whose bank account was wrong. */
export async function drawCash(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { button, field, see } = handsOn(page);
  const text = words[language];
  const member = world.members.byMobile("0822222222")!;
  const drawn = () =>
    world.requests.filter(({ path }) => path === "/api/withdrawal/getWithdrawal").length;

  await open("");
  // A new phone greets its member; a tap on a tab just before that would be lost.
  await button(text.close).click();
  await page.getByRole("tab", { name: "My Credit" }).click();
  await button(text.draw).click();
  await see("21,450");
  await button(text.draw).dblclick();

  await button(text.bank).click();
  await button(text.correct).click();
  await field(text.number).fill("7121234569");
  await button(text.ok).dblclick();
  await see("xxxxxx4569");
  await button(text.bank).click();

  await see("7121234569");
  await field(text.draw).fill("1200");
  await see("฿1,132");
  await button(text.submit).click();
  await button(text.getCode).dblclick();
  await see("59s");
  const [sms] = world.sms.sent;
  assert.equal(world.sms.sent.length, 1);
  await field(text.code).fill(sms!.code);
  await button(text.ok).dblclick();
  await see(text.sent);

  // The browser leads back to the form, which is no tap away from a second draw.
  await page.goBack();
  await button(text.submit).click();
  await button(text.ok).click();
  assert.equal(await field(text.code).inputValue(), "");
  assert.equal(drawn(), 1);
  const { bankCards, credit } = world.accounts.of(member);
  const card = bankCards.all.find(({ bankNo }) => bankNo === "7121234569");
  assert.equal(credit.balance, 21_450 - 1200);

  await world.say("payout 0822222222");
  assert.equal(card?.transferResult, "SUCCESS");
  await open("pages/with-withdrew/withdrew");
  await button(text.more).click();
  await see("1200฿");
  await see(text.paidOut);
}

/** The page at the end of a draw lets everybody go, with something to read first or without. */
export async function leaveDraw(phone: Phone, language: Language, hears: boolean): Promise<void> {
  const { page, open } = phone;
  const { button, see } = handsOn(page);
  const text = words[language];

  await open("pages/with-success/with-success");
  await see(text.sent);
  // The page has another button of this name at its end.
  const arrow = page
    .getByRole("button", { name: text.back, exact: true })
    .filter({ visible: true })
    .first();
  await arrow.click();
  if (hears) {
    await button(text.giveUp).click();
    await button(text.giveUp).waitFor({ state: "hidden" });
    await arrow.click();
  }
  await button(text.draw).waitFor();
  await page.getByTestId("tab-Lumora").filter({ visible: true }).waitFor();
}
