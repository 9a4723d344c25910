import { Linking } from "react-native";

/** Hands a link to the system; false when nothing on the device takes it. */
export async function openLink(url: string): Promise<boolean> {
  try {
    await Linking.openURL(url);
    return true;
  } catch {
    return false;
  }
}

export function canOpenLink(url: string): Promise<boolean> {
  return Linking.canOpenURL(url);
}
