import { useDeferredValue } from "react";

/** More than a phone shows without scrolling. */
const AT_ONCE = 20;
const none: never[] = [];

/** The first rows are there before the others are drawn. From then on every change draws them all. */
export function useFirstRows<Row>(rows: Row[] | undefined): Row[] | undefined {
  const hasBegun = useDeferredValue<Row[]>(rows ?? none, none).length > 0;
  return hasBegun ? rows : rows?.slice(0, AT_ONCE);
}
