import { goOnAfter } from "../../query/goOnAfter";

/** So long a logout waits for anything that it ends. */
const PATIENCE = 3000;

export const atMost = (work: Promise<unknown> | undefined) => goOnAfter(PATIENCE, work);
