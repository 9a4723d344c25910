import type { Area } from "../../handlers";
import { comments } from "./comments";
import { films } from "./films";
import { items } from "./items";
import { Opinions } from "./opinions";
import { seeds } from "./seeds";
import { statistics } from "./statistics";
import { unlocking } from "./unlocking";
import { works } from "./works";

/** What people think and say of what they watch. */
const opinions: Area = (world) => {
  const shared = new Opinions(world);
  seeds(world, shared);
  return { ...statistics(world, shared), ...comments(world, shared), ...works(world, shared) };
};

/** Short dramas, and members' shorts among them. */
export const webSeries: Area[] = [films, items, unlocking, opinions];
