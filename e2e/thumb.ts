import type { Locator } from "playwright-core";

import type { Phone } from "./phone";
import { appTexts } from "./texts";

/** Browsers make of a finger's swipes and long presses what they never make of a mouse. */
export async function watchWithThumb({ page, open }: Phone): Promise<void> {
  const { messages, own, strings } = appTexts["th-TH"];
  const screen = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: Point[]) =>
    screen.send("Input.dispatchTouchEvent", { type, touchPoints });
  const button = (name: string | RegExp) =>
    page.getByRole("button", { name }).filter({ visible: true }).last();
  const tab = page.getByRole("tab", { name: strings.tab_cate });

  await open("shorts/index");
  await button(messages["u+T8YH"]).waitFor();
  const { x, y } = await middleOf(tab);
  await touch("touchStart", { x, y: y - 130 });
  for (const way of [180, 230, 280, 330]) {
    await touch("touchMove", { x, y: y - way });
    await page.waitForTimeout(8);
  }
  await touch("touchEnd");
  await page.waitForTimeout(80);
  await Promise.all([touch("touchStart", { x, y }), touch("touchEnd")]);
  await page.getByRole("tab", { name: strings.tab_cate, selected: true }).waitFor();

  await open("shorts/index");
  await button(new RegExp(`^${own.comments} [0-9]`)).tap();
  await button(messages.qTkdbG).tap();
  await page.getByPlaceholder(messages["3UPNUq"]).fill("สนุกมาก");
  // As long as a person needs to write it.
  await page.waitForTimeout(600);
  await button(messages.yFzc9v).tap();
  const said = page.getByText("สนุกมาก").last();
  await said.waitFor();
  await page.getByText(messages.e8T4jc).waitFor();
  // What has just been uncovered takes no tap yet.
  await page.waitForTimeout(300);
  // Above its list's visible part, no finger would reach it.
  await touch("touchStart", await middleOf(said));
  await page.getByText(messages.tGxdbR).waitFor();
  await touch("touchEnd");
}

interface Point {
  x: number;
  y: number;
}

async function middleOf(found: Locator): Promise<Point> {
  const { x, y, width, height } = (await found.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}
