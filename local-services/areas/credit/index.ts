import type { Area } from "../../handlers";
import { cardLottery } from "./cardLottery";
import { dividends } from "./dividends";
import { seeds } from "./seeds";
import { verification } from "./verification";

/** Identity verification, the credit limit and the member cards. */
export const credit: Area[] = [verification, cardLottery, dividends, seeds];
