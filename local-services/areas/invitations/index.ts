import type { Area } from "../../handlers";

/** Rewards for inviting friends, and what they are exchanged for. */
export const invitations: Area[] = [];
