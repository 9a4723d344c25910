import assert from "node:assert/strict";

import type { Phone } from "./phone";

const words = {
  "th-TH": {
    chats: "รายการแจ้งเตือน",
    field: "พิมพ์ข้อความที่ต้องการส่ง",
    send: "ส่ง",
    emoji: "อีโมจิและสติกเกอร์",
    hello: "สวัสดี",
    photos: "ส่งรูปภาพหรือวิดีโอ",
    voice: "ข้อความเสียง",
    record: "บันทึกเสียง",
    film: "ถ่ายวิดีโอ",
    shoot: "แตะเพื่อถ่าย",
    stop: "แตะเพื่อหยุด",
    play: "เล่นวิดีโอ",
    keep: "บันทึกไว้",
    kept: "บันทึกในรายการโปรดแล้ว",
    back: "ย้อนกลับ",
    more: "เมนูเพิ่มเติม",
    favourites: "รายการโปรด",
  },
  "zh-CN": {
    chats: "消息列表",
    field: "请输入要发送的文字",
    send: "发送",
    emoji: "表情和贴纸",
    hello: "你好",
    photos: "发送图片或视频",
    voice: "语音消息",
    record: "录音",
    film: "拍摄视频",
    shoot: "点击拍摄",
    stop: "点击停止",
    play: "播放视频",
    keep: "收藏",
    kept: "已收藏",
    back: "返回",
    more: "更多",
    favourites: "我的收藏",
  },
};

/** Bodies that the friend has got from the member, by kind letter and text. */
function arrived({ world }: Phone, me: string, friend: string): string[] {
  return world.chat.mailboxes
    .of(friend)
    .filter(({ fromId }) => fromId === me)
    .map(({ body }) => JSON.parse(body) as { C: string; T?: string })
    .map(({ C, T }) => (C === "T" ? `T ${T}` : C));
}

/** An evening with a friend: everything that can be sent, on a line that has its faults. */
export async function chatWithFriend(phone: Phone, language: keyof typeof words): Promise<void> {
  const { page, world, open } = phone;
  const say = words[language];
  const ann = world.chat.people.town[0]!;
  const me = world.members.byMobile("0822222222")!.nabriId;
  const button = (name: string) =>
    page.getByRole("button", { name, exact: true }).filter({ visible: true }).last();
  const see = (text: string) => page.getByText(text).filter({ visible: true }).last().waitFor();
  const got = async (...expected: string[]) => {
    for (let looks = 0; looks < 300; looks += 1) {
      if (arrived(phone, me, ann.chatId).length >= expected.length) break;
      await page.waitForTimeout(100);
    }
    assert.deepEqual(arrived(phone, me, ann.chatId).sort(), [...expected].sort());
  };

  await open("pages/user/user");
  await button(say.chats).click();
  await page.getByText(ann.nick).filter({ visible: true }).first().click();
  const field = page.getByLabel(say.field);
  await field.fill("หวัดดี");
  await button(say.emoji).click();
  await button("😍").click();
  await button(say.send).click();
  await see("หวัดดี😍");

  await button(say.emoji).click();
  await page.getByRole("tab", { name: say.hello }).first().click();
  // A double press sends one sticker.
  await page.getByLabel(say.hello, { exact: true }).last().dblclick();

  const chooser = page.waitForEvent("filechooser");
  await button(say.photos).click();
  await (
    await chooser
  ).setFiles({ name: "me.png", mimeType: "image/png", buffer: await page.screenshot() });
  await got("T หวัดดี😍", "P", "P");

  await button(say.voice).click();
  await button(say.record).hover();
  await page.mouse.down();
  await see('2"');
  await page.mouse.up();
  await button(say.film).click();
  await button(say.shoot).click();
  await see("59s");
  await button(say.stop).click();
  await page.getByLabel(say.play).first().waitFor();
  await button(say.send).click();
  const all = ["T หวัดดี😍", "P", "P", "A", "V"];
  await got(...all);

  // Echoes get lost and the line is cut: every text arrives, and each once.
  await world.say("lose 1");
  await field.fill("one");
  await button(say.send).click();
  world.chat.broker.isReachable = false;
  await world.say("cut");
  await field.fill("two");
  await button(say.send).click();
  await see("two");
  world.chat.broker.isReachable = true;
  await got(...all, "T one", "T two");
  await page.getByText("Sending").first().waitFor({ state: "detached", timeout: 60_000 });
  assert.equal(await page.getByText("one", { exact: true }).count(), 1);

  await page.getByText("one", { exact: true }).click({ delay: 800 });
  await page.getByRole("button", { name: say.keep, exact: true }).click();
  await see(say.kept);
  await world.say("group 0822222222 Picnic");
  await see("Picnic");
  await button(say.back).click();
  await button(say.more).click();
  await page.getByRole("menuitem", { name: say.favourites }).click();
  await see("one");
}
