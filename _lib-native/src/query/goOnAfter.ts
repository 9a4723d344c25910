/** Waits for work to end, well or not, and goes on without it when it takes longer than so many milliseconds. */
export async function goOnAfter(
  patience: number,
  work: Promise<unknown> | undefined,
): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, patience);
  });
  await Promise.race([work?.catch(() => undefined), timeUp]);
  clearTimeout(timer);
}
