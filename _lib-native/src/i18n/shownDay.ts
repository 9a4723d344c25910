import type { Dayjs } from "dayjs";

import { isZh } from "./locale";

/** A day as its readers write it: Thai people count Buddhist years. */
export const shownDay = (time: Dayjs) =>
  `${time.format("DD/MM/")}${time.year() + (isZh ? 0 : 543)}`;
