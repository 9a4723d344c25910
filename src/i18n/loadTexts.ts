import { isZh, setTexts } from "lib-native";

import { APP_NAME } from "../constants";

/** Loads the texts of the app's language, and no other; both are scripts of their own. */
export async function loadTexts(): Promise<void> {
  const { strings, messages } = (isZh ? await import("./zh") : await import("./th")).texts;
  const named = strings.withdraw_withdrawPageLumora.replace("%{APP_NAME}", APP_NAME);
  setTexts({ strings: { ...strings, withdraw_withdrawPageLumora: named }, messages });
}
