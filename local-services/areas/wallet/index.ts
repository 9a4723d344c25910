/*
 * Puts the wallet's areas into one list and builds the one that needs wiring. A single RedPackets
 * is made per world and handed to the townspeople, the past and the requests, and transfers use
 * its purses, so they work on the same state.
 */
import type { Area } from "../../handlers";
import { balance } from "./balance";
import { gift } from "./gift";
import { packetPast } from "./packetPast";
import { packetRequests } from "./packetRequests";
import { recharges } from "./recharges";
import { RedPackets } from "./redPackets";
import { seeds } from "./seeds";
import { statement } from "./statement";
import { townspeople } from "./townspeople";
import { transfers } from "./transfers";

/** What goes from one purse to another. */
const purses: Area = (world) => {
  const packets = new RedPackets(world);
  townspeople(world, packets);
  packetPast(world, packets);
  return { ...packetRequests(world, packets), ...transfers(world, packets.purses) };
};

/** Coins and red packets. */
export const wallet: Area[] = [balance, statement, recharges, gift, purses, seeds];
