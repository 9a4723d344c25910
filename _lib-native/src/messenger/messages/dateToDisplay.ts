import dayjs from "dayjs";

import { shownDay } from "../../i18n/shownDay";

/** When something was said, as short as it is clear: the hour today, else the day with it. */
export function dateToDisplay(date: Date | string | number): string {
  const time = dayjs(date);
  if (!time.isValid()) return "";
  const now = dayjs();
  if (time.isSame(now, "day")) return time.format("HH:mm");
  const day = time.isSame(now, "year") ? time.format("DD/MM") : shownDay(time);
  return `${day} ${time.format("HH:mm")}`;
}
