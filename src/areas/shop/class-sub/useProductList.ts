import { recordsOf, useRetry, type ApiEnvelope, type Retry } from "lib-native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import type { ProductListPage, ProductSummary } from "../../../store/productRecords";

export interface ListPlace {
  /** Absent until an order is chosen, where the list's first request names none. */
  orderType?: string;
  /** From 1. */
  pageNumber: number;
}

interface ShownList extends ListPlace {
  /** Tells a list that began anew from the one before. */
  question: number;
  items: ProductSummary[];
  totalPages: number;
}

export interface ProductList {
  /** Nothing until the first page has arrived. */
  shown?: ShownList;
  /** The first page did not get through, or takes long. */
  onRetry?: Retry;
  /** Another first page is on its way, over the list that still stands. */
  sorting: boolean;
  loading: boolean;
  /** The next page did not get through, and can be asked for again. */
  stuck: boolean;
  sort: (orderType?: string) => void;
  loadRecommend: () => void;
}

type Ask = (place: ListPlace) => Promise<ApiEnvelope<ProductListPage | null>>;

const idle = { failed: false, sorting: false, loading: false, stuck: false };

/**
 * A list of products that is sorted from its first page on and grows page by page. `ask` puts in what
 * else it is asked for, as that stands when the request leaves. What an older question brings after a
 * newer one has been asked is dropped.
 */
export function useProductList(ask: Ask, firstOrder?: string): ProductList {
  const [shown, setShown] = useState<ShownList>();
  const [state, setState] = useState({ ...idle, sorting: true });
  const question = useRef(0);
  /** One page at a time: a next page that came after a new first one would undo the sorting. */
  const asking = useRef(false);

  const begin = (orderType?: string) => {
    const mine = ++question.current;
    asking.current = true;
    ask({ orderType, pageNumber: 1 }).then(
      ({ payload }) => {
        if (mine !== question.current) return;
        asking.current = false;
        setShown({
          question: mine,
          orderType,
          pageNumber: 1,
          items: recordsOf(payload?.content),
          totalPages: Number(payload?.totalPages ?? 0),
        });
        setState(idle);
      },
      () => {
        if (mine !== question.current) return;
        asking.current = false;
        setState({ ...idle, failed: true });
      },
    );
  };

  const loadRecommend = async () => {
    if (!shown || asking.current || shown.pageNumber >= shown.totalPages) return;
    const mine = question.current;
    const pageNumber = shown.pageNumber + 1;
    asking.current = true;
    setState({ ...idle, loading: true });
    try {
      const { payload } = await ask({ orderType: shown.orderType, pageNumber });
      if (mine !== question.current) return;
      setShown({
        ...shown,
        pageNumber,
        items: [...shown.items, ...recordsOf(payload?.content)],
        // A refused page is the last one, until the list begins anew.
        totalPages: payload?.content ? Number(payload.totalPages ?? 0) : pageNumber,
      });
      setState(idle);
    } catch {
      if (mine === question.current) setState({ ...idle, stuck: true });
    } finally {
      if (mine === question.current) asking.current = false;
    }
  };

  const open = useEffectEvent(() => begin(firstOrder));
  useEffect(() => open(), []);

  const sort = (orderType = shown?.orderType ?? firstOrder) => {
    setState({ ...idle, sorting: true });
    begin(orderType);
  };
  const onRetry = useRetry({ data: shown, isError: state.failed, refetch: () => sort() });

  return {
    ...state,
    onRetry,
    shown,
    sort,
    loadRecommend: () => void loadRecommend(),
  };
}
