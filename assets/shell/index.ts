// Written by `npm run pictures` from the SVG files beside it.
import type { ImageSourcePropType as Picture } from "react-native";

export const shellPictures = {
  /** Opens the red-packet entries of a chat. */
  wallet: require("./wallet.png") as Picture,
};
