import type { Browser } from "playwright-core";

import { openPhone, type Phone } from "../../e2e/phone";
import { newObjectId } from "../../local-services/chat/records";
import { median } from "./median";

const BATCH = 500;
const rounds = 7;

/** So many messages from a friend, as the broker delivers them after a long time away. */
function receive({ world }: Phone, from: string, count: number, body: (number: number) => object) {
  const me = world.members.byMobile("0844444444")!.nabriId;
  for (let first = 0; first < count; first += BATCH) {
    const memberMessageResponse = Array.from(
      { length: Math.min(BATCH, count - first) },
      (_, place) => ({
        serverId: newObjectId(),
        clientId: newObjectId(),
        createdTime: String(Date.now()),
        fromId: from,
        toId: me,
        channelId: from,
        channelType: "P",
        body: JSON.stringify(body(first + place)),
        deleted: false,
      }),
    );
    world.chat.send(me, { memberMessageResponses: { memberMessageResponse } });
  }
}

const text = (number: number) => ({ C: "T", T: `ราคาเท่าไหร่คะ ชิ้นที่ ${number}` });
const say = (phone: Phone, from: string, T: string) =>
  receive(phone, from, 1, () => ({ C: "T", T }));

/** Lets a walk write to the member's database, through the worker that holds it. */
const keepDatabase = `
  const post = Worker.prototype.postMessage;
  Worker.prototype.postMessage = function (message, ...more) {
    if (message?.type === "open") {
      globalThis.executeSql = (source) => new Promise((resolve, reject) => {
        this.addEventListener("message", function answer({ data: { id, error } }) {
          if (id !== "bench") return;
          this.removeEventListener("message", answer);
          error ? reject(error) : resolve();
        });
        const data = { nativeDatabaseId: message.data.nativeDatabaseId, source };
        post.call(this, { type: "exec", id: "bench", data, isSync: false });
      });
    }
    return post.call(this, message, ...more);
  };`;

/**
 * So many messages from these people as they stand on the phone long after their arrival. Received one
 * by one, a hundred thousand would take the browser many minutes.
 */
async function store({ page }: Phone, people: string[], count: number) {
  const from = people.map((chatId, place) => `WHEN ${place} THEN '${chatId}'`).join(" ");
  const sql = `
    PRAGMA cache_size = -100000;
    INSERT INTO Message (id, serverId, createdTime, channel, fromId, text, body, contentType)
    WITH RECURSIVE numbers (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers WHERE n < ${count}),
      past AS (
        SELECT ${Date.now()} - (${count} - n) * 60000 - 60000 AS time, 'ชิ้นที่ ' || n AS text,
          CASE n % ${people.length} ${from} END AS fromId
        FROM numbers
      )
    SELECT printf('%08x%016x', time / 1000, 0), printf('%08x%016x', time / 1000, 1), time,
      'P_' || fromId, fromId, text, json_object('C', 'T', 'T', text), 'T'
    FROM past;
    PRAGMA cache_size = -2000`;
  await page.evaluate(`executeSql(${JSON.stringify(sql)})`);
}

/** A member with three friends and no past, in the list of chats. */
async function openList(browser: Browser, url: string) {
  const phone = await openPhone(browser, { url, mobile: "0844444444" });
  const { chat, members } = phone.world;
  const me = members.byMobile("0844444444")!.nabriId;
  const friends = chat.people.town.slice(0, 3);
  for (const { chatId } of friends) chat.relations.befriend(me, chatId);
  phone.page.setDefaultTimeout(120_000);
  await phone.page.addInitScript(keepDatabase);
  await phone.open("screens/ChatListScreen");
  await phone.page.getByText("ฝ่ายบริการลูกค้า").first().waitFor();
  return { phone, friends };
}

/**
 * Milliseconds until the open chat shows a text, counted in the page itself. It is text, since the page
 * knows nothing of the helpers that a compiled function calls.
 */
const timeUntilShown = (words: string, begin = "") => `new Promise((resolve) => {
  const isOnScreen = (view) => {
    const { height, top, bottom } = view.getBoundingClientRect();
    return height > 0 && top >= 0 && bottom <= innerHeight;
  };
  const isShown = () =>
    [...document.querySelectorAll("input")].some(isOnScreen) &&
    [...document.querySelectorAll("[dir=auto]")].some(
      (view) => view.textContent === ${JSON.stringify(words)} && isOnScreen(view),
    );
  const start = performance.now();
  const look = () => isShown() ? resolve(performance.now() - start) : requestAnimationFrame(look);
  ${begin}
  look();
})`;

const tap = (words: string) => `[...document.querySelectorAll("[dir=auto]")]
  .find((view) => view.textContent === ${JSON.stringify(words)} && view.getBoundingClientRect().height)
  .closest("button, [tabindex]").click();`;

