/*
 * Gathers members of the shop and a fixed cast of invented people under one kind of chat id. The
 * constructor turns the tables into fresh objects with ids and portrait addresses, so a rename
 * stays within one People. Lookups ask the shop's members first and the cast after them. A member
 * is translated into a new Person at every lookup, while somebody of the cast is handed out as the
 * stored object itself.
 */
import type { Member, Members } from "../members";
import { SERVICE, SYSTEM } from "./records";

/**
 * Members never have answers here, and rosterCommands goes by that: with answers somebody replies
 * by program, without them the request is passed on. The two of the house have an empty mobile.
 */
export interface Person {
  chatId: string;
  mobile: string;
  nick: string;
  avatar: string;
  /** What somebody says who lives in this program only. */
  answers?: string[];
  /** How somebody takes a friend request. Whoever lives here and has no manner says yes. */
  manner?: "refuses" | "keeps silent" | "has black-listed everybody";
}

/**
 * The position in this table is an identity: it gives the chat id and the portrait, and openGroups
 * and settle name people by it. Add new people at the end, or friendships, groups and past lines
 * move to somebody else.
 */
const townspeople: Omit<Person, "chatId" | "avatar">[] = [
  {
    mobile: "0891000001",
    nick: "แอน สุพรรษา",
    answers: ["จ้า เดี๋ยวโทรกลับนะ", "ขอบคุณมากเลย 🙏", "พรุ่งนี้ว่างไหม ไปกินข้าวกัน", "555 จริงดิ"],
  },
  {
    mobile: "0891000002",
    nick: "ป๊อป ณัฐวุฒิ",
    answers: ["โอเคครับ", "ถึงแล้วบอกด้วยนะ", "เดี๋ยวส่งรูปให้ดู", "ได้เลยครับพี่"],
  },
  {
    mobile: "0891000003",
    nick: "ครูเจี๊ยบ",
    answers: ["รับทราบค่ะ", "ส่งการบ้านได้ถึงวันศุกร์นะคะ", "เก่งมากค่ะ 👏"],
  },
  { mobile: "0891000004", nick: "เจน วราภรณ์", answers: ["หวัดดี~", "ดีใจที่ได้คุยกันนะ", "ฝันดีจ้า 🌙"] },
  { mobile: "0891000005", nick: "ลุงสมบัติ ร้านกาแฟ", answers: ["วันนี้มีเมล็ดใหม่จากเชียงราย", "แวะมานะ"] },
  { mobile: "0891000006", nick: "มิ้นท์ ปาริชาติ", answers: ["อิอิ", "รอแป๊บนะ ประชุมอยู่"] },
  { mobile: "0891000007", nick: "ต้น ธีรเดช", answers: ["จัดไป", "เตะบอลเย็นนี้ไหม"] },
  { mobile: "0891000008", nick: "พี่หน่อย บัญชี", answers: ["ส่งเอกสารมาได้เลยค่ะ"] },
  { mobile: "0891000009", nick: "ฟ้า กัญญารัตน์", answers: ["น่ารักจัง 😍", "ไปด้วยคน"] },
  { mobile: "0891000010", nick: "หมอก้อง", answers: ["ดื่มน้ำเยอะๆ พักผ่อนด้วยนะครับ"] },
  { mobile: "0891000011", nick: "แพร รสสุคนธ์", answers: ["ขอดูก่อนนะ", "สวยมาก"] },
  { mobile: "0891000012", nick: "บอย ช่างแอร์", answers: ["พรุ่งนี้เข้าไปดูให้ครับ"] },
  { mobile: "0891000013", nick: "กิ๊ฟ ชลธิชา", answers: ["สวัสดีค่ะ ขอบคุณที่รับเป็นเพื่อนนะคะ"] },
  { mobile: "0891000014", nick: "อาร์ม ภูริทัต", answers: ["ขอบคุณที่รับเข้ากลุ่มครับ"] },
];

