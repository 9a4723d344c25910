export interface CateSubParams {
  keyword?: string;
  /** "PRICE" or "DOWNPAYMENT": what the range applies to. */
  searchPriceType?: string;
  startPrice?: string;
  endPrice?: string;
  /** The first order; another one is chosen on the page. */
  orderType?: string;
}

/** A link may bring a value twice, which is none. */
const textOf = (value: unknown) => (typeof value === "string" ? value : undefined);

export const searchParams = (params: CateSubParams = {}): CateSubParams => ({
  keyword: textOf(params.keyword),
  searchPriceType: textOf(params.searchPriceType),
  startPrice: textOf(params.startPrice),
  endPrice: textOf(params.endPrice),
  orderType: textOf(params.orderType),
});

/** Each search has results of its own. */
export const oneForEachSearch = ({ params }: { params?: CateSubParams }) => {
  const { keyword, searchPriceType, startPrice, endPrice } = searchParams(params);
  return JSON.stringify([keyword, searchPriceType, startPrice, endPrice]);
};
