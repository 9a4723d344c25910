import { atom, useAtomValue } from "jotai";

import { cells } from "../../cells/cells";

const connectionsAtom = atom(0);

export const countConnection = () => cells.set(connectionsAtom, (count) => count + 1);

/** Rises whenever the chat server has been reached: what was asked offline can be asked again. */
export const useConnections = () => useAtomValue(connectionsAtom);
