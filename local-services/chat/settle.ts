/*
 * Gives a member a first state: greetings and, for those who know the town, friends, groups, open
 * requests and old conversations. Everything said is first collected in one list, whatever its
 * source, while relations and groups are set up alongside, because lines need the ids of their
 * groups. At the end the list is sorted by age and written into this member's mailbox. Nothing is
 * put into the mailboxes of the others.
 */
import type { ChatServer } from "./chatServer";
import { mediaBodies } from "./media";
import { bodyOf } from "./messageCommands";
import { ADMIN_ROLE, newObjectId, SERVICE, SYSTEM } from "./records";

const MINUTE = 60_000;

/** What was said before the member first opened the chat list: minutes ago, who, what. */
type Line = [minutesAgo: number, from: "me" | number, text: string];

/**
 * A position in people.town. It lies among the first twelve, so settle makes them friends before
 * it sets the black list.
 */
const BLOCKER = 11;

/**
 * Numbers are positions in people.town, and a line comes either from "me" or from the one the chat
 * is with. The order of chats does not matter, since settle sorts all lines by age.
 */
const chats: { with: number; lines: Line[] }[] = [
  {
    with: 0,
    lines: [
      [1600, 0, "เสาร์นี้ไปตลาดนัดจตุจักรกันไหม"],
      [1590, "me", "ไปสิ! กี่โมงดี"],
      [1588, 0, "สิบโมงเจอกันที่ MRT กำแพงเพชร"],
      [1580, "me", "โอเค เดี๋ยวชวนป๊อปด้วย"],
      [50, 0, "อย่าลืมเอาถุงผ้ามานะ 😄"],
    ],
  },
  {
    with: 1,
    lines: [
      [4300, 1, "พี่ครับ เรื่องผ่อนมือถือ ต้องใช้เอกสารอะไรบ้างครับ"],
      [4290, "me", "บัตรประชาชนใบเดียวเลย ทำในแอปได้"],
      [4285, 1, "สะดวกมาก ขอบคุณครับ 🙏"],
      [180, 1, "อนุมัติแล้วครับพี่!"],
      [178, "me", "ยินดีด้วย 🎉"],
    ],
  },
  {
    with: 2,
    lines: [
      [2900, 2, "พรุ่งนี้มีประชุมผู้ปกครองบ่ายสองนะคะ"],
      [2890, "me", "รับทราบค่ะคุณครู"],
    ],
  },
  { with: 4, lines: [[700, 4, "กาแฟดริปแก้วใหม่ ลด 20% วันนี้วันเดียว"]] },
  // She has black-listed the member since: nothing that is written to her arrives.
  { with: BLOCKER, lines: [[5000, BLOCKER, "อย่าทักมาอีกนะ"]] },
];

/** One message of every kind, from somebody who tries everything. */
function everyKind(chat: ChatServer): object[] {
  const { picture, voice, film } = mediaBodies(chat.shopUrl);
  const sticker = `${chat.shopUrl}/pictures/stickers/elephant-hello.svg`;
  return [
    { C: "P", P: sticker, TN: sticker },
    picture(1),
    film(),
    voice(3),
    { C: "M", T: "1003" },
    { C: "W", T: "12" },
    { C: "W", T: "15" },
    { C: "U", T: chat.people.town[9]!.chatId },
    { C: "L", T: "ดูรายละเอียดเพิ่มเติมได้ที่ https://lumora.example/help" },
    { C: "T", T: "สั่งกาแฟโทร 089-100-0005 หรือกด [[สั่งเลย](/pages/item/item?itemId=1003||/)]" },
    { C: "T", T: "ดูออเดอร์ในแอป lumora://pages/orders/orders" },
    { C: "Z", T: "จากแอปเวอร์ชันใหม่" },
  ];
}

/** So much has been said with one of them that it fills several pages. */
const gossip = [
  "เมื่อวานไปไหนมา",
  "ไปดูหนังกับน้องมา สนุกดี",
  "เรื่องอะไร เล่าหน่อย",
  "ไม่บอก ไปดูเอง 555",
  "ใจร้ายยย",
  "เอาน่า เดี๋ยวพาไปรอบสอง",
];
/**
 * At 20 minutes apart, the chat runs from 4000 minutes ago to 2940. More than 200 lines would
 * reach into the future.
 */
const LONG_CHAT = 54;

/**
 * Whoever speaks here must also be admitted to the travellers' group in settle.
 */
const trip: Line[] = [
  [1440, 0, "ทริปเชียงใหม่ ใครไปบ้าง ยกมือ 🙋‍♀️"],
  [1438, 1, "ไปครับ"],
  [1437, 5, "ไปด้วย!! ขอขับรถเอง"],
  [1430, "me", "ไปแน่นอน จองที่พักหรือยัง"],
  [1425, 0, "จองแล้ว ม่อนแจ่ม วิวหลักล้าน"],
  [1420, 6, "เตรียมเสื้อกันหนาวด้วยนะทุกคน"],
  [300, 1, "ค่าน้ำมันหารกันคนละ 350 นะครับ"],
  [295, "me", "โอนให้แล้วจ้า"],
  [90, 5, "อีกสามวันเจอกัน!"],
];

/** Phones order messages by their ids, which begin with the second in which they were made. */
const idFrom = (time: number) =>
  Math.floor(time / 1000)
    .toString(16)
    .padStart(8, "0") + newObjectId().slice(8);

/** Something that was said to or by a member before. */
export interface PastLine {
  /**
   * Counted back from the moment at which settle runs. Unlike in the tables above, from and to are
   * chat ids here, and to is the group's id for type "G".
   */
  minutesAgo: number;
  from: string;
  to: string;
  type: "P" | "G";
  text: string;
}

