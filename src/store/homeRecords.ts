import type { ProductSummary } from "./productRecords";

/** One picture of a place for ads. */
export interface AdPositionItem {
  /** The picture's address. */
  path?: string | null;
  url?: string | null;
  /** Wins over `url`, also when it is empty. */
  appUrl?: string | null;
}

/** Where an ad leads; an empty text leads nowhere. */
export const adLink = ({ appUrl, url }: AdPositionItem): string => appUrl ?? url ?? "";

/** Products under a title of their own; `id` is the category that holds them all. */
export interface ProductSet {
  id: number;
  name: string;
  products?: ProductSummary[] | null;
}

export interface HomeNavigationItem {
  name: string;
  /** The picture's address. */
  img: string;
}
