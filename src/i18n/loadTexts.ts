import { isZh, setTexts } from "lib-native";

// Both languages share these. Named here, they come with the start script, and the texts wait for no other.
import "./strings/thaiOnly";

/** Loads the texts of the app's language, and no other; both are scripts of their own. */
export async function loadTexts(): Promise<void> {
  setTexts(isZh ? (await import("./zh")).texts : (await import("./th")).texts);
}
