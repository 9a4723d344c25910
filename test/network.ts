/** The preset puts a mock in place of the network; the tests talk to real servers. */
const network = (globalThis as unknown as { __network: { fetch: typeof fetch } }).__network;

// Some tests stop the clock.
const { setTimeout: later, clearTimeout: cancel } = globalThis;

/** What a page does with an answer takes it a moment. */
const moment = 50;

/** What the app has asked, until it has done what it does with the answer. */
export const underWay = new Set<Promise<unknown>>();

const countedFetch: typeof fetch = (...request) => {
  const answer = network.fetch(...request);
  const settled: Promise<unknown> = Promise.allSettled([answer])
    .then(() => new Promise((resolve) => later(resolve, moment)))
    .then(() => underWay.delete(settled));
  underWay.add(settled);
  return answer;
};

export function putNetworkBack(): void {
  for (const [name, value] of Object.entries({ ...network, fetch: countedFetch })) {
    Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  }
}

/** What one test has asked must not meet the answer that the next one has ordered. */
export async function untilAnswered(): Promise<void> {
  let patience: ReturnType<typeof setTimeout> | undefined;
  // Some hold an answer back for good.
  const late = new Promise((resolve) => (patience = later(resolve, 1000)));
  await Promise.race([Promise.all(underWay), late]);
  // It would keep the process of the tests.
  cancel(patience);
}
