import type { Locator } from "playwright-core";

import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/** A film swiped away, a series watched into its lock, bought, talked about and found again. */
export async function watchSeries(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, own } = appTexts[language];
  const drama = language === "zh-CN" ? "阳台之恋" : "รักข้างระเบียง";
  /** A number follows the name. */
  const counted = (name: string) => new RegExp(`^${name}`);
  const episode = (number: number) => messages.g1iblW.replace("{0}", String(number));
  // The screens beneath stay in the page.
  const seen = (found: Locator) => found.filter({ visible: true }).last();
  const text = (wanted: string | RegExp) => seen(page.getByText(wanted));
  const button = (name: string | RegExp) => seen(page.getByRole("button", { name }));
  const swipe = async (by: number) => {
    await page.mouse.move(180, 400);
    // Sent off together: on a busy machine the finger would rest, which is a long press.
    await Promise.all([page.mouse.down(), page.mouse.move(180, 400 + by, { steps: 8 })]);
    await page.mouse.up();
  };

  await open("shorts/index");
  await text(messages["u+T8YH"]).waitFor();
  await swipe(-200);
  await text("แมวเฝ้าบ้าน").waitFor();
  await swipe(200);
  await button(counted(messages.CnwoXq)).click();

  // The second episode follows the first by itself; behind it the series is locked.
  await text(episode(2)).waitFor();
  await button(messages["A/xwNn"]).click();
  await text(messages.y1aJEF.replace("{0}", "9900")).waitFor();
  // As long as a person needs to read the question.
  await page.waitForTimeout(600);
  await button(messages["7HDCCc"]).click();
  await button(messages["A/xwNn"]).waitFor({ state: "detached" });
  await page.waitForFunction(() =>
    [...document.querySelectorAll("video")].some(
      (video) => video.src.includes("episode=3") && !video.paused && video.currentTime > 0,
    ),
  );

  await button(counted(messages["0aRm7V"])).click();
  await button(counted(`${own.comments} [0-9]`)).click();
  await button(messages.qTkdbG).click();
  await page.getByPlaceholder(messages["3UPNUq"]).fill("สนุกมาก 好看");
  await button(messages.yFzc9v).click();
  await text("สนุกมาก 好看").waitFor();
  await world.say("reply 0852100001 เห็นด้วย");
  await button(own.close).click();
  await button(own.back).click();

  const openMenu = async (entry: string | RegExp) => {
    await button(own.menu).click();
    await button(entry).click();
  };
  await openMenu(counted(messages.ySAxy3));
  await text(messages.Elpm8p).click();
  await page.getByPlaceholder(messages["3UPNUq"]).fill("ขอบคุณ 谢谢");
  await button(messages.yFzc9v).click();
  await text(messages.e8T4jc).waitFor();
  await page.goBack();

  await openMenu(messages.KjW1Sr);
  await text(messages.WjnMn7).waitFor();
  await text(drama).waitFor();
  await page.goBack();
  await openMenu(counted(messages["0aRm7V"]));
  await text("48").waitFor();
  await page.goBack();
  await openMenu(messages.zZBh16);
  await button(episode(3)).click();
  await text(drama).waitFor();
}
