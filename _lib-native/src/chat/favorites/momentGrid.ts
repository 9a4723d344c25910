/** The size of each picture of a post by their number, in a window of a width. Ten have no place. */
export function tileSize(count: number, windowWidth: number): { width: number; height: number } {
  const whole = windowWidth - 60;
  const half = Math.floor(whole / 2);
  const square = (size: number) => ({ width: size, height: size });
  if (count === 1) return square(half + 10);
  if (count === 2) return square(half - 20);
  if (count === 4) return { width: half - 20, height: Math.floor(whole / 2 - 10) };
  return square(count >= 3 && count <= 9 ? Math.floor(whole / 3) - 15 : 0);
}
