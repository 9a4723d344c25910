/** The prizes in the order in which they light up, each with its place on the board. */
const places = [
  ["HalfYearCard", 0, 0],
  ["FreeCoupon20", 1, 0],
  ["MonthCard", 2, 0],
  ["500Velko", 2, 1],
  ["WithdrawbillPercent50", 2, 2],
  ["FullRefundWithdrawal", 0, 2],
  ["FreeCoupon50", 2, 3],
  ["CreditLimit3000", 0, 3],
  ["FreeCoupon10", 1, 3],
  ["WebSeriesCoupon", 0, 1],
] as const;

export type BoardPrize = (typeof places)[number][0];

/** In units of the board, which is a square of 1039. */
export const boardSide = 1039;
export const cellSize = { width: 293, height: 201 };
export const buttonPlace = { left: 373, top: 373, width: 293, height: 293 };

export const cells = places.map(([prize, column, row]) => ({
  prize,
  left: 41 + column * 334,
  top: 47 + row * 248,
}));

/** Milliseconds between two steps. */
export const stepTime = 50;

/** From this step on the light stops at the prize, and at the last one wherever it is. */
const slowing = 31;
const lastStep = 40;

/** Which cell is lit at a step, and whether the light rests there. */
export function lightAt(step: number, prize: string): { lit: BoardPrize; rests: boolean } {
  const lit = places[step % places.length]![0];
  return { lit, rests: (step >= slowing && lit === prize) || step >= lastStep };
}
