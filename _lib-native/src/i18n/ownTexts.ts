import { isZh } from "./locale";
import { ownTexts } from "./ownTextTable";

export const ownText = (name: keyof typeof ownTexts) => ownTexts[name][isZh ? "zh" : "th"];
