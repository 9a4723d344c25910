import { atom, useAtomValue } from "jotai";

import { cells } from "../../cells/cells";
import type { Store } from "./store";

/** Holds the open database of the member; there is a holder before any database is open. */
export interface RealmHolder {
  name?: string;
  realm?: Store;
}

const realmAtom = atom<RealmHolder>({});

export const getRealmData = () => cells.get(realmAtom);
export const setRealmData = (next: RealmHolder | ((holder: RealmHolder) => RealmHolder)) =>
  cells.set(realmAtom, next);

export const useRealm = () => useAtomValue(realmAtom);
