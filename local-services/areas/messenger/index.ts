import type { Area } from "../../handlers";
import { people } from "./people";

/** What the messenger asks the application servers rather than the chat server. */
export const messenger: Area[] = [people];
