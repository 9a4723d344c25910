/*
 * Serves the sticker pictures and the list from which a member picks one. The list is built from
 * the friends and moods that the drawings define, and its addresses lead back to the picture
 * route, which draws the SVG anew for a request. Nothing is stored, so a new drawing shows up in
 * both places.
 */
import { forMembers, ok, type Area } from "../../handlers";
import { isChinese } from "../../http";
import { friends, moodNames, stickerPicture } from "./stickerPictures";

const names = {
  hello: { th: "สวัสดี", zh: "你好" },
  love: { th: "รักเลย", zh: "爱你" },
  laugh: { th: "ขำมาก", zh: "哈哈" },
  thanks: { th: "ขอบคุณ", zh: "谢谢" },
  cry: { th: "เศร้าจัง", zh: "呜呜" },
  sleep: { th: "ง่วงแล้ว", zh: "困了" },
  angry: { th: "งอนแล้ว", zh: "生气" },
  cool: { th: "ชิลๆ", zh: "酷" },
};

/** Stickers come in sets; those of the cat can be neither downloaded nor kept. */
export const stickers: Area = ({ shopUrl }) => {
  const address = (name: string) => `${shopUrl}/pictures/stickers/${name}.svg`;

  return {
    "GET /pictures/stickers/*": ({ rest }) => {
      // The ending is taken off so that "cat-hello.svg" becomes the name "cat-hello"; a name
      // without the ending works as well.
      const body = stickerPicture(rest.replace(/\.svg$/, ""));
      if (!body) return { status: 404, body: "" };
      return {
        headers: { "Content-Type": "image/svg+xml", "Cache-Control": "max-age=86400" },
        body,
      };
    },

    "GET /api/v3/member/sticker/list": forMembers(({ headers }) => {
      const language = isChinese(headers) ? "zh" : "th";
      return ok(
        friends.map((friend) => ({
          key: friend,
          url: address(`${friend}-hello`),
          chatStickerGalleryVolist: moodNames.map((mood) => ({
            url: address(`${friend}-${mood}`),
            name: names[mood][language],
            tn: address(`${friend}-${mood}`),
            bh: "",
            fh: friend === "cat" ? "DS" : "",
          })),
        })),
      );
    }),
  };
};
