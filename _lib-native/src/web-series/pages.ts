import {
  useInfiniteQuery,
  type InfiniteData,
  type UseInfiniteQueryResult,
} from "@tanstack/react-query";

import { recordsOf } from "../json/parseJson";
import { getNextPageNumber, type Paged } from "../query/paging";
import type { ApiEnvelope } from "../request/createHttpClient";
import { getUrl, type FormRecord } from "../request/formEncoding";
import { httpGet } from "../request/httpClient";

export type Page<Item> = ApiEnvelope<Paged<Item>>;
export type PagesData<Item> = InfiniteData<Page<Item>, number>;
export type Pages<Item> = UseInfiniteQueryResult<PagesData<Item>>;

interface PagesSettings {
  queryKey: readonly unknown[];
  path: string;
  query?: FormRecord;
  /** What the endpoint calls the number of the page. */
  pageName?: string;
}

/** A list that grows page by page; a refused page is an empty last one. */
export const usePages = <Item>(settings: PagesSettings): Pages<Item> => {
  const { queryKey, path, query, pageName = "page" } = settings;
  return useInfiniteQuery({
    queryKey,
    initialPageParam: 0,
    queryFn: ({ pageParam }) =>
      httpGet<Paged<Item>>(getUrl(path, { ...query, [pageName]: pageParam })),
    getNextPageParam: getNextPageNumber,
  });
};

export const itemsOf = <Item extends object>(pages: Pick<Pages<Item>, "data">): Item[] =>
  pages.data?.pages.flatMap(({ payload }) => recordsOf(payload?.content)) ?? [];

/** Nothing is asked for while something else is: its answer would join the wrong list. */
export function loadMore(pages: Pages<never> | Pages<object>): void {
  if (pages.hasNextPage && !pages.isFetching) void pages.fetchNextPage();
}
