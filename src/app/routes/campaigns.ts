import type { RouteTable } from "./route";

export const campaignRoutes = {} satisfies RouteTable;
