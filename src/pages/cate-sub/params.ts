export interface CateSubParams {
  keyword?: string;
  /** "PRICE" or "DOWNPAYMENT": what the range applies to. */
  searchPriceType?: string;
  startPrice?: string;
  endPrice?: string;
  /** The first order; another one is chosen on the page. */
  orderType?: string;
}

/** Each search has results of its own. */
export const oneForEachSearch = ({ params }: { params?: CateSubParams }) =>
  JSON.stringify([params?.keyword, params?.searchPriceType, params?.startPrice, params?.endPrice]);
