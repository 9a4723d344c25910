import { lazy } from "react";

import type { RecycledList } from "./RecycledList";

/** The shared long list; its recycling loads with the first screen that has one. */
export const PagedList = lazy(() =>
  import("./RecycledList").then((module) => ({ default: module.RecycledList })),
) as unknown as typeof RecycledList;
