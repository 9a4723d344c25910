import assert from "node:assert/strict";

import { hands } from "./hands";
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/**
 * A member films a short, publishes it and sees it in the feed; takes over another one's, saves a
 * film, sends one to a friend, opens it from the chat and deletes what was filmed.
 */
export async function makeAndShareShorts(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages: say, own } = appTexts[language];
  // A number may follow.
  const share = new RegExp(`^${own.share}`);
  const more = new RegExp(`^${own.moreActions}`);
  const member = world.members.byMobile("0833333333")!;
  const works = () => world.films.shorts.filter(({ creator }) => creator === member);
  const { button, press, read } = hands(phone);
  const see = (text: string | RegExp) =>
    page.getByText(text).filter({ visible: true }).last().waitFor();
  /** The film with this in its address is on, and its picture moves. */
  const plays = (address: string) =>
    page.waitForFunction(
      (part) =>
        [...document.querySelectorAll("video")].some(
          (video) => video.currentSrc.includes(part) && video.currentTime > 0.2,
        ),
      address,
    );

  await open("shorts/publish");
  await press(say.gVpjv2);
  await see(/^00:02/);
  await press(say.oBsMMt);
  await page.getByLabel(say.L2Uy1P).fill("Pattern");
  await press(say["gf+7+v"]);
  await see("Pattern");
  const made = works().at(-1)!;
  assert.equal(made.title, "Pattern");
  await plays(made.url!);

  await open("shorts/index?id=15");
  await press(share);
  const saved = page.waitForEvent("download");
  await press(say.E9UCLb);
  await see(new RegExp(`${say.ZtQRGs}: [1-9]`));
  assert.match((await saved).suggestedFilename(), /\.mp4$/);

  await press(share);
  await press(say.XrWvpw);
  await page.getByLabel(say.zCPnGE).fill("Go there");
  await press(say.XrWvpw);
  await see("Go there");
  assert.equal(works().at(-1)?.forwarded, "15");

  await open("shorts/index?id=1");
  await press(share);
  await press(say["+o1q+i"]);
  const friend = world.chat.people.town[0]!;
  await page.getByText(friend.nick, { exact: true }).filter({ visible: true }).last().click();
  await read();
  await press(say.yFzc9v);
  await page.getByLabel(share).waitFor();
  await open("screens/ChatListScreen");
  await page.getByText(friend.nick, { exact: true }).filter({ visible: true }).first().click();
  await see(`${say["2XDH6t"]}: @`);
  await button(new RegExp(`${say["2XDH6t"]}: @`)).click({ position: { x: 75, y: 60 } });
  await plays("short=1");

  await open(`shorts/index?id=${made.id}`);
  await press(more);
  await press(say.tGxdbR);
  await see(say.jIr08o);
  assert.ok(!works().includes(made));
}
