import dayjs from "dayjs";

/** A server's date in local time; nothing where there is none. */
export function dateText(
  date: number | string | null | undefined,
  pattern = "YYYY-MM-DD HH:mm:ss",
): string {
  const time = dayjs(date || Number.NaN);
  return time.isValid() ? time.format(pattern) : "";
}
