/*
 * Answers the recommendation request with one fixed series, repeating the id and episode asked
 * for, or 1 where they are missing.
 */
import { ok, type Area } from "../../handlers";

export const recommended: Area = () => ({
  "GET /api/v2/public/shorts/item/recommend": ({ query }) =>
    ok({
      id: query.id ?? "1",
      original: "WEB_SERIES",
      shortsType: "VIDEO",
      title: "รักนี้ที่ปลายฟ้า",
      episodes: 24,
      lastWebisode: Number(query.episode ?? 1),
      webisodeList: [],
    }),
});
