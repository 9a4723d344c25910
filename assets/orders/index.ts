// Written by `npm run pictures` from the SVG files beside it.
import type { ImageSourcePropType as Picture } from "react-native";

export const ordersPictures = {
  /** Before the number of a favourite product. */
  collect: require("./collect.png") as Picture,
  /** The contact page. */
  customer_service: require("./customer_service.png") as Picture,
  /** The transfer slip has arrived. */
  duis: require("./duis.png") as Picture,
  /** Opens the shop's page outside the app. */
  facebook: require("./facebook.png") as Picture,
  /** No favourite products. */
  no_favourites: require("./no_favourites.png") as Picture,
  /** No orders in this state. */
  no_orders: require("./no_orders.png") as Picture,
  /** The order is placed. */
  settle_success: require("./settle_success.png") as Picture,
};
