/** So many coins fit into one packet. */
export const MOST = 10_000;

/**
 * Splits coins into packets of random size, each of them within its bounds. `chance` gives numbers from
 * 0 up to 1.
 */
export function randomShares(total: number, count: number, chance = Math.random): number[] {
  const shares: number[] = [];
  let left = total;
  for (let others = count - 1; others >= 0; others -= 1) {
    const least = Math.max(1, left - others * MOST);
    // Nobody gets more than twice what is fair, so that something is left for the last.
    const fair = Math.ceil((2 * left) / (others + 1));
    const most = others === 0 ? left : Math.min(MOST, left - others, Math.max(least, fair));
    const share = least + Math.floor(chance() * (most - least + 1));
    shares.push(share);
    left -= share;
  }
  return shares;
}
