import type { RouteTable } from "./route";

export const invitationsRoutes = {} satisfies RouteTable;
