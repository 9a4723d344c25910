import { useQueryClient, type InfiniteData } from "@tanstack/react-query";
import { useRef, useState } from "react";

import { onMemberLeft } from "../user/currentUser";

interface FirstPageRefresh {
  refreshing: boolean;
  refresh: () => Promise<void>;
}

/** Begins a list anew once its first page is there; until then, and without it, all rows stay. */
export function useFirstPageRefresh<Page>(
  key: string,
  loadFirst: () => Promise<Page>,
): FirstPageRefresh {
  const client = useQueryClient();
  const [refreshing, setRefreshing] = useState(false);
  const newest = useRef(0);
  const queryKey = [key];

  const refresh = async () => {
    const turn = ++newest.current;
    setRefreshing(true);
    let isForeign = false;
    const stopWatching = onMemberLeft(() => (isForeign = true));
    try {
      const first = await loadFirst();
      // An older answer must not come back over a newer one.
      if (turn !== newest.current) return;
      if (!isForeign) await client.cancelQueries({ queryKey });
      // What one member keeps is not for the next one to see.
      if (isForeign) return;
      client.setQueryData<InfiniteData<Page, number>>(queryKey, {
        pages: [first],
        pageParams: [0],
      });
    } catch {
      // The request layer has told the person, and the list is as good as it was.
    } finally {
      stopWatching();
      if (turn === newest.current) setRefreshing(false);
    }
  };

  return { refreshing, refresh };
}
