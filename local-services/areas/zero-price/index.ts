import type { Area } from "../../handlers";

/** Goods for nothing. */
export const zeroPrice: Area[] = [];
