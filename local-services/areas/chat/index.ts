import type { Area } from "../../handlers";
import { cards } from "./cards";
import { favourites } from "./favourites";
import { life } from "./life";
import { people } from "./people";
import { reports } from "./reports";
import { said } from "./said";
import { stickers } from "./stickers";

/** What the chat asks the application servers rather than the chat server. */
export const chat: Area[] = [people, reports, said, stickers, cards, favourites, life];
