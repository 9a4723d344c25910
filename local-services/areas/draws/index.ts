/*
 * Puts the whole area together for one world. The draw book, draw desk and bill desk are each
 * created once and shared by handlers and seeds, so the routes see what the seeds put in.
 */
import type { Area } from "../../handlers";
import { afterDraws } from "./afterDraws";
import { bankCards } from "./bankCards";
import { BillDesk } from "./billDesk";
import { seedBills } from "./billSeeds";
import { drawBills } from "./drawBills";
import { DrawBook } from "./drawBook";
import { DrawDesk } from "./drawDesk";
import { drawing } from "./drawing";
import { moments } from "./moments";
import { monthBills } from "./monthBills";
import { reminder } from "./reminder";
import { seedDraws } from "./seeds";

/** Cash on credit and the bank accounts that it is paid to; bills, and how they are paid back. */
const cash: Area = (world) => {
  const book = new DrawBook(world);
  const desk = new DrawDesk();
  const billDesk = new BillDesk(world);
  // Where two parts name the same route, the later one would replace the earlier without a word.
  const handlers = {
    ...drawing(world, book, desk),
    ...bankCards(world),
    ...afterDraws(world, book, desk),
    ...moments,
    ...drawBills(world, billDesk),
    ...monthBills(world, billDesk),
    ...reminder(world, billDesk),
  };
  seedDraws(world, book, desk);
  seedBills(world, book, billDesk);
  return handlers;
};

export const draws: Area[] = [cash];
