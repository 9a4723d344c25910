import type { Area } from "../../handlers";
import { balance } from "./balance";
import { seeds } from "./seeds";

/** Coins and red packets. */
export const wallet: Area[] = [balance, seeds];
