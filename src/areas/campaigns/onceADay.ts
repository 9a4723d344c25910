import dayjs from "dayjs";
import { keyValueStore } from "lib-native";

/** The phone's own day, as the dates that it keeps for itself. */
export const today = () => dayjs().format("YYYY-MM-DD");

/** Keeps the value for the next time, whatever follows from the former one. */
export async function exchangeStored(key: string, value: string): Promise<string | null> {
  const former = await keyValueStore.getItem(key);
  await keyValueStore.setItem(key, value);
  return former;
}

/**
 * Lets a pop-up through on its first try of the day. The try counts even when there is then nothing
 * to show; so does a date in the future, from a clock that has been put back.
 */
export async function onceADay(key: string): Promise<boolean> {
  const last = await exchangeStored(key, today());
  return !last || last < today();
}
