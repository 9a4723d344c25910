import type { Browser } from "playwright-core";

import { openPhone } from "../../e2e/phone";
import { sendFriends } from "./friends";
import { median } from "./median";
import { timeToOpen } from "./timeToOpen";

const rounds = 7;

async function measureBook(browser: Browser, url: string, friends: number) {
  const phone = await openPhone(browser, { url, mobile: "0844444444" });
  const { page, world, open, close } = phone;
  const me = world.members.byMobile("0844444444")!.nabriId;
  page.setDefaultTimeout(300_000);
  await open("screens/ChatListScreen");
  await page.getByText("ประกาศจาก Lumora").first().waitFor();
  sendFriends(phone, me, friends);

  // The last one stands at the top of the book.
  const firstRow = `Friend ${friends - 1}`;
  const times: number[] = [];
  for (let round = 0; round <= rounds; round += 1) {
    await page.getByRole("button", { name: "เมนูเพิ่มเติม" }).filter({ visible: true }).click();
    await page.getByRole("menuitem", { name: "ผู้ติดต่อ" }).waitFor();
    await page.waitForTimeout(500);
    const time = await page.evaluate<number>(timeToOpen("ผู้ติดต่อ", firstRow));
    // The first time the page's script loads, and the friends may still be arriving.
    if (round) times.push(time);
    await page.goBack();
    await page.waitForTimeout(500);
  }
  await close();
  return { friends, milliseconds: Math.round(median(times)) };
}

/** A small contacts book and a large one. */
export async function measureContacts({ browser, url }: { browser: Browser; url: string }) {
  const small = await measureBook(browser, url, 50);
  const large = await measureBook(browser, url, 5000);
  return { small, large, times: (large.milliseconds / small.milliseconds).toFixed(2) };
}
