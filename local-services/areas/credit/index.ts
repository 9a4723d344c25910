import type { Area } from "../../handlers";
import { dividends } from "./dividends";
import { limits } from "./limits";
import { materials } from "./materials";
import { memberCards } from "./memberCards";
import { seeds } from "./seeds";
import { tabSeeds } from "./tabSeeds";
import { verification } from "./verification";

/** Identity verification, the credit limit and the member cards. */
export const credit: Area[] = [
  verification,
  memberCards,
  limits,
  materials,
  dividends,
  seeds,
  tabSeeds,
];
