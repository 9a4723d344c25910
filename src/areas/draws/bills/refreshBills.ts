import { atom, useSetAtom, useStore } from "jotai";
import { useEffect, useEffectEvent } from "react";

import { billIndex, billView } from "../../../store/actions/billList";
import type { RequestAction } from "../../../store/createAction";
import type { BillIndexInfo, BillMonthView, ShownBill } from "./billRecords";

/** The bill that is due now, as it stands after a slip. */
const billAfterProofAtom = atom<ShownBill | undefined>(undefined);

/** Hears of that bill when a slip has changed it. */
export function useBillAfterProof(take: (bill: ShownBill) => void): void {
  const store = useStore();
  const tell = useEffectEvent(() => {
    const bill = store.get(billAfterProofAtom);
    if (bill) take(bill);
  });
  useEffect(() => store.sub(billAfterProofAtom, () => tell()), [store]);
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

/** Asks for the bill that is due now, which a slip has changed. */
export function useRefreshBills({ billIndex, billView }: Actions): () => Promise<void> {
  const tell = useSetAtom(billAfterProofAtom);

  return async () => {
    const index = await billIndex();
    const month = index.payload?.defaultMonth;
    if (!month) return;
    const { payload } = await billView({ month });
    tell({ month, view: payload });
  };
}