/** Gives a member friends, groups and a past. Only the members of the start know the town already. */
export function settle(chat: ChatServer, me: string): void {
  const past: PastLine[] = [];
  const who = (name: "me" | number) => (name === "me" ? me : chat.people.town[name]!.chatId);

  past.push({
    minutesAgo: chat.greeted(me, 1),
    from: SYSTEM,
    to: me,
    type: "P",
    text: "ยินดีต้อนรับสู่ Lumora ช้อป ผ่อน แชท ครบในแอปเดียว",
  });
  past.push({
    minutesAgo: chat.greeted(me, 2),
    from: SERVICE,
    to: me,
    type: "P",
    text: "สวัสดีค่ะ มีคำถามเรื่องสินค้าหรือการผ่อนชำระ ทักมาได้ตลอดเวลานะคะ",
  });

  if (chat.knowsTown(me)) {
    // Positions 12 and 13 are left out on purpose of what follows: 12 asks for friendship below,
    // and 13 waits to enter the book club.
    for (const friend of chat.people.town.slice(0, 12)) chat.relations.befriend(me, friend.chatId);
    for (const { with: friend, lines } of chats) {
      for (const [minutesAgo, from, text] of lines) {
        const to = from === "me" ? who(friend) : me;
        past.push({ minutesAgo, from: who(from), to, type: "P", text });
      }
    }
    // Must follow befriend, which would set "A" again. The member still sees a friend, but
    // mayWrite says no, as it wants "A" from both.
    chat.relations.set(who(BLOCKER), me, { status: "B" });
    everyKind(chat).forEach((body, place) => {
      const text = JSON.stringify(body);
      // The twelve kinds take the minutes 699 to 688, between the coffee offer at 700 and the
      // invitation at 686, so they keep their order in that chat.
      past.push({ minutesAgo: 699 - place, from: who(4), to: me, type: "P", text });
    });
    for (let number = 0; number < LONG_CHAT; number += 1) {
      const [from, to] = number % 2 ? [me, who(5)] : [who(5), me];
      // The gossip has an even number of lines, so each line keeps its speaker in every round.
      // With an odd number the two would swap parts.
      const text = gossip[number % gossip.length]!;
      past.push({ minutesAgo: 4000 - 20 * number, from, to, type: "P", text });
    }
    const left = chat.groups.found(who(7), "ตลาดนัดออฟฟิศ 🛍️");
    for (const friend of [me, who(3)]) left.admit(friend, who(7));
    // Comes after admit, since the member has to be in the group before leaving it.
    left.change(me, { subscribe: "N" });
    const sale = "ใครสนใจพัดลมมือสอง ทักมานะ";
    past.push({ minutesAgo: 6000, from: who(3), to: left.groupId, type: "G", text: sale });
    const travellers = chat.groups.found(who(0), "ทริปเชียงใหม่ 🏔️");
    for (const friend of [me, who(1), who(5), who(6)]) travellers.admit(friend, who(0));
    travellers.bulletin = "ออกเดินทางวันศุกร์ 05:30 น. เจอกันที่ปั๊มหน้าหมู่บ้าน";
    for (const [minutesAgo, from, text] of trip) {
      past.push({ minutesAgo, from: who(from), to: travellers.groupId, type: "G", text });
    }
    // Carries the group's id, so the group has to be founded first.
    const invitation = JSON.stringify({ C: "B", T: travellers.groupId });
    past.push({ minutesAgo: 686, from: who(4), to: me, type: "P", text: invitation });
    const book = chat.groups.found(me, "ชมรมหนังสือมือสอง 📚");
    for (const friend of [who(2), who(8), who(10)]) book.admit(friend, me);
    book.settings.needApprove = true;
    past.push({
      minutesAgo: 600,
      from: who(8),
      to: book.groupId,
      type: "G",
      text: "เดือนนี้อ่านเล่มไหนกันดี",
    });
    // One comes alone, and one was brought by somebody who is in the group.
    const brought = chat.people.strangers[5]!.chatId;
    book.apply(brought, who(8));
    chat.requestReview(book, [who(13), brought]);
    const office = chat.groups.found(who(7), "พี่หน่อยและผองเพื่อน 🧾");
    for (const friend of [me, who(1), who(10)]) office.admit(friend, who(7));
    office.change(me, { role: ADMIN_ROLE });
    // There was no relation before, so lifting this black list ends at "N".
    chat.relations.blackList(me, chat.people.strangers[4]!.chatId);
    chat.requestFriendship(who(12), me, "สวัสดีค่ะ กิ๊ฟเอง เพื่อนแอนนะ");
  }

  // Runs for newcomers too, and before the sorting, so that these lines find their place among the
  // others.
  for (const tell of chat.pasts) past.push(...tell(me));
  // Oldest first. Lines of the same minute stay in the order in which they were added.
  past.sort((a, b) => b.minutesAgo - a.minutesAgo);
  for (const { minutesAgo, from, to, type, text } of past) {
    const isGroup = type === "G";
    // A private chat is filed under the other person, whichever of the two wrote, so both
    // directions land in one channel. A group's lines are filed under the group.
    const other = from === me ? to : from;
    const time = Date.now() - minutesAgo * MINUTE;
    // The clientId carries the time of the line, not of this call: 1700000000000 begins with
    // 6553f100. An id made just now would put old lines behind new ones on phones.
    chat.mailboxes.of(me).push({
      serverId: newObjectId(),
      clientId: idFrom(time),
      createdTime: String(time),
      fromId: from,
      toId: to,
      channelId: isGroup ? to : other,
      channelType: type,
      body: bodyOf(text),
      deleted: false,
    });
  }
}
