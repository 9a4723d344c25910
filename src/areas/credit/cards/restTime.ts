import dayjs from "dayjs";

const two = (value: number) => String(value).padStart(2, "0");

/** "03:02:05" until then; empty when that is over, or no time at all. */
export function restTime(until: number | string | null | undefined, now: number): string {
  if (!until) return "";
  const left = dayjs(until).valueOf() - now;
  if (!(left > 0)) return "";
  const seconds = Math.floor(left / 1000);
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  return [hours, minutes, seconds % 60].map(two).join(":");
}
