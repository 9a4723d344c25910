/*
 * Looks up a help article by the end of the path and sends it in the reader's language as HTML
 * paragraphs.
 */
import { articles } from "../../articles";
import { ok, refuse, type Area } from "../../handlers";
import { isChinese } from "../../http";

export const help: Area = () => ({
  "GET /api/public/helpCenter/*": ({ rest, headers }) => {
    // Own keys only, so `constructor` finds no article.
    const article = Object.hasOwn(articles, rest) ? articles[rest] : undefined;
    if (!article) return refuse(1, "ไม่พบบทความ");
    const [title, ...paragraphs] = isChinese(headers) ? article.zh : article.th;
    return ok({ title, content: paragraphs.map((text) => `<p>${text}</p>`).join("") });
  },
});
