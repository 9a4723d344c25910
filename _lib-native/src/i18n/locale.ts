import { preferredLanguageTag } from "../platform/deviceLocale";

/** The language is decided once, when the app starts. */
export const languageTag = preferredLanguageTag() || "unknown";

export const isZh = languageTag.startsWith("zh-Hans") || languageTag.startsWith("zh-CN");
