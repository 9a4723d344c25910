/*
 * Fills the world with shorts, comments and histories to try things out on. The shorts are
 * published first, because the comments, histories and favourites that follow refer to them.
 * Comments are written through the shared Opinions object with times in the past, so they sort
 * like real ones. Two prepared members are registered at the end, one with a past to look through
 * and one with coupons.
 */
import type { FilmName } from "../../films/titles";
import type { Member } from "../../members";
import type { World } from "../../world";
import type { Opinions } from "./opinions";

/** Shorts by who made them, in the order of the feed: title, what it tells, film. */
const shorts: [mobile: string, title: string, about: string, film: FilmName][] = [
  ["0822222222", "แมวเฝ้าบ้าน", "เฝ้าไหมพรมได้ดีกว่าเฝ้าบ้าน", "cat"],
  ["0811111111", "เต้นหน้ากระจก", "ซ้อมมาสองอาทิตย์ ได้แค่นี้แหละ", "dance"],
  ["0822222222", "ล่องเรือยามเย็น", "ลมดี แดดร่ม คลื่นไม่แรง", "sea"],
  ["0811111111", "ผัดผักกระทะบิน", "เคล็ดลับคือไฟแรง และหลบให้ทัน", "cooking"],
  ["0822222222", "ตลาดนัดหน้าบ้าน", "ผลไม้สดทุกเย็นวันพุธ", "market"],
  ["0822222222", "", "", "rain"],
  ["0822222222", "นั่งรถไฟกลับบ้าน", "สิบสองชั่วโมงที่คุ้มค่า", "train"],
  ["0822222222", "เดินเล่นวังเก่า", "เข้าชมฟรีทุกวันอาทิตย์", "palace"],
  ["0822222222", "ระเบียงห้องใหม่", "ปลูกไปสามกระถาง รอดสอง", "balcony"],
  ["0822222222", "เดินกลับบ้านตอนดึก", "ถนนเงียบ ดาวเต็มฟ้า", "moonless"],
  ["0822222222", "วันแรกที่ทำงาน", "ส่งเอกสารผิดโต๊ะตั้งแต่เช้า", "office"],
  ["0822222222", "เยี่ยมเพื่อนที่โรงพยาบาล", "หายไว ๆ นะ", "hospital"],
  ["0833333333", "พลอยพาเที่ยวทะเล", "คลิปแรกของช่องนี้", "sea"],
  ["0833333333", "ซ้อมเต้น ห้ามดู", "", "dance"],
];

const sayings = [
  "ดูจบแล้วไปต่อไม่เป็นเลย",
  "เพลงเปิดเพราะมาก ใครรู้ชื่อเพลงบ้าง",
  "พระเอกตาหวานเกินไปแล้ว",
  "รอตอนต่อไปทุกวัน",
  "แม่ฉันดูไปร้องไห้ไป",
  "ฉากระเบียงคือที่สุด",
  "นางเอกเก่งมาก อยากให้ได้บทแบบนี้อีก",
  "ดูซ้ำรอบที่สามแล้ว",
];
const names = ["ป้าแจ๋ว", "เอกชัย", "น้องฝ้าย", "ลุงหมาน", "กิ๊ฟ", "ต้นกล้า", "ครูอ้อ"];

