import { satang } from "../../ledger";
import type { Catalogue, Product, Sku } from "../shop/catalogue";
import type { Plan } from "../shop/plans";

/** Pieces of one SKU that somebody is about to buy. */
export interface Wanted {
  product: Product;
  sku: Sku;
  quantity: number;
}

export interface PricedLine extends Wanted {
  price: number;
  downPayment: number;
  /** Comes off the down payment. */
  discount: number;
  /** What it adds to each month. */
  average: number;
}

/** One way to pay for everything that is wanted. */
export interface CheckoutPlan {
  id: number;
  /** Percent paid down; 100 is the full price at once. */
  rate: number;
  periods: number;
  average: number;
  totalAmount: number;
  downPaymentAmount: number;
  discount: number;
  lines: PricedLine[];
}

const sum = <Item>(items: Item[], amountOf: (item: Item) => number) =>
  satang(items.reduce((total, item) => total + amountOf(item), 0));

/** Offers that take something off the down payment of a line with enough pieces. */
export const productDiscounts = [
  {
    productCount: 1,
    discountDescribeText: "ลดเงินดาวน์ 2%",
    percent: 2,
    isFor: ({ id }: Product) => id % 5 === 3,
  },
  {
    productCount: 2,
    discountDescribeText: "ซื้อ 2 ชิ้นขึ้นไป ลดเงินดาวน์ 5%",
    percent: 5,
    isFor: ({ id }: Product) => id % 5 !== 3,
  },
];

/** All its pieces together, under a plan for one of them. */
export function priceLine({ product, sku, quantity }: Wanted, plan: Plan): PricedLine {
  const downPayment = satang(plan.downPaymentAmount * quantity);
  const offer = productDiscounts.find(
    ({ productCount, isFor }) => isFor(product) && quantity >= productCount,
  );
  const discountForOne = satang((plan.downPaymentAmount * (offer?.percent ?? 0)) / 100);
  return {
    product,
    sku,
    quantity,
    price: satang(sku.price * quantity),
    downPayment,
    discount: satang(discountForOne * quantity),
    average: satang(plan.average * quantity),
  };
}

/** A plan for several SKUs is none of theirs and has a number of its own. */
const idOf = (plans: Plan[], rate: number, periods: number) =>
  plans.length === 1 ? plans[0]!.id : rate * 100 + periods;

/**
 * All ways to pay that every wanted SKU allows, by percentage paid down; without credit features,
 * only the full price.
 */
export function offersFor(
  catalogue: Catalogue,
  wanted: Wanted[],
  credit: boolean,
): { rate: number; plans: CheckoutPlan[] }[] {
  const tables = wanted.map(({ sku }) => catalogue.plans(sku));
  const [first = []] = tables;
  return first
    .filter(({ rate }) => credit || rate === 100)
    .map(({ rate, plans }) => ({
      rate,
      plans: plans.flatMap(({ periods }): CheckoutPlan[] => {
        const own = tables.flatMap((table) => {
          const same = table.find((each) => each.rate === rate);
          return same?.plans.find((plan) => plan.periods === periods) ?? [];
        });
        if (own.length < wanted.length) return [];
        const lines = wanted.map((each, place) => priceLine(each, own[place]!));
        return [
          {
            id: idOf(own, rate, periods),
            rate,
            periods,
            average: sum(lines, (line) => line.average),
            totalAmount: sum(lines, (line) => line.price),
            downPaymentAmount: sum(lines, (line) => line.downPayment),
            discount: sum(lines, (line) => line.discount),
            lines,
          },
        ];
      }),
    }))
    .filter(({ plans }) => plans.length > 0);
}
