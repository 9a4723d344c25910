import { atom, useAtomValue, useSetAtom } from "jotai";

/** Rises with each slip that may have arrived: the bills that a page shows are out of date then. */
const drawProofsAtom = atom(0);

export const useDrawProofs = () => useAtomValue(drawProofsAtom);

export function useCountDrawProof(): () => void {
  const set = useSetAtom(drawProofsAtom);
  return () => set((count) => count + 1);
}
