import type { PickerItem } from "lib-native";

import { getCurrentYear } from "./getCurrentYear";

/** People here count the years from the death of Buddha. */
const eras = 543;

/** As chosen: without leading zeros, the year in the Buddhist era; each may still be open. */
export interface Birthday {
  day?: string;
  month?: string;
  year?: string;
}

const items = (from: number, to: number): PickerItem[] =>
  Array.from({ length: to - from + 1 }, (_, place) => {
    const value = String(from + place);
    return { name: value, value };
  });

export const monthsOfBirth = () => items(1, 12);

/** Of people between 19 and 61, the oldest first. */
export const yearsOfBirth = () => items(getCurrentYear() - 61 + eras, getCurrentYear() - 19 + eras);

function daysIn({ month, year }: Birthday): number {
  if (!month || !year) return 31;
  // Day 0 is the last day of the month before.
  return new Date(Number(year) - eras, Number(month), 0).getDate();
}

export const daysOfBirth = (birthday: Birthday) => items(1, daysIn(birthday));

/** A day that the month does not have becomes the first. */
export const fitDay = (birthday: Birthday): Birthday =>
  Number(birthday.day) > daysIn(birthday) ? { ...birthday, day: "1" } : birthday;

/** From a record, whose year may be of either era. */
export function readBirthday(date: string | undefined): Birthday {
  if (date?.length !== 10) return {};
  const year = Number(date.slice(0, 4));
  return fitDay({
    day: String(Number(date.slice(8))),
    month: String(Number(date.slice(5, 7))),
    year: String(year > getCurrentYear() + 200 ? year : year + eras),
  });
}

/** "1990-05-07", once everything is chosen. */
export function writeBirthday({ day, month, year }: Birthday): string | undefined {
  if (!day || !month || !year) return undefined;
  return `${Number(year) - eras}-${month.padStart(2, "0")}-${day.padStart(2, "0")}`;
}
