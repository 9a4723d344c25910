import type { Area } from "../../handlers";

/** Cash draws, bank cards, and the bills that are paid back. */
export const draws: Area[] = [];
