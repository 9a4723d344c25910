import type { Browser, Page } from "playwright-core";

import { openPhone, type Phone } from "../../e2e/phone";
import { median } from "./median";

const rounds = 31;

/** So long a film may take; a swipe that the page did not take for one brings none at all. */
const patience = 10_000;

/** Text, since the page knows nothing of the helpers that a compiled function calls. */
const untilFilm = (begin: string) => `new Promise((resolve) => {
  const before = new Set([...document.querySelectorAll("video")].map((video) => video.src));
  const begun = performance.now();
  let start;
  const look = () => {
    const film = [...document.querySelectorAll("video")]
      .find((video) => !before.has(video.src) && video.readyState >= 2);
    if (start && film) resolve(performance.now() - start);
    else if (performance.now() - begun > ${patience}) resolve(0);
    else requestAnimationFrame(look);
  };
  ${begin}
  look();
})`;

const fromSwipe = untilFilm(`
  addEventListener("mouseup", () => { start = performance.now(); }, { capture: true, once: true });`);

/** What a page does at least: it asks for the next item and plays it. */
const bareStep = (shopUrl: string, token: string) =>
  untilFilm(`
  start = performance.now();
  const headers = { Authorization: ${JSON.stringify(token)} };
  const id = globalThis.shown ?? "";
  fetch("${shopUrl}/api/v2/public/shorts/item/recommend?direction=next&id=" + id, { headers })
    .then((reply) => reply.json())
    .then(({ payload }) => {
      globalThis.shown = payload.id;
      const video = document.createElement("video");
      video.src = payload.resourceUrl ?? payload.webisodeList[0].videoUrl;
      video.muted = true;
      document.body.replaceChildren(video);
      void video.play();
    });`);

async function swipe(page: Page): Promise<void> {
  await page.mouse.move(180, 500);
  await page.mouse.down();
  await page.mouse.move(180, 300, { steps: 4 });
  await page.mouse.up();
}

async function slow({ page }: Phone) {
  const session = await page.context().newCDPSession(page);
  await session.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  return session;
}

/** From the end of a swipe to the next film's first picture, beside a page that does nothing else. */
export async function measureSwipes(browser: Browser, url: string, swipes = 200) {
  const phone = await openPhone(browser, { url, mobile: "0833333333" });
  const bare = await openPhone(browser, { url, mobile: "0833333333" });
  const { page, world } = phone;
  // Nobody is asked to buy anything on the way.
  world.films.extendMembership(world.members.byMobile("0833333333")!, 30);
  page.setDefaultTimeout(120_000);
  await phone.open("shorts/index");
  await page.locator("video").waitFor();
  // Beside the app, without a script of its own: from there, too, the browser first asks the shop's leave.
  await bare.page.goto(`${url}/metadata.json`);
  const token = bare.world.members.logIn(bare.world.members.byMobile("0833333333")!);
  const session = await slow(phone);
  await slow(bare);

  const swipeOnce = async () => {
    for (let attempt = 0; attempt < 3; attempt += 1) {
      const time = page.evaluate<number>(fromSwipe);
      await swipe(page);
      if (await time) return time;
    }
    throw new Error("Swipes bring no film.");
  };
  const app: number[] = [];
  const least: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    // A page behind another one draws nothing.
    await page.bringToFront();
    await page.waitForTimeout(700);
    app.push(await swipeOnce());
    await bare.page.bringToFront();
    least.push(await bare.page.evaluate<number>(bareStep(bare.world.shopUrl, token)));
  }
  await bare.close();
  await page.bringToFront();

  const heap = async () => {
    await page.waitForTimeout(1000);
    await session.send("HeapProfiler.collectGarbage");
    return (await session.send("Runtime.getHeapUsage")).usedSize;
  };
  const players = () => page.locator("video").count();
  await session.send("Emulation.setCPUThrottlingRate", { rate: 1 });
  const early = await heap();
  for (let more = rounds; more < swipes; more += 1) await swipeOnce();
  const memory = (await heap()) / early;
  const inFeed = await players();
  while (!(await page.getByText("ดูทุกตอน").filter({ visible: true }).count())) await swipeOnce();
  await page.getByText("ดูทุกตอน").click();
  await page.locator("video").nth(1).waitFor();
  const withTheater = await players();
  await phone.close();
  return {
    app: Math.round(median(app)),
    bare: Math.round(median(least)),
    ratio: median(app) / median(least),
    memory,
    players: [inFeed, withTheater],
  };
}
