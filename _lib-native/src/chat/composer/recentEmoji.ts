/*
 * Keeps the emoji each member has used, with the day of last use, as one JSON list per member in
 * the key-value store. Remembering an emoji updates or extends the list of the current member;
 * reading it also removes what is too old.
 */
import dayjs from "dayjs";

import { isRecord, parseJson } from "../../json/parseJson";
import { getNabriId } from "../../messenger/connection/mqttData";
import { keyValueStore } from "../../platform/keyValueStore";

export interface RecentEmoji {
  emoji: string;
  /** The day of the last use. */
  usageTime?: string;
}

const DAYS = 7;

const keyOf = (chatId: string) => `${chatId}_EMOJI`;

const isRecentEmoji = (value: unknown): value is RecentEmoji =>
  isRecord(value) && typeof value.emoji === "string";

/**
 * Content that is missing, not JSON or not an array counts as an empty list. Malformed entries are
 * left out, so the next write drops them for good.
 */
async function read(key: string): Promise<RecentEmoji[]> {
  const stored = parseJson<unknown>(await keyValueStore.getItem(key), undefined);
  return Array.isArray(stored) ? stored.filter(isRecentEmoji) : [];
}

const write = (key: string, list: RecentEmoji[]) =>
  keyValueStore.setItem(key, JSON.stringify(list));

/** Keeps the place of an emoji that was used before. */
export async function rememberEmoji(emoji: string): Promise<void> {
  const key = keyOf(getNabriId() ?? "");
  const list = await read(key);
  const usageTime = dayjs().format("YYYY-MM-DD");
  const known = list.find((one) => one.emoji === emoji);
  if (known) known.usageTime = usageTime;
  else list.push({ emoji, usageTime });
  await write(key, list);
}

/** The emoji of the last days; older ones are forgotten. */
export async function recentEmoji(chatId: string): Promise<RecentEmoji[]> {
  const list = await read(keyOf(chatId));
  // Whole days are compared: 7 stays, 8 goes. An entry without a day is kept.
  const recent = list.filter(
    ({ usageTime }) => !usageTime || !(dayjs().diff(dayjs(usageTime), "day") > DAYS),
  );
  if (recent.length < list.length) await write(keyOf(chatId), recent);
  return recent;
}
