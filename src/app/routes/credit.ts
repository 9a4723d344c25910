import type { RouteTable } from "./route";

export const creditRoutes = {} satisfies RouteTable;
