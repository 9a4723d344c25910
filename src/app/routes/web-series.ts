import type { RouteTable } from "./route";

export const webSeriesRoutes = {} satisfies RouteTable;
