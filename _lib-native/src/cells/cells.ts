import { getDefaultStore } from "jotai";

/** The one store of state cells, for code that runs outside screens. */
export const cells = getDefaultStore();
