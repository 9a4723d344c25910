import type { Area } from "../../handlers";
import { favourites } from "./favourites";
import { products } from "./products";
import { home } from "./home";
import { questions } from "./questions";

/** The catalogue and what people find and ask there. */
export const shop: Area[] = [products, home, favourites, questions];
