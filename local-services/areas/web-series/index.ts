import type { Area } from "../../handlers";
import { recommended } from "./recommended";

/** Short dramas. */
export const webSeries: Area[] = [recommended];
