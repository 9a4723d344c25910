import type { Area } from "../../handlers";

/** What the members of the start differ in before any area adds to it. */
export const seeds: Area = (world) => {
  world.seeds.add("0811111111", "shop and chat, nothing on credit");
  world.seeds.add("0822222222", "verified, with the credit features");
  world.seeds.add("0833333333", "short dramas, not yet verified");
  world.seeds.add("0844444444", "a number so long unused that it may register anew");
  return {};
};
