import { getLocales } from "expo-localization";

/** The tag of the language that the person prefers most, such as "zh-Hans-CN". */
export function preferredLanguageTag(): string | undefined {
  return getLocales()[0]?.languageTag;
}
