/*
 * Contributes no routes yet, only an empty table of the shared shape.
 */
import type { RouteTable } from "./route";

export const shortsRoutes = {} satisfies RouteTable;
