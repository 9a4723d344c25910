interface Search {
  keyword: string | undefined;
  /** "PRICE" or "DOWNPAYMENT": what the range applies to. */
  searchPriceType: string | undefined;
  startPrice: string | undefined;
  endPrice: string | undefined;
  /** The first order; another one is chosen on the page. */
  orderType: string | undefined;
}

/** A link, like the field on the home page, says only some of it. */
export type CateSubParams = Partial<Search>;

/** A link may bring a value twice, which is none. */
const textOf = (value: unknown) => (typeof value === "string" ? value : undefined);

export const searchParams = (params: CateSubParams = {}): Search => ({
  keyword: textOf(params.keyword),
  searchPriceType: textOf(params.searchPriceType),
  startPrice: textOf(params.startPrice),
  endPrice: textOf(params.endPrice),
  orderType: textOf(params.orderType),
});

/** Each search has results of its own. */
export const oneForEachSearch = ({ params }: { params?: CateSubParams }) => {
  const { orderType, ...search } = searchParams(params);
  return JSON.stringify(search);
};
