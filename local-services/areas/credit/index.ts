import type { Area } from "../../handlers";

/** Identity verification, the credit limit and the member cards. */
export const credit: Area[] = [];