/** Nobody's friends so far. */
const strangers: Omit<Person, "chatId" | "avatar">[] = [
  { mobile: "0892000001", nick: "เอก ใจกว้าง", answers: ["ยินดีที่ได้รู้จักครับ"] },
  { mobile: "0892000002", nick: "นิด ขอคิดดูก่อน", answers: ["..."], manner: "refuses" },
  { mobile: "0892000003", nick: "เงียบ สงบ", answers: ["..."], manner: "keeps silent" },
  {
    mobile: "0892000004",
    nick: "ปิดประตู ลงกลอน",
    answers: ["..."],
    manner: "has black-listed everybody",
  },
  { mobile: "0892000005", nick: "ขายตรง โทรทุกวัน", answers: ["สนใจประกันไหมครับ"] },
  { mobile: "0892000006", nick: "ใหม่ ณัฐธิดา", answers: ["ขอบคุณที่ให้เข้ากลุ่มนะคะ"] },
];

/**
 * A bigint, because numbers of this size are too coarse as doubles and neighbouring ids would
 * become one. The first of the town gets 7000000000000200001, the first stranger
 * 7000000000000201001, which leaves room for a thousand townspeople.
 */
const house = 7_000_000_000_000_200_000n;

/** Everybody with a chat id: members of the shop, people of the town and the two of the house. */
export class People {
  readonly town: Person[];
  /** They come in the order in which they take a request: yes, no, nothing, nothing ever. */
  readonly strangers: Person[];
  /**
   * Found by chat id only. Their mobile is empty, so byMobile leaves them out.
   */
  private readonly home: Person[];

  constructor(
    private readonly members: Members,
    shopUrl: string,
  ) {
    const portrait = (name: string) => `${shopUrl}/pictures/people/${name}.svg`;
    this.town = townspeople.map((person, index) => ({
      ...person,
      chatId: String(house + BigInt(index + 1)),
      avatar: portrait(String(index + 1)),
    }));
    // Portraits begin at 21, behind those of the town, which has room for 20 before two people
    // share a face.
    this.strangers = strangers.map((person, index) => ({
      ...person,
      chatId: String(house + BigInt(1001 + index)),
      avatar: portrait(String(21 + index)),
    }));
    this.home = [
      { chatId: SYSTEM, mobile: "", nick: "ประกาศจาก Lumora", avatar: portrait("news") },
      {
        chatId: SERVICE,
        mobile: "",
        nick: "ฝ่ายบริการลูกค้า Lumora",
        avatar: portrait("service"),
        answers: [
          "สวัสดีค่ะ ยินดีให้บริการค่ะ มีอะไรให้ช่วยไหมคะ",
          "รับเรื่องไว้แล้วค่ะ เจ้าหน้าที่จะติดต่อกลับภายใน 24 ชั่วโมงค่ะ",
        ],
      },
    ];
  }

  /**
   * For a member this is a copy, so changing it changes nothing in the shop; rename writes to the
   * member instead.
   */
  byChatId(chatId: string): Person | undefined {
    const member = this.members.byChatId(chatId);
    if (member) {
      const { mobile, nickName: nick, avatar } = member;
      return { chatId, mobile, nick, avatar };
    }
    const everybody = [...this.town, ...this.strangers, ...this.home];
    return everybody.find((person) => person.chatId === chatId);
  }

  memberOf(chatId: string): Member | undefined {
    return this.members.byChatId(chatId);
  }

  byMobile(mobile: string): Person | undefined {
    const member = this.members.byMobile(mobile);
    return member
      ? this.byChatId(member.nabriId)
      : [...this.town, ...this.strangers].find((person) => person.mobile === mobile);
  }

  /** Changes what somebody shows to the others. */
  rename(chatId: string, nick: string | undefined, avatar?: string): void {
    // An empty or absent nick leaves the name as it was.
    const member = this.members.byChatId(chatId);
    if (member && nick) member.nickName = nick;
    if (member && avatar) member.avatar = avatar;
    // Here byChatId gives the stored object of the cast, so the new nick lasts.
    const person = !member && this.byChatId(chatId);
    if (person && nick) person.nick = nick;
  }
}
