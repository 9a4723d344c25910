import { ownTexts } from "../_lib-native/src/i18n/ownTextTable";
import { texts as thai } from "../src/i18n/th";
import { texts as chinese } from "../src/i18n/zh";

const ownTextsIn = (language: "th" | "zh") =>
  Object.fromEntries(
    Object.entries(ownTexts).map(([name, text]) => [name, text[language]]),
  ) as Record<keyof typeof ownTexts, string>;

/** All that the app says, under the names by which its screens look it up. */
export const appTexts = {
  "th-TH": { ...thai, own: ownTextsIn("th") },
  "zh-CN": { ...chinese, own: ownTextsIn("zh") },
};

export type Language = keyof typeof appTexts;
