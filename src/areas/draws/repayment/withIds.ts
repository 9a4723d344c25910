import type { Id } from "./repaymentRecords";

/** The bills that a page is for: a list, or, from a link, their numbers joined by commas. */
export const joinedIds = (ids: Id[] | Id | undefined): string =>
  [ids ?? []]
    .flat()
    .flatMap((id) => String(id).split(","))
    .map((id) => id.trim())
    .filter(Boolean)
    .join(",");
