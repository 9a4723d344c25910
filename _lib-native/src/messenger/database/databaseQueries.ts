import type { Query } from "@tanstack/react-query";

import { keepRows } from "./keepRows";

/**
 * For every query that reads the phone's own database. It runs without a network, and starts anew when
 * another database has been opened.
 */
export const onPhone = { networkMode: "always", structuralSharing: keepRows } as const;

export const readsDatabase = ({ options }: Query) => options.networkMode === onPhone.networkMode;
