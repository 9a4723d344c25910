/*
 * Tests how waiting things end, by a word or by patience, and how the clock runs appointments.
 * open builds a fresh set of words for a test, and the orders note in happened what became of
 * them, so the expected arrays check the sequence too.
 */
import { Clock } from "./clock";
import { Members } from "./members";
import { Words } from "./words";

const [mali, somchai] = ["0811111111", "0822222222"];

/**
 * Without patience no timer is set, and orders wait for their word.
 */
function open(patience?: number) {
  const members = new Members();
  const words = new Words(members);
  words.patience = patience;
  words.add("ship", "the newest order leaves");
  words.add("fail", "the newest order is refused");
  const happened: string[] = [];
  const order = (mobile: string, name: string) =>
    words.later(members.byMobile(mobile)!, {
      ship: () => happened.push(`${name} ships`),
      fail: ({ rest }) => happened.push(`${name} fails: ${rest.join(" ")}`),
    });
  return { words, happened, order };
}

test("a word ends the newest thing that waits for it, or that of the member it names", async () => {
  const { words, happened, order } = open();
  order(mali, "A");
  order(mali, "B");
  order(somchai, "C");
  // C is newer, but the number narrows the search to Mali's orders, of which B is the newest. The
  // number itself is taken out of the rest.
  expect(await words.say(`fail ${mali} not paid`)).toBe("the newest order is refused");
  await words.say("ship");
  await words.say("ship");
  expect(happened).toEqual(["B fails: not paid", "C ships", "A ships"]);
  await expect(words.say("ship")).rejects.toThrow("Nothing waits");
  await expect(words.say("constructor")).rejects.toThrow("Nobody knows");
});

test("things happen by themselves once, and never after the end of their world", async () => {
  jest.useFakeTimers();
  // Fake timers have to be in place before an order sets its timer.
  const { words, happened, order } = open(60_000);
  order(mali, "A");
  order(mali, "B");
  // Ending B clears its timer, so after 60 seconds only A takes its first way, "ship".
  await words.say("fail");
  await jest.advanceTimersByTimeAsync(61_000);
  expect(happened).toEqual(["B fails: ", "A ships"]);
  order(mali, "C");
  words.close();
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

test("appointments are kept in order, each at its own time", async () => {
  const clock = new Clock();
  const start = clock.now();
  const kept: [string, number][] = [];
  const keep = (name: string) => () => {
    kept.push([name, Math.round((clock.now() - start) / 86_400_000)]);
  };
  clock.at(clock.daysAhead(3), keep("late"));
  // Added while days are passing: day 1 plus one is day 2, still ahead of "late" on day 3.
  clock.at(clock.daysAhead(1), () => {
    keep("early")();
    clock.at(clock.daysAhead(1), keep("next"));
  });
  clock.at(clock.daysAhead(30), keep("never"));
  await clock.letDaysPass(5);
  expect(kept).toEqual([
    ["early", 1],
    ["next", 2],
    ["late", 3],
  ]);
  expect(Math.round((clock.now() - start) / 86_400_000)).toBe(5);
});
