import type { texts } from "./zh";

declare module "../../_lib-native/src/i18n/texts" {
  /** What screens look up stands in both languages, and the Chinese tables hold nothing else. */
  interface TextTables {
    strings: (typeof texts)["strings"];
    messages: (typeof texts)["messages"];
  }
}
