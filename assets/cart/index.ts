// Written by `npm run pictures` from the SVG files beside it.
import { sharp } from "../sharp";

export const cartPictures = {
  /** Before the app's name, on the coloured bar at the top. */
  cart_logo: sharp(require("./cart_logo.png"), 3),
  /** The cart is empty. */
  empty: sharp(require("./empty.png"), 3),
  /** Chooses products to remove, on the coloured bar at the top. */
  manage: sharp(require("./manage.png"), 3),
};
