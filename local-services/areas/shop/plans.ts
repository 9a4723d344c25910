/** One way to pay one piece; "100" percent down is the full price at once. */
export interface Plan {
  id: number;
  downPaymentAmount: number;
  downPaymentMarketPrice: number;
  /** Each month, fees included. */
  average: number;
  periods: number;
  productPrice: number;
  productMarketPrice: number;
  showFullAmount: boolean;
}

interface Priced {
  id: number;
  price: number;
  marketPrice: number;
}

const monthlyFee = 0.0125;
const satang = (amount: number) => Math.round(amount * 100) / 100;

function ratesFor(price: number, nothingDown: boolean): number[] {
  if (price < 3000) return [0, 50, 100];
  return nothingDown ? [0, 20, 50, 100] : [20, 30, 50, 100];
}

const monthsFor = (price: number) =>
  price < 1000 ? [3] : price < 3000 ? [6, 3] : price < 10_000 ? [12, 6, 3] : [24, 12, 6, 3];

/** The offers for a SKU, the longest first; an offer's id tells its SKU, rate and place. */
export function plansFor({ id, price, marketPrice }: Priced, nothingDown: boolean) {
  return ratesFor(price, nothingDown).map((rate, place) => {
    const down = satang((price * rate) / 100);
    const months = rate === 100 ? [0] : monthsFor(price);
    return {
      rate,
      plans: months.map((periods, number): Plan => {
        const rest = (price - down) * (1 + monthlyFee * periods);
        return {
          id: id * 100 + place * 10 + number,
          downPaymentAmount: down,
          downPaymentMarketPrice: satang((marketPrice * rate) / 100),
          average: periods ? satang(rest / periods) : 0,
          periods,
          productPrice: price,
          productMarketPrice: marketPrice,
          showFullAmount: rate === 100,
        };
      }),
    };
  });
}
