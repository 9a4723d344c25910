export interface ProductParams {
  /** A number, or its text from a link; a link may lack it. */
  itemId?: number | string;
}

export const productIdOf = (params?: ProductParams): number =>
  Number.parseInt(String(params?.itemId), 10) || 0;

/** Each product's page is a page of its own. */
export const oneForEachProduct = ({ params }: { params?: ProductParams }) =>
  String(productIdOf(params));
