// Written by `npm run pictures` from the SVG files beside it.
import type { ImageSourcePropType as Picture } from "react-native";

export const cartPictures = {
  /** Before the app's name, on the coloured bar at the top. */
  cart_logo: require("./cart_logo.png") as Picture,
  /** The cart is empty. */
  empty: require("./empty.png") as Picture,
};
