import { useRetry, useStillOpen, type ApiEnvelope } from "lib-native";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import type { ProductDetail } from "../../../store/productRecords";

export interface ProductSource {
  productId: number;
  /** The last product that any screen has loaded. */
  itemInfo?: ProductDetail | null;
  dispatchItem: (product: {
    productId: number;
  }) => Promise<ApiEnvelope<ProductDetail | null | undefined>>;
}

/**
 * One page's own product; null when the server has none. All product pages share one place in the
 * store, so a page takes from there only newer records of its own product.
 */
export function useProductRecord(
  { productId, itemInfo, dispatchItem }: ProductSource,
  onReply?: (product: ProductDetail | null) => unknown,
) {
  const isOpen = useStillOpen();
  const [product, setProduct] = useState<ProductDetail | null>();
  const [failed, setFailed] = useState(false);
  const isAnswered = useRef(false);

  if (product?.id && itemInfo && itemInfo !== product && itemInfo.id === product.id) {
    setProduct(itemInfo);
  }

  const load = () =>
    dispatchItem({ productId }).then(
      ({ payload = null }) => {
        // The try before may be answered, too.
        if (!isOpen() || isAnswered.current) return;
        isAnswered.current = true;
        setProduct(payload);
        onReply?.(payload);
      },
      // The request layer has told the person what failed on its way.
      () => setFailed(true),
    );

  const start = useEffectEvent(load);
  useEffect(() => void start(), []);

  const onRetry = useRetry({
    data: product,
    isError: failed,
    refetch: () => {
      setFailed(false);
      void load();
    },
  });

  return { product, onRetry };
}
