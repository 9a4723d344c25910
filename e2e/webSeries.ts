import type { Locator } from "playwright-core";

import type { Phone } from "./phone";

const thai = {
  all: "ดูทุกตอน",
  drama: "รักข้างระเบียง",
  short: "แมวเฝ้าบ้าน",
  episodes: /^เลือกตอน/,
  episode: (number: number) => `ตอนที่ ${number}`,
  buy: "ซื้อซีรีส์เรื่องนี้เลย",
  price: /จำนวน 9900/,
  yes: "ยืนยัน",
  comments: /^ความคิดเห็น \d/,
  add: "เพิ่มความคิดเห็น",
  field: "กรุณากรอกความคิดเห็น",
  send: "ส่ง",
  close: "ปิด",
  favourite: /^บันทึกไว้/,
  back: "ย้อนกลับ",
  menu: "เมนู",
  messages: /^ข้อความความคิดเห็น/,
  answer: "ตอบกลับความคิดเห็น",
  bought: "ชื้อแล้ว",
  way: "ซื้อด้วย Velko",
  history: "ประวัติ",
  sent: "ส่งความคิดเห็นแล้ว",
};

const chinese: typeof thai = {
  all: "看全集",
  drama: "阳台之恋",
  short: "แมวเฝ้าบ้าน",
  episodes: /^选集/,
  episode: (number) => `第${number}集`,
  buy: "立即购买本剧",
  price: /扣除 9900 Velko/,
  yes: "确认",
  comments: /^评论 \d/,
  add: "添加评论",
  field: "请输入评论",
  send: "发送",
  close: "关闭",
  favourite: /^收藏/,
  back: "返回",
  menu: "菜单",
  messages: /^评论消息/,
  answer: "回复评论",
  bought: "已购短剧",
  way: "Velko购买",
  history: "观看历史",
  sent: "评论成功",
};

/** A film swiped away, a series watched into its lock, bought, talked about and found again. */
export async function watchSeries(phone: Phone, language: "th-TH" | "zh-CN"): Promise<void> {
  const { page, world, open } = phone;
  const words = language === "zh-CN" ? chinese : thai;
  // The screens beneath stay in the page.
  const seen = (found: Locator) => found.filter({ visible: true }).last();
  const text = (wanted: string | RegExp) => seen(page.getByText(wanted));
  const button = (name: string | RegExp) => seen(page.getByRole("button", { name }));
  const swipe = async (by: number) => {
    await page.mouse.move(180, 400);
    await page.mouse.down();
    await page.mouse.move(180, 400 + by, { steps: 8 });
    await page.mouse.up();
  };

  await open("shorts/index");
  await text(words.all).waitFor();
  await swipe(-200);
  await text(words.short).waitFor();
  await swipe(200);
  await button(words.episodes).click();

  // The second episode follows the first by itself; behind it the series is locked.
  await text(words.episode(2)).waitFor();
  await button(words.buy).click();
  await text(words.price).waitFor();
  await button(words.yes).click();
  await button(words.buy).waitFor({ state: "detached" });
  await page.waitForFunction(() =>
    [...document.querySelectorAll("video")].some(
      (video) => video.src.includes("episode=3") && !video.paused && video.currentTime > 0,
    ),
  );

  await button(words.favourite).click();
  await button(words.comments).click();
  await button(words.add).click();
  await page.getByPlaceholder(words.field).fill("สนุกมาก 好看");
  await button(words.send).click();
  await text("สนุกมาก 好看").waitFor();
  await world.say("reply 0852100001 เห็นด้วย");
  await button(words.close).click();
  await button(words.back).click();

  const openMenu = async (entry: string | RegExp) => {
    await button(words.menu).click();
    await button(entry).click();
  };
  await openMenu(words.messages);
  await text(words.answer).click();
  await page.getByPlaceholder(words.field).fill("ขอบคุณ 谢谢");
  await button(words.send).click();
  await text(words.sent).waitFor();
  await page.goBack();

  await openMenu(words.bought);
  await text(words.way).waitFor();
  await text(words.drama).waitFor();
  await page.goBack();
  await openMenu(words.favourite);
  await text("48").waitFor();
  await page.goBack();
  await openMenu(words.history);
  await button(words.episode(3)).click();
  await text(words.drama).waitFor();
}
