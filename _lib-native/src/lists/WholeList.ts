import { loadable } from "../guards/loadable";

/**
 * Rows that come all at once, thousands of them: it draws those around the window, and scrolls by
 * itself. Give it the room that it fills, and what scrolls along as its header and footer; never a
 * scroll view around it. Rows are reused: their pictures need a `recyclingKey`, and they keep no state.
 * The recycling loads with the first page that has such a list.
 */
export const WholeList = loadable(() =>
  import("./RecycledRows").then((module) => ({ default: module.RecycledRows })),
);
