/** What a transfer ends in that somebody gave up. */
export class GivenUp extends Error {
  override name = "AbortError";
}

/**
 * Runs a transfer that its signal ends at once, whether or not the phone answers to `stop`: some
 * transfers never settle once they were stopped.
 */
export function untilGivenUp<Result>(
  signal: AbortSignal | undefined,
  run: () => Promise<Result>,
  stop: () => void,
): Promise<Result> {
  if (!signal) return run();
  return new Promise((resolve, reject) => {
    if (signal.aborted) return reject(new GivenUp());
    const giveUp = () => {
      reject(new GivenUp());
      stop();
    };
    signal.addEventListener("abort", giveUp);
    const settled = () => signal.removeEventListener("abort", giveUp);
    run().then(resolve, reject).finally(settled);
  });
}
