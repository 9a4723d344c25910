import { atom, useAtomValue } from "jotai";
import { cells, strings, type Records } from "lib-native";

/** Rises with each slip that may have arrived: the bills that a page shows are out of date then. */
const drawProofsAtom = atom(0);

export const useDrawProofs = () => useAtomValue(drawProofsAtom);

export const countDrawProof = () => cells.set(drawProofsAtom, (count) => count + 1);

/** Tells whether a slip or a coupon for draws has arrived. */
export const drawBillRecords: Records = {
  title: () => strings("withdraw_repaytype_REPAYMENT"),
  forget: countDrawProof,
};
