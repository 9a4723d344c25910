import type { Area } from "../../handlers";
import { seeds } from "./seeds";

/** Identity verification, the credit limit and the member cards. */
export const credit: Area[] = [seeds];
