/*
 * Puts off importing `./DevMode` and hands its named export on as `default`.
 */
import { loadable } from "../guards/loadable";

export const DevMode = loadable(() =>
  import("./DevMode").then((module) => ({ default: module.DevMode })),
);
