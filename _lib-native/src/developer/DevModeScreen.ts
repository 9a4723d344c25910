import { lazy } from "react";

export const DevMode = lazy(() =>
  import("./DevMode").then((module) => ({ default: module.DevMode })),
);
