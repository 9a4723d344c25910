/*
 * Builds the invitation area for a world: one Inviters and one Withdrawals are made first and
 * handed on to the seeds, the friends who come by themselves and the route groups, so that what
 * one of them changes, such as a joined challenge, is seen by the others.
 */
import type { Area } from "../../handlers";
import { account } from "./account";
import { friendsComeByThemselves } from "./friends";
import { exchanges } from "./exchanges";
import { Inviters } from "./inviters";
import { levels } from "./levels";
import { seedInvitations } from "./seeds";
import { shortLinks } from "./shortLinks";
import { payouts, Withdrawals } from "./withdrawals";

/** Rewards for inviting friends, and what they are exchanged for. */
const rewards: Area = (world) => {
  const inviters = new Inviters(world);
  const withdrawals = new Withdrawals(world);
  seedInvitations(world, inviters, withdrawals);
  const lookForFriends = friendsComeByThemselves(world, inviters);
  return {
    ...account(world, inviters, lookForFriends),
    ...levels(inviters),
    ...exchanges(world, inviters),
    ...payouts(world, inviters, withdrawals),
    ...shortLinks(world, inviters),
  };
};

export const invitations: Area[] = [rewards];
