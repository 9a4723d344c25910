import type { Browser } from "playwright-core";

import { openPhone } from "../../e2e/phone";
import { newObjectId } from "../../local-services/chat/records";

const BATCH = 500;
const rounds = 7;
const median = (values: number[]) => [...values].sort((a, b) => a - b)[values.length >> 1]!;

/** The last one stands at the top of the book. */
const friend = (number: number) => ({
  id: newObjectId(),
  rosterId: String(7_100_000_000_000_000_000n + BigInt(number)),
  type: "P",
  status: "A",
  createdTime: "1",
  lastModifiedTime: "1",
  mobile: `09${String(number).padStart(8, "0")}`,
  nick: `Friend ${number}`,
});

/** Opens the contacts book from the menu, and tells after how many milliseconds its first row shows. */
const timeToOpen = (menuEntry: string, firstRow: string) => `new Promise((resolve) => {
  const shown = (text) => [...document.querySelectorAll("[dir=auto]")].find(
    (view) => view.textContent === text && view.getBoundingClientRect().height);
  const start = performance.now();
  shown(${JSON.stringify(menuEntry)}).closest("button, [tabindex]").click();
  const look = () => shown(${JSON.stringify(firstRow)})
    ? resolve(performance.now() - start)
    : requestAnimationFrame(look);
  look();
})`;

async function measureBook(browser: Browser, url: string, friends: number) {
  const { page, world, open, close } = await openPhone(browser, { url, mobile: "0844444444" });
  const me = world.members.byMobile("0844444444")!.nabriId;
  page.setDefaultTimeout(300_000);
  await open("screens/ChatListScreen");
  await page.getByText("ประกาศจาก Lumora").first().waitFor();
  const { deviceId } = world.chat.received.flatMap(
    ({ packet }) => packet.memberRosterQueryRequest ?? [],
  )[0]!;
  for (let first = 0; first < friends; first += BATCH) {
    const count = Math.min(BATCH, friends - first);
    const people = Array.from({ length: count }, (_, place) => friend(first + place));
    world.chat.send(me, {
      memberRosterQueryResponses: {
        requestId: newObjectId(),
        memberId: me,
        deviceId,
        hasNext: false,
        memberRosterQueryResponse: people,
      },
    });
  }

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
