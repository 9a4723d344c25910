import { type ApiEnvelope, failAfter, useStillOpen } from "lib-native";
import { useRef, useState } from "react";

import type { InstalmentTable } from "../../../store/productRecords";

/** After so long without an answer, the page offers to ask again, and no press waits any more. */
const patience = 10_000;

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

  const read = async () => {
    const { payload } = await dispatchItemAging({ productId });
    const answer = payload ?? {};
    if (isOpen()) setTable(answer);
    return answer;
  };
  const ask = async () => {
    setFailed(false);
    try {
      return await failAfter(patience, read());
    } catch {
      if (isOpen()) setFailed(true);
      return undefined;
    }
  };
  const load = () => (coming.current = ask());

  /** For a press that may come before the table; one that got lost is asked for again. */
  const wait = async () => table ?? (await coming.current) ?? load();

  // An answer that comes later still counts.
  return { table, failed: failed && !table, load, wait };
}
