import type { Area } from "../../handlers";
import { covers } from "./covers";
import { heavyFilms } from "./heavyFilms";
import { publishing } from "./publishing";

/** Members' short films. */
export const shorts: Area[] = [covers, publishing, heavyFilms];
