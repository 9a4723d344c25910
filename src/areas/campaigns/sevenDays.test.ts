/*
 * Holds the clock at chosen moments to check the edges of isDue.
 */
import { isDue } from "./sevenDays";

test.each([
  ["on the first day", null, "2024-05-01T12:00", true],
  ["late on the seventh day after", "2024-05-01", "2024-05-08T23:59", false],
  ["from the start of the eighth", "2024-05-01", "2024-05-09T00:00", true],
  ["after the clock was put back", "2024-05-01", "2024-04-01T12:00", false],
  ["with something that is no day", "soon", "2024-05-01T12:00", false],
])("%s", (_, day, now, due) => {
  // From May 1, May 8 at 23:59 is seven whole days and still recent; May 9 at 00:00 is eight, and
  // due.
  jest.useFakeTimers({ now: new Date(now) });
  expect(isDue(day)).toBe(due);
  jest.useRealTimers();
});