const openChat = (phone: Phone, words: string) =>
  phone.page.evaluate<number>(timeUntilShown(words, tap(words)));

/**
 * From the tap in the list to the newest message, with so many messages on the phone. The phones take
 * turns, so that all meet the same machine.
 */
export async function measureOpening(browser: Browser, url: string, sizes: number[]) {
  const phones: { phone: Phone; stored: number; times: number[] }[] = [];
  for (const stored of sizes) {
    const { phone, friends } = await openList(browser, url);
    const people = friends.map(({ chatId }) => chatId);
    await store(phone, people, stored);
    say(phone, people[0]!, "newest");
    await phone.page.getByText("newest", { exact: true }).waitFor();
    phones.push({ phone, stored, times: [] });
  }
  for (let round = 0; round < 2 * rounds; round += 1) {
    for (const { phone, times } of phones) {
      await phone.page.waitForTimeout(500);
      times.push(await openChat(phone, "newest"));
      await phone.page.goBack();
      await phone.page.getByText("newest", { exact: true }).filter({ visible: true }).waitFor();
    }
  }
  for (const { phone } of phones) await phone.close();
  return phones.map(({ stored, times }) => ({ stored, milliseconds: Math.round(median(times)) }));
}

/** From the broker to the screen, in a chat that has loaded so many messages. */
export async function measureArrival(browser: Browser, url: string, loaded: number) {
  const { phone, friends } = await openList(browser, url);
  const { chatId } = friends[0]!;
  receive(phone, chatId, 19, text);
  say(phone, chatId, "first");
  await phone.page.getByText("first", { exact: true }).waitFor();
  await openChat(phone, "first");
  receive(phone, chatId, loaded - 20, text);
  const times: number[] = [];
  for (let round = 0; round <= rounds; round += 1) {
    const words = `news ${round}`;
    const time = phone.page.evaluate<number>(timeUntilShown(words));
    await phone.page.evaluate("new Promise(requestAnimationFrame)");
    say(phone, chatId, words);
    // The first one waits for all that was loaded before it.
    if (round) times.push(await time);
    else await time;
    await phone.page.waitForTimeout(500);
  }
  await phone.close();
  return { loaded, milliseconds: Math.round(median(times)) };
}

const fling = `(async () => {
  const list = [...document.querySelectorAll("div")]
    .filter((view) => view.scrollHeight > view.clientHeight && view.clientHeight > innerHeight / 2)
    .filter((view) => /auto|scroll/.test(getComputedStyle(view).overflowY))
    .pop();
  const frame = () => new Promise(requestAnimationFrame);
  const top = list.getBoundingClientRect().top;
  // One of two neighbouring points may lie in the gap between two rows.
  const isDrawn = () => [0.1, 0.3, 0.5, 0.7, 0.9].every((part) =>
    [0, 16].some((more) =>
      document.elementFromPoint(90, top + part * list.clientHeight + more)?.closest("[tabindex]")));
  let pictures = 0;
  const start = performance.now();
  while (list.scrollTop > 0) {
    list.scrollTop -= list.clientHeight;
    do await frame(); while (list.scrollTop > 0 && !isDrawn());
    pictures = Math.max(pictures, list.querySelectorAll("img").length);
  }
  return { seconds: (performance.now() - start) / 1000, pictures };
})()`;

/** How fast a chat of pictures draws its rows while it is flung, and how many it holds at a time. */
export async function measurePictures(browser: Browser, url: string, count: number) {
  const { phone, friends } = await openList(browser, url);
  const { chatId } = friends[0]!;
  receive(phone, chatId, 19, text);
  say(phone, chatId, "first");
  await phone.page.getByText("first", { exact: true }).waitFor();
  await openChat(phone, "first");
  const address = (number: number) =>
    `${phone.world.shopUrl}/pictures/lamp-${(number % 3) + 1}.png`;
  receive(phone, chatId, count, (number) => ({ C: "P", P: address(number) }));
  say(phone, chatId, "last");
  await phone.page.getByText("last", { exact: true }).filter({ visible: true }).waitFor();
  await phone.page.waitForTimeout(1000);
  const { seconds, pictures } = (await phone.page.evaluate(fling)) as {
    seconds: number;
    pictures: number;
  };
  await phone.close();
  return { pictures: count, rowsPerSecond: Math.round(count / seconds), mounted: pictures };
}

type Measure = (browser: Browser, url: string, size: number) => Promise<object>;

/** Each on a small and on a large chat. */
export async function measureChat({ browser, url }: { browser: Browser; url: string }) {
  const both = async (measure: Measure, small: number, large: number) => [
    await measure(browser, url, small),
    await measure(browser, url, large),
  ];
  return {
    opening: await measureOpening(browser, url, [1000, 100_000]),
    arrival: await both(measureArrival, 20, 2000),
    pictures: await both(measurePictures, 100, 1000),
  };
}
