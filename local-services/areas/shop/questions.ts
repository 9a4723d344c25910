/*
 * Lets members ask about products, list their questions and delete them. A question lives in two
 * places, the product's own list, which detailOf shows to readers, and the asker's list here.
 * Asking adds it to both and deleting removes it from both, so the two must change together. As in
 * the favourites, keep also sets the count on the member's account.
 */
import dayjs from "dayjs";

import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { Member } from "../../members";
import type { Product, Question } from "./catalogue";
import { masked } from "./masked";
import { detailOf } from "./records";

/**
 * Ties a question to its product, so that deleting can find the product's list without a search.
 */
interface Asked {
  id: number;
  at: number;
  product: Product;
  /**
   * The very object that stands in product.questions, not a copy, because deleting looks it up by
   * identity.
   */
  question: Question;
}

/** A list's first page, which is all that the app asks for. */
const pageSize = 20;

/** What buyers ask about a product. */
export const questions: Area = (world) => {
  const { catalogue, clock, pictures } = world;
  /** Newest first. */
  const asked = new Map<Member, Asked[]>();
  // Raised before use, so the first id is 401.
  let count = 400;

  const of = (member: Member) => asked.get(member) ?? [];
  const keep = (member: Member, list: Asked[]) => {
    asked.set(member, list);
    member.account.questions = list.length;
  };
  // The default time is read at each call. The seed passes an earlier one, and both the date text
  // and the list's createdDate follow from it.
  const ask = (member: Member, product: Product, content: string, at = clock.now()) => {
    const question: Question = {
      maskName: masked(member.nickName),
      content,
      createdDateString: dayjs(at).format("YYYY-MM-DD"),
      replyConsultationJsonVos: [],
    };
    // The product's list is changed in place and puts the newest first, like the asker's own.
    product.questions.unshift(question);
    keep(member, [{ id: ++count, at, product, question }, ...of(member)]);
  };

  world.seeds.add("0811111111", "a question about a product", (_, member) =>
    ask(member, catalogue.product(1051)!, "สีนี้มีของพร้อมส่งไหมคะ", clock.daysAgo(3)),
  );

  return {
    "GET /api/consultation/product/*": ({ rest }) => {
      const product = catalogue.product(rest);
      if (!product) return refuse(1, "ไม่พบสินค้านี้");
      // None of these three fields depends on the language, so a fixed reader will do.
      const { thumbnail, name, score } = detailOf(product, {
        serverUrl: world.shopUrl,
        chinese: false,
      });
      return ok({ thumbnail, name, score });
    },

    "POST /api/consultation/save": forMembers(({ member, body }) => {
      const product = catalogue.product(body.productId);
      if (!product) return refuse(1, "ไม่พบสินค้านี้");
      // The picture code is asked for only while CONSULTATION is among the purposes in askedBy.
      // Otherwise the body's captcha fields are not looked at.
      if (pictures.askedBy.has("CONSULTATION") && !pictures.check(body.captchaId, body.captcha)) {
        return refuse(1, "รหัสยืนยันในภาพไม่ถูกต้อง");
      }
      ask(member, product, String(body.content));
      return ok();
    }),

    "GET /api/consultation/list": forMembers(({ member }) => {
      const all = of(member);
      return ok({
        content: all.slice(0, pageSize).map(({ id, at, product, question }) => ({
          id,
          createdDate: at,
          content: question.content,
          product: {
            id: product.id,
            name: product.name,
            thumbnail: `${world.shopUrl}/pictures/${product.picture}.png`,
          },
        })),
        page: {
          size: pageSize,
          number: 0,
          totalElements: all.length,
          totalPages: Math.ceil(all.length / pageSize),
        },
      });
    }),

    "POST /api/consultation/delete": forMembers(({ member, body }) => {
      // The id must come as a string; a number in the body finds nothing.
      const found = of(member).find(({ id }) => String(id) === body.id);
      if (!found) return refuse(1, "ไม่พบคำถามนี้");
      const { product, question } = found;
      // The question must still be in the product's list: indexOf would give -1 otherwise, and
      // splice would take out the last question instead.
      product.questions.splice(product.questions.indexOf(question), 1);
      keep(
        member,
        of(member).filter((each) => each !== found),
      );
      return ok();
    }),
  };
};
