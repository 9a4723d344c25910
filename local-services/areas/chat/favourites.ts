/*
 * Keeps a list of favourites for each member, in memory and newest first. A list comes into being
 * at the first request for it, with an invented past for those who know the town and empty for
 * others. Paging, adding and deleting then work on that same array.
 */
import { newObjectId } from "../../chat/records";
import { mediaBodies } from "../../chat/media";
import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { World } from "../../world";
import { thaiTime } from "../credit/verifications";

interface Favourite {
  id: number;
  favoriteSource: string;
  favoriteType: string;
  textContent?: string;
  imagesUrls: string[];
  videoPosition?: string;
  audioPosition?: string;
  fromMemberId: string;
  favoriteDateString: string;
  publishChatUser?: { nickname: string };
}

const PAGE = 10;
/**
 * Other types are refused when a favourite is saved.
 */
const kinds = ["TEXT", "IMAGE", "VIDEO", "AUDIO"];

/**
 * The text favourites below take these in turn, modulo 4, so the number of entries has to match.
 */
const recipes = [
  "สูตรต้มข่าไก่: ข่า ตะไคร้ ใบมะกรูด กะทิ 2 ถ้วย ไก่ครึ่งกิโล อย่าลืมบีบมะนาวตอนปิดไฟ แล้วโรยผักชี",
  "รหัสห้องประชุม 4821",
  "ร้านกาแฟเปิดใหม่ https://lumora.example/coffee",
  "เบอร์ช่างแอร์ 089-100-0012",
];

/** What members have kept from their chats, and a few posts from the friends' circle. */
export const favourites: Area = (world: World) => {
  const { chat, clock, shopUrl } = world;
  const lists = new Map<string, Favourite[]>();
  // Shared by the lists of all members, so an id is not given out twice.
  let lastId = 0;

  const { picture, voice, film } = mediaBodies(shopUrl);
  // Wraps around, so a number beyond the town's size still finds a person.
  const person = (number: number) => chat.people.town[number % chat.people.town.length]!;

  /** One of the past, the first the newest. */
  function kept(number: number): Favourite {
    // The number sets everything: the author, the kind, and the age in days. Number 0 is from
    // today, and higher ones are older.
    const author = person(number);
    const base = {
      id: ++lastId,
      favoriteSource: "MESSAGE",
      imagesUrls: [] as string[],
      fromMemberId: author.chatId,
      favoriteDateString: thaiTime(clock.daysAgo(number)),
    };
    // Each place moves on by one, so neighbouring pictures are asked for with different numbers.
    const pictures = (count: number) =>
      Array.from({ length: count }, (_, place) => picture(number + place).P);
    switch (number % 6) {
      case 0:
        // Only multiples of 6 arrive here, so the division is whole: 12 / 6 gives the third text.
        return { ...base, favoriteType: "TEXT", textContent: recipes[(number / 6) % 4]! };
      case 1:
        return { ...base, favoriteType: "IMAGE", imagesUrls: pictures(1) };
      case 2:
        return { ...base, favoriteType: "VIDEO", videoPosition: film().V };
      case 3: {
        const { A, L } = voice(number);
        return { ...base, favoriteType: "AUDIO", audioPosition: A, textContent: String(L) };
      }
      case 4:
        // The numbers 4, 10, 16 and 22 get 4, 3, 9 and again 4 pictures. Here the division leaves
        // a fraction, hence the rounding down.
        return {
          ...base,
          favoriteSource: "MOMENT",
          favoriteType: "IMAGE",
          textContent: "วันหยุดที่ม่อนแจ่ม อากาศดีมาก หมอกลงทั้งเช้า 🌄",
          imagesUrls: pictures([4, 3, 9][Math.floor(number / 6) % 3]!),
          publishChatUser: { nickname: author.nick },
        };
      default:
        return {
          ...base,
          favoriteSource: "MOMENT",
          favoriteType: "VIDEO",
          textContent: "คลิปจากงานลอยกระทง",
          videoPosition: film().V,
          publishChatUser: { nickname: author.nick },
        };
    }
  }

  // Hands out the stored array itself, not a copy; adding and deleting rely on that.
  const of = (chatId: string): Favourite[] => {
    let list = lists.get(chatId);
    if (!list) {
      // Asked once, when the list is made; knowing the town later adds no past.
      const hasPast = chat.knowsTown(chatId);
      // 23 entries fill two pages of ten and leave three for the last.
      list = hasPast ? Array.from({ length: 23 }, (_, number) => kept(number)) : [];
      lists.set(chatId, list);
    }
    return list;
  };

  return {
    "GET /api/v2/member/favorite/newSystemPage": forMembers(({ member, query }) => {
      const start = Number(query.pageNumber ?? 0) * PAGE;
      return ok({ content: of(member.nabriId).slice(start, start + PAGE) });
    }),

    "POST /api/v2/member/favorite/favorite": forMembers(({ member, body }) => {
      // Leaves a missing field undefined, where String alone would turn it into the text
      // "undefined".
      const text = (name: string) => (body[name] === undefined ? undefined : String(body[name]));
      const favoriteType = text("favoriteType") ?? "";
      if (!kinds.includes(favoriteType)) return refuse(1, "บันทึกรายการโปรดไม่สำเร็จ");
      // Goes in front, because the pages are cut from the list without sorting.
      of(member.nabriId).unshift({
        id: ++lastId,
        favoriteSource: text("favoriteSource") ?? "MESSAGE",
        favoriteType,
        textContent: text("textContent"),
        imagesUrls: [body.imagesUrls ?? []].flat().map(String),
        videoPosition: text("videoPosition"),
        audioPosition: text("audioPosition"),
        fromMemberId: text("fromMemberId") ?? newObjectId(),
        favoriteDateString: thaiTime(clock.now()),
      });
      return ok();
    }),

    "POST /api/v2/member/favorite/delete": forMembers(({ member, body }) => {
      const list = of(member.nabriId);
      // Looks through the member's own list only, so the id of somebody else's favourite is not
      // found. An id that is no number matches nothing either.
      const place = list.findIndex(({ id }) => id === Number(body.id));
      if (place < 0) return refuse(1, "ไม่พบรายการโปรดนี้");
      list.splice(place, 1);
      return ok();
    }),
  };
};
