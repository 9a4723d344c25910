import { addToast } from "lib-native";

/**
 * Says what is to be mended first, and whether there is anything. The field itself may be far above
 * the button, which would seem dead.
 */
export function tellFault(faults: Record<string, string | undefined>): boolean {
  const first = Object.values(faults).find(Boolean);
  if (first) addToast(first);
  return !!first;
}
