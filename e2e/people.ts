/*
 * Walks one member through the social side of the app: friends, requests, a group, forwarded
 * messages, a report, the black list and the profile. Steps are taken on the screen, but their
 * outcome is often read from the world, where the servers keep relations, groups, mailboxes and
 * requests; `until` bridges the time between the two. The order matters, since later parts build
 * on earlier ones: the stranger befriended first is blocked near the end. `look` is told the name
 * of a screen at chosen moments and does nothing by default.
 */
import assert from "node:assert/strict";

import { hands } from "./hands";
import type { Phone } from "./phone";
import { appTexts, type Language } from "./texts";

/** What the film before the camera says; the shop's address in it is never opened. */
export const scannedCode = "https://elsewhere.example/m/zl/reviewed-group";

/** Told what is on the screen, for whoever wants to look at it. */
type Look = (name: string) => Promise<void>;

/**
 * A member finds friends by number, phone book and camera, answers requests, founds a group and leads
 * it, sends messages and cards on, and keeps away whoever is a nuisance.
 */
export async function meetPeople(
  phone: Phone,
  language: Language,
  look: Look = async () => undefined,
): Promise<void> {
  const { page, world, open } = phone;
  const { messages: say, strings, own } = appTexts[language];
  const { strangers, town } = world.chat.people;
  // The first stranger becomes a friend and is blocked later. The fifth is expected on the black
  // list already and is taken off it.
  const [kind, , , , nuisance] = strangers;
  const me = world.members.byMobile("0822222222")!.nabriId;
  const ann = town[0]!;

  const visible = (role: "button" | "checkbox" | "menuitem" | "textbox" | "switch", name: string) =>
    page.getByRole(role, { name, exact: true }).filter({ visible: true }).last();
  const { press, back, hold, read } = hands(phone);
  const tick = (name: string) => visible("checkbox", name).click();
  const fill = (name: string, text: string) => visible("textbox", name).fill(text);
  const search = (name: string, text: string) =>
    page.getByPlaceholder(name, { exact: true }).filter({ visible: true }).fill(text);
  const see = (text: string) => page.getByText(text).filter({ visible: true }).last().waitFor();
  const fromMenu = async (name: string) => {
    await press(own.moreActions);
    await visible("menuitem", name).click();
  };
  /** A sheet takes no press while it is still on its way up. */
  const fromSheet = async (name: string) => {
    await visible("button", name).waitFor();
    await page.waitForTimeout(600);
    await press(name);
  };
  // Looks up to 300 times with 100 ms between, so about 30 seconds, and then asserts once more.
  // The condition must answer synchronously: a promise would count as true at the first look.
  const until = async (isSo: () => unknown) => {
    for (let looks = 0; looks < 300 && !isSo(); looks += 1) await page.waitForTimeout(100);
    assert.ok(isSo());
  };
  // Status "A" stands for a friendship here; the same relation reads "B" once the person has been
  // blocked. Without a relation the result is false.
  const isFriend = (chatId: string) => world.chat.relations.get(me, chatId)?.status === "A";

  // By number, and from the phone book.
  await open("pages/user/user");
  await press(say.kKqrll);
  await see(ann.nick);
  await press(strings.chat_add_friends);
  await see(say.Mpn7ji);
  await look("recommended");
  await search(say.wOrr1S, kind!.mobile);
  await page.keyboard.press("Enter");
  await page.getByRole("button", { name: kind!.mobile }).click();
  await fill(say["G+v+TY"], "👋");
  await look("request");
  await press(say["0GBVi9"]);
  await until(() => isFriend(kind!.chatId));
  await back();

  await press(strings.chat_add_friends);
  // The wait for the chooser begins before the press that opens it, and is awaited only
  // afterwards; awaiting it here would block the press for good.
  const choosing = page.waitForEvent("filechooser");
  await press(say["8YZXDr"]);
  const contacts = await (await fetch(`${world.shopUrl}/sample/contacts.vcf`)).text();
  await (
    await choosing
  ).setFiles({ name: "contacts.vcf", mimeType: "text/vcard", buffer: Buffer.from(contacts) });
  await tick(say.EXuX9l);
  await look("contacts");
  await press(say.HPec8j);
  await see(say.qBedkQ);
  const invited = world.requests.filter(({ path }) => path === "/api/public/recommendRoster");
  // One request must carry all four numbers, in this order; a request for each contact would fail
  // here.
  assert.deepEqual(
    invited.map(({ body }) => body.mobiles),
    [["0863000001", "023456789", "0863000002", "0863000003"]],
  );
  await back();
  await back();

  // Requests, and a group whose code the camera sees.
  await fromMenu(say.Pwdj8A);
  await see(say["1qT6e+"]);
  await look("requests");
  const accept = page.getByRole("button", { name: say["1qT6e+"], exact: true });
  // The requests are accepted from the bottom up. With three buttons the third is pressed, and
  // once two are left nothing matches the third place, which counts as detached. From the top, the
  // next button would move up into the first place and the wait would not end.
  for (let waiting = 3; waiting > 0; waiting -= 1) {
    const last = accept.filter({ visible: true }).nth(waiting - 1);
    await read();
    await last.click();
    await last.waitFor({ state: "detached" });
  }
  await see(say.bF4W9Q);
  await back();
  await fromMenu(say.pAatOM);
  await see(say.fkn16v);
  await see("วิ่งสวนลุม");
  await look("join");
  await press(say.rnu6i7);
  await page.getByRole("heading", { name: "วิ่งสวนลุม" }).filter({ visible: true }).waitFor();
  await back();

  // A group of one's own.
  await fromMenu(say.DXvNwa);
  await tick(ann.nick);
  await tick(town[1]!.nick);
  await look("newGroup");
  await press(say.lLPWZb);
  // A group without a name of its own is headed by the nicknames of those chosen, in the order of
  // the ticks.
  const subject = `${ann.nick},${town[1]!.nick}...`;
  await page.getByRole("heading", { name: subject }).filter({ visible: true }).waitFor();
  // The newest group is taken to be the last in the list. It is kept as an object, and the later
  // waits rely on seeing its members, settings and subject change.
  const group = world.chat.groups.of(me).at(-1)!;
  await press(own.moreActions);
  await fromSheet(say.fDf3eA);
  await tick(town[2]!.nick);
  await look("invite");
  // The button's name goes on with a number after the bracket, so it is matched by its beginning;
  // `press` would demand the exact name.
  await page.getByRole("button", { name: `${say.HPec8j}(` }).click();
  await until(() => group.has(town[2]!.chatId));
  await press(own.moreActions);
  await fromSheet(say.flJD55);
  await look("groupSettings");
  await press(say.pcjL9M);
  await visible("switch", say.rgB2fi).click();
  await until(() => group.settings.needApprove);
  await look("groupRules");
  await back();
  await press(say.c59Mde);
  await fill(say.hNFZVt, "Trip");
  await press(say["6Ql6i3"]);
  await until(() => group.subject === "Trip");
  await press(say.jtQ2Tj);
  await visible("button", say["2ZmHJY"]).waitFor();
  await look("groupCode");
  await press(say["2ZmHJY"]);
  await tick(town[4]!.nick);
  await look("cardPicker");
  // With the count this is the picker's button, for one person ticked. The dialog's button has the
  // same word without it, and exact names keep the two apart.
  await press(`${say.yFzc9v}(1)`);
  await look("cardDialog");
  await read();
  await press(say.yFzc9v);
  // Searches the receiver's mailbox for a message from this member whose body has the given letter
  // in `C`. The card comes as "B" and the forwarded text as "T", so the card that arrived earlier
  // cannot satisfy the later wait.
  const arrived = (kindLetter: string) =>
    world.chat.mailboxes
      .of(town[4]!.chatId)
      .some(({ fromId, body }) => fromId === me && JSON.parse(body).C === kindLetter);
  await until(() => arrived("B"));

  // A message goes on, and is reported.
  await open("screens/ChatListScreen");
  await page.getByText(ann.nick, { exact: true }).filter({ visible: true }).first().click();
  // The list of chats below may still hold it as a preview.
  const line = page.getByText("สิบโมงเจอกันที่ MRT กำแพงเพชร").filter({ visible: true }).last();
  // Holding only opens the menu. The choice in it is a press of its own, made by `fromSheet` once
  // the sheet has come to rest.
  await hold(line, say.XrWvpw);
  await fromSheet(say.XrWvpw);
  await page.getByText(town[4]!.nick).filter({ visible: true }).last().click();
  await read();
  await press(say.yFzc9v);
  await until(() => arrived("T"));
  await hold(line, say["6kNR/H"]);
  await fromSheet(say["6kNR/H"]);
  await see(say.AvIBYL);
  await look("reasons");
  // The reason is found by a word in either language, as it is not taken from the app's texts.
  await page.getByRole("button", { name: /โฆษณา|广告/ }).click();
  await fill(say.rEZGD7, "spam");
  await look("report");
  await press(say["6kNR/H"]);
  await see(say["3BiRXc"]);

  // The contacts book, a card, the black list.
  await open("screens/FriendGroupScreen");
  await search(say.ZMHkGm, kind!.nick);
  const found = page.getByText(kind!.nick).filter({ visible: true }).last();
  await hold(found, say["MnNq+u"]);
  await fromSheet(say["MnNq+u"]);
  await look("blackList");
  await press(say["7HDCCc"]);
  // The page may close its question before the server has answered, so the relation itself is
  // awaited before the book is looked at.
  await until(() => world.chat.relations.get(me, kind!.chatId)?.status === "B");
  await look("book");
  await open("screens/ChatListScreen");
  await see(ann.nick);
  await fromMenu(say.EKXquv);
  await see(nuisance!.nick);
  await look("blackListed");
  await press(say["9+ifxX"]);
  await press(say["7HDCCc"]);
  await see(say.KVfkfn);
  await back();

  // Who the member is for others.
  await fromMenu(strings.chat_setting);
  await fill(say.SJr9W6, "Chai");
  await look("profile");
  const picking = page.waitForEvent("filechooser");
  await press(say.RHzF7A);
  await (await picking).setFiles(new URL("../assets/app/icon.png", import.meta.url).pathname);
  await press(say.jBG25x);
  // The member is looked up afresh each time, and the name and the picture are awaited one after
  // the other, as both have to reach the server.
  await until(() => world.members.byMobile("0822222222")!.nickName === "Chai");
  await until(() => world.members.byMobile("0822222222")!.avatar);
}
