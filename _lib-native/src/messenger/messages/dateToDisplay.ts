import dayjs from "dayjs";

/** When something was said, as short as it is clear: the hour today, else the day with it. */
export function dateToDisplay(date: Date | string | number): string {
  const time = dayjs(date);
  if (!time.isValid()) return "";
  const now = dayjs();
  if (time.isSame(now, "day")) return time.format("HH:mm");
  return time.format(time.isSame(now, "year") ? "DD/MM HH:mm" : "DD/MM/YYYY HH:mm");
}
