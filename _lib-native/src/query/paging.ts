import type { ApiEnvelope } from "../request/createHttpClient";

/** The paging block of a reply; its numbers may arrive as text. */
export interface PageInfo {
  size?: number | string;
  number?: number | string;
  totalElements?: number | string;
  totalPages?: number | string;
}

export interface Paged<Item> {
  content: Item[];
  page: PageInfo;
}

const whole = (value: number | string | undefined) => parseInt(String(value ?? 0), 10);

/** The number of the page behind the last one that was fetched. */
export function getNextPageNumber(
  lastPage?: ApiEnvelope<{ page?: PageInfo } | null>,
): number | undefined {
  const page = lastPage?.payload?.page;
  if (!page) return undefined;
  const number = whole(page.number);
  const totalPages = whole(page.totalPages);
  return totalPages !== 0 && number < totalPages - 1 ? number + 1 : undefined;
}
