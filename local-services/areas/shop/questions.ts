import { forMembers, ok, refuse, type Area } from "../../handlers";
import { detailOf } from "./records";

/** The last letter keeps the vowel and tone marks that stand on it. */
const masked = (name: string) => `${name.slice(0, 2)}***${/.\p{M}*$/u.exec(name)?.[0] ?? ""}`;

/** What buyers ask about a product. */
export const questions: Area = (world) => ({
  "GET /api/consultation/product/*": ({ rest }) => {
    const product = world.catalogue.product(rest);
    if (!product) return refuse(1, "ไม่พบสินค้านี้");
    const { thumbnail, name, score } = detailOf(product, {
      serverUrl: world.shopUrl,
      chinese: false,
    });
    return ok({ thumbnail, name, score });
  },

  "POST /api/consultation/save": forMembers(({ member, body }) => {
    const product = world.catalogue.product(body.productId);
    if (!product) return refuse(1, "ไม่พบสินค้านี้");
    const asked = world.pictures.askedBy.has("CONSULTATION");
    if (asked && !world.pictures.check(body.captchaId, body.captcha)) {
      return refuse(1, "รหัสยืนยันในภาพไม่ถูกต้อง");
    }
    product.questions.unshift({
      maskName: masked(member.nickName),
      content: String(body.content),
      createdDateString: new Date(world.clock.now()).toISOString().slice(0, 10),
      replyConsultationJsonVos: [],
    });
    member.account.questions += 1;
    return ok();
  }),
});
