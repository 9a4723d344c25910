import { atom } from "jotai";
import { cells, strings, type Records } from "lib-native";
import { useEffect, useEffectEvent } from "react";

import { billIndex, billView } from "../../../store/actions/billList";
import { legacyStore } from "../../../store/legacyStore";
import type { BillIndexInfo, BillMonthView, ShownBill } from "./billRecords";

export interface ShownBills {
  index: BillIndexInfo;
  /** The first to be shown. */
  bill: ShownBill;
  /** The servers did not show it. */
  isRefused: boolean;
}

export async function readBill(month: string) {
  const { code, payload } = await legacyStore.dispatch(billView<BillMonthView>({ month }));
  return { isRefused: code !== 0, bill: { month, view: payload } };
}

/** The bill that is due now, and what else has one. */
export async function readBills(): Promise<ShownBills | undefined> {
  const index = (await legacyStore.dispatch(billIndex<BillIndexInfo>())).payload ?? undefined;
  return index && { index, ...(await readBill(index.defaultMonth ?? "")) };
}

/** The bills as they stand after a slip; nothing where nobody knows. */
const afterProofAtom = atom<{ bills?: ShownBills }>({});

/** Hears of them whenever a slip has, or may have, changed them. */
export function useBillsAfterProof(take: (bills?: ShownBills) => void): void {
  const tell = useEffectEvent(() => take(cells.get(afterProofAtom).bills));
  useEffect(() => cells.sub(afterProofAtom, () => tell()), []);
}

export async function refreshBills(): Promise<void> {
  // The request layer has told the person what failed on its way.
  cells.set(afterProofAtom, { bills: await readBills().catch(() => undefined) });
}

/** Tells whether a slip for a month has arrived. */
export const billRecords: Records = {
  title: () => strings("member_mainMenu_myBill"),
  forget: () => cells.set(afterProofAtom, {}),
};
