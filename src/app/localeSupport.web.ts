import { isZh } from "lib-native";

/** Browsers know their locales. They are told the page's own, by which screen readers speak. */
document.documentElement.lang = isZh ? "zh-Hans" : "th";
