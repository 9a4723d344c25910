import { atom, useSetAtom, useStore } from "jotai";
import { useEffect, useEffectEvent } from "react";

import { billIndex, billView } from "../../../store/actions/billList";
import type { RequestAction } from "../../../store/createAction";
import type { BillIndexInfo, BillMonthView, ShownBill } from "./billRecords";

/** The bill that is due now, as it stands after a slip; nothing where the servers did not tell. */
const afterProofAtom = atom<{ bill?: ShownBill }>({});

/** Hears of that bill whenever a slip has, or may have, changed it. */
export function useBillAfterProof(take: (bill?: ShownBill) => void): void {
  const store = useStore();
  const tell = useEffectEvent(() => take(store.get(afterProofAtom).bill));
  useEffect(() => store.sub(afterProofAtom, () => tell()), [store]);
}

interface Actions {
  billIndex: () => ReturnType<RequestAction<BillIndexInfo | null>>;
  billView: (of: { month?: string }) => ReturnType<RequestAction<BillMonthView | null>>;
}

/** What a page that reads or refreshes the bills is bound to. */
export const billActions = {
  billIndex: () => billIndex<BillIndexInfo>(),
  billView: (of: { month?: string }) => billView<BillMonthView>(of),
};

/**
 * Asks for the bill that is due now, which a slip has changed. After a refused one the pages begin
 * anew, each with what it was opened for.
 */
export function useRefreshBills({ billIndex, billView }: Actions) {
  const tell = useSetAtom(afterProofAtom);

  const load = async (): Promise<ShownBill | undefined> => {
    const month = (await billIndex()).payload?.defaultMonth;
    return month ? { month, view: (await billView({ month })).payload } : undefined;
  };
  // The request layer has told the person what failed on its way.
  return async (refused = false): Promise<void> =>
    tell({ bill: refused ? undefined : await load().catch(() => undefined) });
}
