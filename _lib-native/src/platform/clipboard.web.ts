import { setStringAsync } from "expo-clipboard";

let written = "";

/** Puts a text on the clipboard. */
export async function copyText(text: string): Promise<void> {
  written = (await setStringAsync(text)) ? text : "";
}

/** What the app has put there last: browsers ask the person before they let anybody read. */
export const readClipboard = async (): Promise<string> => written;
