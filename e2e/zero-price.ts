import assert from "node:assert/strict";

import type { Phone } from "./phone";
import { registerByLink } from "./registerByLink";

const words = {
  "th-TH": {
    campaign: "เอาไปฟรี",
    congratulations: "ยินดีด้วย",
    close: "ปิด",
    cancel: "ยกเลิก",
    cancelled: "ยกเลิกสำเร็จ",
    take: "รับฟรี",
    receive: "รับเลย",
    ok: "ตกลง",
    lookFirst: /“แถมสินค้าฟรี ทุกสินค้ารับฟรี”/,
    luckiest: "คุณคือผู้โชคดีที่สุด",
    share: "แชร์ลิงก์",
    copy: "คัดลอกลิงก์",
    back: "แถมสินค้าฟรี ทุกสินค้ารับฟรี",
    succeeded: "เพื่อนช่วยสำเร็จ",
    parcel: "หมายเลขพัสดุ",
    more: "มากขึ้น",
    history: "ประวัติ",
    expired: "หมดอายุแล้ว",
  },
  "zh-CN": {
    campaign: "0元免费拿",
    congratulations: "恭喜",
    close: "关闭",
    cancel: "取消",
    cancelled: "取消成功",
    take: "免费拿",
    receive: "立即领取",
    ok: "确定",
    lookFirst: /“免费送商品 全场免费领”/,
    luckiest: "您是最幸运的",
    share: "分享链接",
    copy: "复制链接",
    back: "免费送商品 全场免费领",
    succeeded: "助力成功",
    parcel: "快递单号",
    more: "更多",
    history: "历史",
    expired: "已过期",
  },
};

/** A product costs nothing once friends have helped; another is given up, a third comes too late. */
export async function takeForNothing(phone: Phone, language: keyof typeof words): Promise<void> {
  const { page, world, open } = phone;
  const text = words[language];
  const member = world.members.byMobile("0822222222")!;
  const button = (name: string | RegExp) =>
    page
      .getByRole("button", { name, exact: typeof name === "string" })
      .filter({ visible: true })
      .last();
  const see = (what: string | RegExp) =>
    page.getByText(what).filter({ visible: true }).last().waitFor();
  const sent = (path: string) =>
    world.requests.filter((request) => request.path === `/api/spread/present/${path}`).length;
  /** As long as a person needs to see that the second half of a double tap is not meant. */
  const read = () => page.waitForTimeout(600);
  const order = async () => {
    await button(text.take).click();
    await button(text.receive).dblclick();
    await read();
    await button(text.ok).click();
    await see(member.nickName);
    await read();
    await button(text.receive).dblclick();
    await button(text.take).waitFor();
    await read();
    assert.equal(sent("submitOrder"), ordered);
    await button(text.take).dblclick();
    ordered++;
  };
  let ordered = 0;

  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  // Where the next page's button lies under the same finger.
  await page.setViewportSize({ width: 360, height: 640 });
  await open("");
  const popUp = page.getByRole("button", { name: text.close });
  await page.addLocatorHandler(popUp, () => popUp.last().click());
  await button(text.campaign).click();
  await page.removeLocatorHandler(popUp);
  await see(text.congratulations);
  await button(text.close).click();

  await button(text.cancel).click();
  await read();
  await button(text.cancel).dblclick();
  await see(text.cancelled);
  assert.equal(sent("cancelOrder"), 1);

  // The order is there, but nobody hears of it.
  await page.route(
    "**/submitOrder",
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await order();
  await see(text.lookFirst);
  await world.say("expire 0822222222");
  for (let step = 0; step < 3; step++) await page.goBack();

  await order();
  await see(text.luckiest);
  await button(text.share).click();
  await button(text.copy).click();
  const link = await page.evaluate(() => navigator.clipboard.readText());
  await button(text.close).click();

  await registerByLink(phone, link, "0899999999", language);
  await world.say("certify 0822222222");
  await world.say("certify 0822222222");

  await open("screens/ZeroYuanPurchase/index");
  await see(text.congratulations);
  await button(text.close).click();
  await world.say("day");
  await page.getByRole("button", { name: text.succeeded }).first().click();
  await see(text.parcel);
  await see(/^TH\d{12}$/);
  await see("089***99");
  await page.goBack();

  await button(text.more).click();
  await page.getByText(text.history, { exact: true }).last().click();
  await see(text.expired);
  assert.equal(sent("submitOrder"), 2);
}
