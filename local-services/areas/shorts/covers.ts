import { ok, refuse, type Area } from "../../handlers";

const dramas = ["รักนี้ที่ปลายฟ้า", "ทายาทร้านทอง", "เจ้าสาวสองภพ", "คุณหมอข้างบ้าน"];

/** The cover of a shared film: those of members have an odd id, episodes an even one. */
export const covers: Area = ({ chat, shopUrl }) => ({
  "GET /api/v2/public/shorts/cover-info": ({ query }) => {
    const id = Number(query.shortsId);
    if (!Number.isSafeInteger(id) || id < 1 || id > 9999) return refuse(1, "ไม่พบวิดีโอสั้นนี้");
    const cover = {
      coverUrl: `${shopUrl}/pictures/drama-${(id % 8) + 1}.png`,
      coverBlurHash: "",
    };
    if (id % 2 === 0) {
      const webSeriesName = dramas[(id / 2) % dramas.length];
      return ok({ ...cover, shortsOriginal: "WEB_SERIES", webSeriesName });
    }
    const creator = chat.people.town[id % chat.people.town.length]!;
    return ok({
      ...cover,
      shortsOriginal: "PERSON",
      creator: creator.nick,
      creatorId: creator.chatId,
    });
  },
});
