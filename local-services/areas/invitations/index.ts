import type { Area } from "../../handlers";
import { account } from "./account";
import { exchanges } from "./exchanges";
import { Inviters } from "./inviters";
import { levels } from "./levels";
import { seedInvitations } from "./seeds";

/** Rewards for inviting friends, and what they are exchanged for. */
const rewards: Area = (world) => {
  const inviters = new Inviters(world);
  seedInvitations(world, inviters);
  return {
    ...account(world, inviters),
    ...levels(inviters),
    ...exchanges(world, inviters),
  };
};

export const invitations: Area[] = [rewards];
