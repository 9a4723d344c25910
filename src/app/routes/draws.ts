import type { RouteTable } from "./route";

export const drawsRoutes = {} satisfies RouteTable;
