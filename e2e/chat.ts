/*
 * Walks one member through a whole chat with the first person of the town list, and checks both
 * ends. The page must show each step, while the friend's mailbox in the simulated world tells what
 * was really delivered. The steps share one conversation, so each check of the mailbox names
 * everything sent so far, not just the latest message.
 */
import assert from "node:assert/strict";

import { hands } from "./hands";
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/** Bodies that the friend has got from the member, by kind letter and text. */
function arrived({ world }: Phone, me: string, friend: string): string[] {
  return world.chat.mailboxes
    .of(friend)
    .filter(({ fromId }) => fromId === me)
    .map(({ body }) => JSON.parse(body) as { C: string; T?: string })
    .map(({ C, T }) => (C === "T" ? `T ${T}` : C));
}

/** An evening with a friend: everything that can be sent, on a line that has its faults. */
export async function chatWithFriend(phone: Phone, language: Language): Promise<void> {
  const { page, world, open } = phone;
  const { messages, own } = appTexts[language];
  const hello = language === "zh-CN" ? "你好" : "สวัสดี";
  const ann = world.chat.people.town[0]!;
  const me = world.members.byMobile("0822222222")!.nabriId;
  const { button, hold } = hands(phone);
  const see = (text: string) => page.getByText(text).filter({ visible: true }).last().waitFor();
  // Polls for up to 30 seconds (300 looks, 100 ms apart) until enough bodies are there, then
  // compares sorted copies. Order is therefore ignored, but a surplus counts: a text delivered
  // twice makes the lists differ. Since callers pass the full list each time, a duplicate that
  // comes in late still fails the next call.
  const got = async (...expected: string[]) => {
    for (let looks = 0; looks < 300; looks += 1) {
      if (arrived(phone, me, ann.chatId).length >= expected.length) break;
      await page.waitForTimeout(100);
    }
    assert.deepEqual(arrived(phone, me, ann.chatId).sort(), [...expected].sort());
  };

  await open("pages/user/user");
  await button(messages.kKqrll).click();
  await page.getByText(ann.nick).filter({ visible: true }).first().click();
  const field = page.getByLabel(messages.DkliSM);
  await field.fill("หวัดดี");
  await button(own.emoji).click();
  await button("😍").click();
  await button(messages.yFzc9v).click();
  await see("หวัดดี😍");

  await button(own.emoji).click();
  await page.getByRole("tab", { name: hello }).first().click();
  // A double press sends one sticker.
  await page.getByLabel(hello, { exact: true }).last().dblclick();

  const chooser = page.waitForEvent("filechooser");
  await button(own.photos).click();
  await (
    await chooser
  ).setFiles({ name: "me.png", mimeType: "image/png", buffer: await page.screenshot() });
  // One P is the sticker and the other the picture; a second sticker from the double press would
  // make three.
  await got("T หวัดดี😍", "P", "P");

  await button(own.voice).click();
  await button(messages.QlgPAp).hover();
  // The recording lasts as long as the mouse is held, here until the page shows two seconds.
  // Letting go is enough to send it, whereas the film below needs the send button as well.
  await page.mouse.down();
  await see('2"');
  await page.mouse.up();
  await button(own.film).click();
  await button(messages.gVpjv2).click();
  await see("59s");
  await button(messages.oBsMMt).click();
  await page.getByLabel(own.playVideo).first().waitFor();
  await button(messages.yFzc9v).click();
  const all = ["T หวัดดี😍", "P", "P", "A", "V"];
  await got(...all);

  // Echoes get lost and the line is cut: every text arrives, and each once.
  await world.say("lose 1");
  await field.fill("one");
  await button(messages.yFzc9v).click();
  // Set before the cut, so that the broker is already out of reach when the line drops and "two"
  // has to wait for its return.
  world.chat.broker.isReachable = false;
  await world.say("cut");
  await field.fill("two");
  await button(messages.yFzc9v).click();
  await see("two");
  world.chat.broker.isReachable = true;
  await got(...all, "T one", "T two");
  // The first match is looked up anew each time, so this ends only when no "Sending" is left on
  // the page. The count below doesn't wait by itself and needs the page settled.
  await page.getByText("Sending").first().waitFor({ state: "detached", timeout: 60_000 });
  assert.equal(await page.getByText("one", { exact: true }).count(), 1);

  await hold(page.getByText("one", { exact: true }), messages["0aRm7V"]);
  await page.getByRole("button", { name: messages["0aRm7V"], exact: true }).click();
  await see(messages.YjaY5v);
  await world.say("group 0822222222 Picnic");
  await see("Picnic");
  await button(own.back).click();
  await button(own.moreActions).click();
  await page.getByRole("menuitem", { name: messages["2D/3ml"] }).click();
  await see("one");
}
