import { useInfiniteQuery, useQueryClient, type InfiniteData } from "@tanstack/react-query";
import { useState } from "react";

import { favoriteListQueryFn, favoriteListQueryKey, type FavoritePage } from "./favoriteRequests";

const queryKey = [favoriteListQueryKey];

/** The member's favourites. A refresh keeps what is shown until the new first page is there. */
export function useFavorites() {
  const client = useQueryClient();
  const [refreshing, setRefreshing] = useState(false);
  const query = useInfiniteQuery({
    queryKey,
    initialPageParam: 0,
    queryFn: ({ pageParam }) => favoriteListQueryFn({ pageParam }),
    getNextPageParam: (last: FavoritePage) => last.nextPage,
    // A long list would ask for all its pages again.
    refetchInterval: false,
  });
  const pages = query.data?.pages ?? [];
  const isEnd = pages.some(({ hasNext }) => !hasNext);

  const refresh = async () => {
    setRefreshing(true);
    try {
      const page = await favoriteListQueryFn({});
      await client.cancelQueries({ queryKey });
      client.setQueryData<InfiniteData<FavoritePage, number>>(queryKey, {
        pages: [page],
        pageParams: [0],
      });
    } catch {
      // The client has told the person, and the list is as good as it was.
    } finally {
      setRefreshing(false);
    }
  };

  return {
    pages,
    isEnd,
    loading: query.isPending || query.isFetchingNextPage,
    failed: query.isError && !query.data,
    refreshing,
    refresh,
    retry: () => void query.refetch(),
    loadMore: () => {
      if (!isEnd && !query.isFetching) void query.fetchNextPage();
    },
  };
}
