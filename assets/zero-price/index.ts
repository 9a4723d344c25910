// Written by `npm run pictures` from the SVG files beside it.
import { isZh } from "lib-native";

import { sharp } from "../sharp";

export const zeroPricePictures = {
  /** Opens the page of products that cost nothing. */
  ZeroYuanPurchase_title: sharp(
    isZh ? require("./ZeroYuanPurchase_title-zh.png") : require("./ZeroYuanPurchase_title.png"),
    2,
  ),
  /** Names the way back on the last button of a new order. */
  backIndex: sharp(isZh ? require("./backIndex-zh.png") : require("./backIndex.png"), 3),
  /** The whole page before an order for nothing: a see-through window for the product, a button painted below. */
  step1: sharp(isZh ? require("./step1-zh.png") : require("./step1.png"), 2),
  /** The whole page of a new order for nothing: a window for the product, room for the amounts, three buttons. */
  step2: sharp(isZh ? require("./step2-zh.png") : require("./step2.png"), 2),
  /** How many friends it takes: room for two lines at the top, a button to share below. */
  step3: sharp(isZh ? require("./step3-zh.png") : require("./step3.png"), 2),
  /** Frames the product of an order for nothing; its name stands on the ribbon. */
  step4: sharp(isZh ? require("./step4-zh.png") : require("./step4.png"), 2),
  /** Under the text that asks for more friends. */
  step_4_button: sharp(require("./step_4_button.png"), 2),
};
