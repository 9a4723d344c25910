import type { Area } from "../../handlers";

/** Prize draws, coupons and the annual bill. */
export const campaigns: Area[] = [];
