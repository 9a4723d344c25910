import dayjs from "dayjs";
import { keyValueStore } from "lib-native";

/** Whether less than a day lies between the success and now. */
export const isNewSuccess = (finishDateTimeText?: string | null) =>
  dayjs().diff(dayjs(finishDateTimeText ?? undefined), "day") === 0;

/** True once for each order on this phone; what cannot be read counts as shown. */
export async function takeCongratulation(itemId?: number | string): Promise<boolean> {
  const key = `ZeroYuanPurchase${itemId ?? ""}`;
  try {
    if ((await keyValueStore.getItem(key)) !== null) return false;
  } catch {
    return false;
  }
  // Shown all the same where the phone cannot keep the mark.
  void keyValueStore.setItem(key, String(itemId || "")).catch(() => undefined);
  return true;
}
