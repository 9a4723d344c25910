import type { Area } from "../../handlers";

/** Members' short films. */
export const shorts: Area[] = [];
