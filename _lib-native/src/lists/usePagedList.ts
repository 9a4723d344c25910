import { useInfiniteQuery, useQueryClient, type InfiniteData } from "@tanstack/react-query";

import { useRetry } from "../visit/useRetry";

/** One page as its endpoint gave it; a refused page is an empty last one. */
export interface ListPage<Item> {
  items: Item[];
  hasMore: boolean;
}

interface PagedListSettings<Item> {
  /** The question: a change of it starts a new list, and replies to the old one are dropped. */
  queryKey: readonly unknown[];
  /** The number of the first page, which differs by endpoint. */
  firstPage: number;
  load: (page: number) => Promise<ListPage<Item>>;
}

export interface PagedItems<Item> {
  items: Item[];
  /** The first page is on its way for the first time. */
  loading: boolean;
  /** The last load did not get through, or does not come; `loadMore` or `refresh` tries again. */
  failed: boolean;
  refreshing: boolean;
  loadingMore: boolean;
  hasMore: boolean;
  loadMore: () => void;
  refresh: () => void;
}

/** A list that grows page by page; `PagedList` draws it. */
export function usePagedList<Item>(settings: PagedListSettings<Item>): PagedItems<Item> {
  const { queryKey, firstPage, load } = settings;
  const client = useQueryClient();
  const query = useInfiniteQuery({
    queryKey,
    initialPageParam: firstPage,
    queryFn: ({ pageParam }) => load(pageParam),
    getNextPageParam: (last: ListPage<Item>, _pages, page: number) =>
      last.hasMore ? page + 1 : undefined,
    // A long list would ask for all its pages again.
    refetchInterval: false,
  });
  const retry = useRetry(query);
  const refresh = () => {
    client.setQueryData<InfiniteData<ListPage<Item>, number>>(
      queryKey,
      (data) => data && { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) },
    );
    void query.refetch();
  };

  return {
    items: query.data?.pages.flatMap((page) => page.items) ?? [],
    loading: query.isPending && !retry,
    failed: query.isError || !!retry,
    refreshing: query.isRefetching && !query.isFetchingNextPage,
    loadingMore: query.isFetchingNextPage,
    hasMore: query.hasNextPage,
    loadMore: () => {
      if (query.hasNextPage && !query.isFetching) void query.fetchNextPage();
    },
    refresh: retry ?? refresh,
  };
}
