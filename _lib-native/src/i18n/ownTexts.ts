import { isZh } from "./locale";
import { ownTexts } from "./ownTextTable";
import { filled, type TextValues } from "./texts";

/** One of the app's own texts in its language, its "{name}" placeholders filled. */
export const ownText = (name: keyof typeof ownTexts, values: TextValues = {}) =>
  filled(ownTexts[name][isZh ? "zh" : "th"], values);
