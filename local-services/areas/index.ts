import type { Area } from "../world";
import { account } from "./account";
import { developer } from "./developer";
import { files } from "./files";
import { help } from "./help";
import { login } from "./login";
import { messenger } from "./messenger";
import { cart } from "./orders/cart";
import { checkout } from "./orders/checkout";
import { orders } from "./orders/orders";
import { receivers } from "./orders/receivers";
import { pictures } from "./pictures";
import { series } from "./series";
import { favourites } from "./shop/favourites";
import { home } from "./shop/home";
import { questions } from "./shop/questions";
import { shop } from "./shop/shop";

/** Each area answers its own paths; a new one is added here. */
export const areas: Area[] = [
  account,
  developer,
  series,
  files,
  shop,
  home,
  favourites,
  questions,
  cart,
  checkout,
  orders,
  receivers,
  help,
  login,
  messenger,
  pictures,
];
