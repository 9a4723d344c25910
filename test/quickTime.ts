const realTimeout = setTimeout;

/** Real milliseconds between two looks, and how many pass for the app in them. */
const LOOK = 5;
const PASSES = 30;

/**
 * Lets the app's waits pass some six times as fast, while the network and the clock stay real: time
 * passes only inside `until`.
 */
export function quickenTime(): void {
  jest.useFakeTimers({
    doNotFake: [
      "Date",
      "nextTick",
      "setImmediate",
      "clearImmediate",
      "queueMicrotask",
      "performance",
    ],
  });
}

/** Waits until something holds. Throws with the text of what was waited for when it never does. */
export async function until(holds: () => unknown, what = String(holds)): Promise<void> {
  for (let looks = 0; looks < 6000; looks++) {
    if (await holds()) return;
    jest.advanceTimersByTime(PASSES);
    await new Promise((resolve) => realTimeout(resolve, LOOK));
  }
  throw new Error(`Waited in vain until ${what}`);
}
