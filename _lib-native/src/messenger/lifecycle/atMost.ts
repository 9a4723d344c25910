import { waitAtMost } from "../../query/waitAtMost";

/** So long a logout waits for anything that it ends. */
const PATIENCE = 3000;

export const atMost = (work: Promise<unknown> | undefined) => waitAtMost(PATIENCE, work);
