// Written by `npm run pictures` from the SVG files beside it.
import { sharp } from "../sharp";

export const ordersPictures = {
  /** Before the app's name, on the coloured bar at the top. */
  cart_logo: sharp(require("./cart_logo.png"), 3),
  /** Before the number of a favourite product. */
  collect: sharp(require("./collect.png"), 3),
  /** The contact page. */
  customer_service: sharp(require("./customer_service.png"), 3),
  /** The transfer slip has arrived. */
  duis: sharp(require("./duis.png"), 3),
  /** The cart is empty. */
  empty_cart: sharp(require("./empty_cart.png"), 3),
  /** Opens the shop's page outside the app. */
  facebook: sharp(require("./facebook.png"), 3),
  /** Chooses products to remove, on the coloured bar at the top. */
  manage: sharp(require("./manage.png"), 3),
  /** No favourite products. */
  no_favourites: sharp(require("./no_favourites.png"), 3),
  /** No orders in this state. */
  no_orders: sharp(require("./no_orders.png"), 3),
  /** The order is placed. */
  settle_success: sharp(require("./settle_success.png"), 3),
};
