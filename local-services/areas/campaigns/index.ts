import type { Area } from "../../handlers";
import { freeCoupons } from "./freeCoupons";

/** Prize draws, coupons and the annual bill. */
export const campaigns: Area[] = [freeCoupons];
