import type { texts } from "./zh";

declare module "../../_lib-native/src/i18n/texts" {
  /** What screens look up stands in both languages, and the Chinese tables hold nothing else. */
  interface TextTables {
    /** The one without a Thai wording is for no screen. */
    strings: Omit<(typeof texts)["strings"], "chat_room_name_input_message">;
    messages: (typeof texts)["messages"];
  }
}
