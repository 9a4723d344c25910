import dayjs from "dayjs";

/** Whether a pop-up kept this day, and not more than seven whole days have gone by since it began. */
const isRecent = (day: string) => !(dayjs().diff(dayjs(day), "day") > 7);

/** Whether a pop-up that shows every seven days may show: on the phone's first day, and from the eighth day after the last. */
export const isDue = (day: string | null) => !day || !isRecent(day);
