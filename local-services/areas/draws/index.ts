import type { Area } from "../../handlers";
import { afterDraws } from "./afterDraws";
import { bankCards } from "./bankCards";
import { DrawBook } from "./drawBook";
import { DrawDesk } from "./drawDesk";
import { drawing } from "./drawing";
import { moments } from "./moments";
import { seedDraws } from "./seeds";

/** Cash on credit, and the bank accounts that it is paid to. */
const cash: Area = (world) => {
  const book = new DrawBook(world);
  const desk = new DrawDesk();
  const handlers = {
    ...drawing(world, book, desk),
    ...bankCards(world),
    ...afterDraws(world, desk),
    ...moments,
  };
  seedDraws(world, book, desk);
  return handlers;
};

export const draws: Area[] = [cash];
