// Written by `npm run pictures` from the SVG files beside it.
import { isZh } from "lib-native";

import { sharp } from "../sharp";

export const campaignsPictures = {
  /** Asks for a review in the store. Its three buttons begin at 55, 70 and 85 % of its height. */
  appstory_evaluate: sharp(
    isZh ? require("./appstory_evaluate-zh.png") : require("./appstory_evaluate.png"),
    2,
  ),
};
