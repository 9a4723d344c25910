import type { RouteTable } from "./route";

export const zeroPriceRoutes = {} satisfies RouteTable;
