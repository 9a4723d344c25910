import { useStillOpen, type ApiEnvelope } from "lib-native";
import { useState } from "react";

import type { InstalmentTable } from "../../../store/productRecords";

/** One page's own instalment table; without one its product has no price yet. */
export function useInstalmentTable(
  productId: number,
  dispatchItemAging: (product: {
    productId: number;
  }) => Promise<ApiEnvelope<InstalmentTable | null | undefined>>,
) {
  const isOpen = useStillOpen();
  const [table, setTable] = useState<InstalmentTable>();
  const [failed, setFailed] = useState(false);

  const load = async () => {
    setFailed(false);
    try {
      const { payload } = await dispatchItemAging({ productId });
      if (isOpen()) setTable(payload ?? {});
    } catch {
      // The request layer has told the person what failed on its way.
      if (isOpen()) setFailed(true);
    }
  };

  return { table, failed, load };
}
