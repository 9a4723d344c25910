import { useInfiniteQuery } from "@tanstack/react-query";

import { useFirstPageRefresh } from "../../lists/useFirstPageRefresh";
import { favoriteListQueryFn, favoriteListQueryKey, type FavoritePage } from "./favoriteRequests";

/** The member's favourites. A refresh keeps what is shown until the new first page is there. */
export function useFavorites() {
  const first = useFirstPageRefresh(favoriteListQueryKey, () => favoriteListQueryFn({}));
  const query = useInfiniteQuery({
    queryKey: [favoriteListQueryKey],
    initialPageParam: 0,
    queryFn: ({ pageParam }) => favoriteListQueryFn({ pageParam }),
    getNextPageParam: (last: FavoritePage) => last.nextPage,
    // A long list would ask for all its pages again.
    refetchInterval: false,
  });
  const pages = query.data?.pages ?? [];
  const isEnd = pages.some(({ hasNext }) => !hasNext);

  return {
    pages,
    isEnd,
    loading: query.isPending || query.isFetchingNextPage,
    failed: query.isError && !query.data,
    ...first,
    retry: () => void query.refetch(),
    loadMore: () => {
      if (!isEnd && !query.isFetchingNextPage) void query.fetchNextPage();
    },
  };
}
