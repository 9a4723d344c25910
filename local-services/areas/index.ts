import type { Area } from "../world";
import { account } from "./account";
import { developer } from "./developer";
import { series } from "./series";
import { shop } from "./shop/shop";

/** Each area answers its own paths; a new one is added here. */
export const areas: Area[] = [account, developer, series, shop];
