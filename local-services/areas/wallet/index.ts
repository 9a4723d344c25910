import type { Area } from "../../handlers";

/** Coins and red packets. */
export const wallet: Area[] = [];
