import assert from "node:assert/strict";

import type { Locator } from "playwright-core";

import type { Phone } from "./phone";
import { appTexts } from "./texts";

/** What opens over a page, under a quick thumb, under one that lingers, and from the keyboard alone. */
export async function openByThumbAndKey({ page, open }: Phone): Promise<void> {
  const { messages } = appTexts["th-TH"];
  const dialog = page.getByRole("dialog");
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const hasFocus = (control: Locator) =>
    control.evaluate((element) => element === document.activeElement);

  await open("pages/user_points/index");
  const transfer = button(messages.qzmgO8);
  await transfer.waitFor();
  const { x, y, width, height } = (await transfer.boundingBox())!;
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await tap();
  await page.waitForTimeout(150);
  await tap();
  await page.waitForTimeout(600);
  assert(await hasFocus(dialog), "a double tap leaves its question open, which has the focus");
  for (const key of ["Tab", "Tab", "Tab", "Tab"]) {
    await page.keyboard.press(key);
    assert(!(await hasFocus(transfer)), "the page beneath is out of reach");
  }
  await page.keyboard.press("Escape");
  await dialog.waitFor({ state: "detached" });
  assert(await hasFocus(transfer), "the page has the focus back");

  // Browsers take a finger's lifting for a tap on what has opened meanwhile.
  await open("screens/ChatListScreen");
  const chat = page.getByText("แอน สุพรรษา").filter({ visible: true }).first();
  await chat.waitFor();
  const row = (await chat.boundingBox())!;
  const screen = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchEnd", ...touchPoints: { x: number; y: number }[]) =>
    screen.send("Input.dispatchTouchEvent", { type, touchPoints });
  await touch("touchStart", { x: row.x + 10, y: row.y + 10 });
  await button(messages["/Zrjdw"]).waitFor();
  await page.waitForTimeout(800);
  await touch("touchEnd");
  await page.waitForTimeout(400);
  await button(messages["/Zrjdw"]).tap();
  // Out of reach until the menu has gone.
  await page.waitForTimeout(600);
  await page.getByRole("button", { name: /แอน สุพรรษา/ }).focus();
  await page.keyboard.press("Shift+F10");
  await dialog.waitFor();
  await page.keyboard.press("Escape");

  // A long list draws its rows again further down, and keys and readers go by the order of the elements.
  await open("pages/user_points/history/history");
  const times = page.getByText(/^\d\d\/\d\d\/\d{4} \d\d:\d\d$/).filter({ visible: true });
  const newest = await times.first().textContent();
  await times.first().hover();
  await page.mouse.wheel(0, 1500);
  await page.waitForFunction((text) => !document.body.innerText.includes(text!), newest);
  const places = await times.evaluateAll((all) => all.map((row) => row.getBoundingClientRect().y));
  assert.deepEqual(
    places,
    places.toSorted((one, other) => one - other),
  );
}
