import type { RouteTable } from "./route";

export const walletRoutes = {} satisfies RouteTable;
