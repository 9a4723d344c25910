import type { Browser } from "playwright-core";

import { openPhone } from "../../e2e/phone";
import { median } from "./median";

const rounds = 15;

/** Text, since the page knows nothing of the helpers that a compiled function calls. */
const markFirstTab = `(function watch() {
  if (document.querySelector('[data-testid="tab-Home"]')) performance.mark("first-tab");
  else requestAnimationFrame(watch);
})()`;

/** Milliseconds from opening the app as a guest to its first tab, on a processor 4 times slower. */
async function startOnce(browser: Browser, url: string): Promise<number> {
  const phone = await openPhone(browser, { url });
  const session = await phone.page.context().newCDPSession(phone.page);
  await session.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  await phone.page.addInitScript(markFirstTab);
  await phone.open("");
  const time = await phone.page.waitForFunction(
    () => performance.getEntriesByName("first-tab")[0]?.startTime,
    undefined,
    { timeout: 60_000 },
  );
  const milliseconds = (await time.jsonValue()) as number;
  await phone.close();
  return milliseconds;
}

/** The app and the bare shell in turns, so that both meet the same machine. */
export async function measureStart(browser: Browser, appUrl: string, bareUrl: string) {
  const app: number[] = [];
  const bare: number[] = [];
  for (let round = 0; round < rounds; round += 1) {
    bare.push(await startOnce(browser, bareUrl));
    app.push(await startOnce(browser, appUrl));
  }
  return { app: median(app), bare: median(bare), ratio: median(app) / median(bare) };
}
