/*
 * Checks the bounds and the sum of randomShares.
 */
import { randomShares } from "./shares";

test.each<[total: number, count: number]>([
  [2, 2],
  [500, 3],
  [20_000, 2],
  [19_999, 2],
  [123_456, 50],
])("%i coins in %i packets: whole, none empty, none too large, nothing lost", (total, count) => {
  // Lowest draw, highest draw and real chance; 20,000 in 2 packets leaves no choice but 10,000
  // each.
  for (const chance of [() => 0, () => 0.999999, Math.random]) {
    const shares = randomShares(total, count, chance);
    expect(shares).toHaveLength(count);
    expect(shares.reduce((sum, share) => sum + share, 0)).toBe(total);
    for (const share of shares) {
      expect(Number.isInteger(share) && share >= 1 && share <= 10_000).toBe(true);
    }
  }
});
