import { useStillOpen, type ApiEnvelope } from "lib-native";
import { useRef, useState } from "react";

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

  const coming = useRef<Promise<InstalmentTable | undefined>>(undefined);

  const ask = async () => {
    setFailed(false);
    try {
      const { payload } = await dispatchItemAging({ productId });
      const answer = payload ?? {};
      if (isOpen()) setTable(answer);
      return answer;
    } catch {
      // The request layer has told the person what failed on its way.
      if (isOpen()) setFailed(true);
      return undefined;
    }
  };
  const load = () => (coming.current = ask());

  /** For a press that may come before the table; one that got lost is asked for again. */
  const wait = async () => table ?? (await coming.current) ?? load();

  return { table, failed, load, wait };
}