/** What there is to watch, to read and to find again. */
export function seeds(world: World, opinions: Opinions): void {
  const { clock, films, members, shopUrl } = world;
  // The members must already exist when this runs, since a mobile number without one is not caught
  // here.
  const by = (mobile: string) => members.byMobile(mobile)!;

  for (const [mobile, title, description, film] of shorts) {
    // The views depend on how many shorts there are at that moment: with none yet a short gets
    // 900, with one 860, and so on down by 40.
    films.publish({
      creator: by(mobile),
      title,
      description,
      film,
      isPrivate: title === "ซ้อมเต้น ห้ามดู",
      mayForward: film !== "office",
      maySave: film !== "train",
      isHeavy: film === "palace",
      views: 900 - films.shorts.length * 40,
    });
  }
  // Relies on the list of shorts beginning with the first three rows of the table in their order.
  // Moving those rows changes which shorts the code below forwards, comments on and puts in the
  // history.
  const [cat, dance, sea] = films.shorts;
  const common = { isPrivate: false, mayForward: true, maySave: true };
  films.publish({
    ...common,
    creator: by("0811111111"),
    title: "ส่งต่อให้คนรักแมว",
    description: "ต้องดู",
    film: "cat",
    forwarded: cat!.id,
    views: 77,
  });
  films.publish({
    ...common,
    creator: by("0833333333"),
    title: "คลิปที่หายไป",
    description: "",
    film: "rain",
    isLost: true,
    views: 5,
  });
  // Kept by name because the history and favourites below include it, as a short that was once
  // open and is now private.
  const hidden = films.publish({
    ...common,
    creator: by("0811111111"),
    title: "เคยเปิดให้ดู",
    description: "",
    film: "market",
    isPrivate: true,
    views: 41,
  });

  const person = (place: number) => ({
    id: "0",
    name: names[place % names.length]!,
    avatar: `${shopUrl}/pictures/person-${(place % 12) + 1}.png`,
  });
  // Comments lie 90 minutes apart and go back in time, so the first one returned is the newest.
  // The 24 on the first episode of title "2" reach back 36 hours.
  const talk = (titleId: string, episode: number, count: number) =>
    Array.from({ length: count }, (_, place) =>
      opinions.write({
        titleId,
        episode,
        author: person(place),
        content: sayings[place % sayings.length]!,
        at: clock.now() - (place + 1) * 5_400_000,
      }),
    );
  const [newest] = talk("2", 1, 24);
  talk("2", 2, 3);
  talk("4", 1, 6);
  talk(cat!.id, 1, 4);
  // Twelve answers to the newest comment, four minutes apart, make three pages of five. That
  // comment is 90 minutes old and the last answer comes 48 minutes after it, so all of them still
  // lie in the past. The shifts by 3 and 5 start with other names and sayings than the comments
  // do.
  for (let place = 0; place < 12; place += 1) {
    opinions.write({
      titleId: "2",
      episode: 1,
      author: person(place + 3),
      content: sayings[(place + 5) % sayings.length]!,
      answers: newest,
      at: newest!.at + (place + 1) * 240_000,
    });
  }

  /** Somebody answers what the member said a few days ago. */
  const answered = (
    member: Member,
    titleId: string,
    content: string,
    answer: string,
    day: number,
  ) => {
    // The member's comment is written first, a day before its answer, because the answer has to
    // point to it. The answer is what leaves the member an unread message. The day also picks who
    // answers: 2 gives the third name.
    const author = opinions.authorOf(member);
    const place = { titleId, episode: 1 };
    const said = opinions.write({ ...place, author, content, at: clock.daysAgo(day + 1) });
    opinions.write({
      ...place,
      author: person(day),
      content: answer,
      answers: said,
      at: clock.daysAgo(day),
    });
  };

  const past = (member: Member) => {
    // The history fills two pages; among it what cannot be watched any more.
    const seen = [hidden.id, "13", "31", sea!.id, dance!.id, "24", "20", "16", "14", "8", "6", "4"];
    // Twelve entries make two pages of ten. The first id was watched 12 days ago and the last one
    // yesterday, so the hidden short is the oldest entry. Even ids stand at episode 2, odd ones at
    // 1.
    seen.forEach((id, place) => {
      const episode = Number(id) % 2 ? 1 : 2;
      films.watch(member, id, episode, 0, clock.daysAgo(seen.length - place));
    });
    // Each title kept goes to the front, so the favourites read the other way round: "4" first and
    // the hidden short last.
    for (const id of [hidden.id, cat!.id, "12", "8", "4"]) opinions.keep(member, id);
  };

  const banner = { picture: "banner-film-card", link: "shorts/velko/consumption" };
  // With these days the first comment was made three days ago and answered two days ago, the
  // second a day later each, so the answer on title "4" heads the messages.
  world.seeds.add("0833333333", "a channel, comments to read, series half watched", (_, member) => {
    past(member);
    member.account.banners = [banner];
    answered(member, "2", "ใครเป็นคนเขียนบท เก่งมาก", "ทีมเดียวกับเรื่องคืนเดือนหายค่ะ", 2);
    answered(member, "4", "ดูคนเดียวตอนดึกไม่ไหว", "เปิดไฟดูก็ยังกลัว", 1);
  });

  const viewer = { mobile: "0852100001", password: "lumora", nickName: "นิดา ติดซีรีส์" };
  const gates = { showWithdraw: true, showWebSeries: true, showChatService: true };
  world.seeds.add(
    { ...viewer, ...gates },
    "coins for one series, not for two; coupons for series in every state",
    ({ coupons }, member) => {
      member.account.banners = [banner];
      // Shared by the three coupons below, which differ in their dates and use: one is open for 25
      // more days, one ended 30 days ago, and one is still within its dates but used up.
      const coupon = { kind: "SERIES", name: "คูปองแลกซีรีส์", value: 0, channel: "GIFT" } as const;
      coupons.add({ ...coupon, begins: clock.daysAgo(5), ends: clock.daysAhead(25) });
      coupons.add({ ...coupon, begins: clock.daysAgo(60), ends: clock.daysAgo(30) });
      const used = { ...coupon, begins: clock.daysAgo(20), ends: clock.daysAhead(10) };
      // The coupon's use and the entry to the series are recorded by separate calls, and both must
      // name series "20" to agree. The entry, three days ago, lies within the coupon's dates.
      coupons.use(coupons.add(used), "20");
      films.enter(films.findSeries("20")!, member, "COUPON", 0, clock.daysAgo(3));
    },
  );
}
