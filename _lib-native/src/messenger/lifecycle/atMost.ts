/** So long a logout waits for anything that it ends. */
const PATIENCE = 3000;

/** Waits for work to end, well or not, and goes on without it when it takes too long. */
export async function atMost(work: Promise<unknown> | undefined): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, PATIENCE);
  });
  await Promise.race([work?.catch(() => undefined), timeUp]);
  clearTimeout(timer);
}
