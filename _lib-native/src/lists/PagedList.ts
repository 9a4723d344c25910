import { loadable } from "../guards/loadable";

/** The shared long list; its recycling loads with the first screen that has one. */
export const PagedList = loadable(() =>
  import("./RecycledList").then((module) => ({ default: module.RecycledList })),
);
