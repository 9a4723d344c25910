/*
 * Turns a moment into a short phrase of elapsed time, Chinese or Thai, by counting whole seconds
 * and taking the first unit that fits.
 */
import dayjs from "dayjs";

import { isZh } from "../../i18n/locale";
import { shownDay } from "../../i18n/shownDay";

/**
 * Largest first, since the search stops at the first fit: 7,200 seconds give 2 hours, not 120
 * minutes.
 */
const units = [
  { seconds: 86_400, th: "วันที่แล้ว", zh: "天前" },
  { seconds: 3600, th: "ชั่วโมงที่แล้ว", zh: "小时前" },
  { seconds: 60, th: "นาทีที่แล้ว", zh: "分钟前" },
];

/** How long ago something was said; after a month the day itself tells more. */
export function dateToDisplayFromNow(time: string | number | undefined): string {
  const then = dayjs(time);
  if (time === undefined || !then.isValid()) return "";
  const seconds = dayjs().diff(then, "second");
  if (seconds >= 30 * 86_400) return shownDay(then);
  const unit = units.find((each) => seconds >= each.seconds);
  // Under a minute, and also any moment still ahead, whose difference is negative.
  if (!unit) return isZh ? "刚刚" : "เมื่อสักครู่";
  const count = Math.floor(seconds / unit.seconds);
  return isZh ? `${count}${unit.zh}` : `${count} ${unit.th}`;
}
