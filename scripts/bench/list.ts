import type { Browser } from "playwright-core";

import { openPhone } from "../../e2e/phone";

interface ListFigures {
  products: number;
  rowsPerSecond: number;
  /** What stands in the page after the whole way, however long that was. */
  views: number;
}

/**
 * Text, since the page knows nothing of the helpers that a compiled function calls. It jumps from
 * window to window, and on as soon as all of a window's rows are drawn.
 */
const fling = `(async () => {
  const { innerWidth, innerHeight } = window;
  const list = [...document.querySelectorAll("div")]
    .filter((view) => view.scrollHeight > view.clientHeight && view.clientHeight > innerHeight / 2)
    .filter((view) => /auto|scroll/.test(getComputedStyle(view).overflowY))
    .pop();
  const frame = () => new Promise(requestAnimationFrame);
  const top = list.getBoundingClientRect().top;
  const places = [0.1, 0.3, 0.5, 0.7, 0.9].map((part) => top + part * list.clientHeight);
  // One of two neighbouring points may lie in the gap between two rows.
  const drawnAt = (x, y) =>
    [y, y + 16].some((each) => document.elementFromPoint(x, each)?.closest("[tabindex]"));
  const drawn = () =>
    places.every((y) => [0.25, 0.75].every((x) => drawnAt(x * innerWidth, y)));
  const end = () => list.scrollHeight - list.clientHeight;

  for (let height = 0, waited = 0; waited < 60; waited += 1) {
    if (list.scrollHeight !== height) [height, waited] = [list.scrollHeight, 0];
    list.scrollTop = end();
    await frame();
  }
  list.scrollTop = 0;
  while (!drawn()) await frame();

  const start = performance.now();
  while (list.scrollTop < end() - 1) {
    list.scrollTop += list.clientHeight;
    do await frame(); while (!drawn() && list.scrollTop < end() - 1);
  }
  return {
    seconds: (performance.now() - start) / 1000,
    views: list.querySelectorAll("*").length,
  };
})()`;

async function flingThrough(browser: Browser, url: string, products: number): Promise<ListFigures> {
  const phone = await openPhone(browser, { url });
  phone.world.catalogue.growTo(products);
  await phone.open("pages/cate-sub/cate-sub");
  await phone.page.getByText("฿").last().waitFor();
  const session = await phone.page.context().newCDPSession(phone.page);
  await session.send("Emulation.setCPUThrottlingRate", { rate: 4 });
  const { seconds, views } = (await phone.page.evaluate(fling)) as {
    seconds: number;
    views: number;
  };
  await phone.close();
  return { products, rowsPerSecond: products / 2 / seconds, views };
}

/** How fast the list of all products draws its rows while it is flung, in a small and a large shop. */
export async function measureList({ browser, url }: { browser: Browser; url: string }) {
  return [await flingThrough(browser, url, 200), await flingThrough(browser, url, 2000)];
}
