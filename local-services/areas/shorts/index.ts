import type { Area } from "../../handlers";
import { covers } from "./covers";

/** Members' short films. */
export const shorts: Area[] = [covers];
