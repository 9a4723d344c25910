import type { RouteTable } from "./route";

export const chatRoutes = {} satisfies RouteTable;
