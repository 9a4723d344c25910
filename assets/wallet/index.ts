// Written by `npm run pictures` from the SVG files beside it.
import { sharp } from "../sharp";

export const walletPictures = {
  /** Coins have reached somebody else: stands above the words that say so. */
  transferred: sharp(require("./transferred.png"), 3),
};
