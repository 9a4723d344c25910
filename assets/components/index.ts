// Written by `npm run pictures` from the SVG files beside it.
import { sharp } from "../sharp";

export const componentsPictures = {
  /** Follows the mark of a title that leads on. */
  arrowRight: sharp(require("./arrow-right.png"), 3),
  /** A check box that is ticked. */
  checked: sharp(require("./checked.png"), 3),
  /** Empties a text field. */
  clear: sharp(require("./clear.png"), 3),
  /** Closes a sheet, which is white. */
  close: sharp(require("./close.png"), 3),
  /** Leads back, on the coloured bar at the top of a page. */
  home_back: sharp(require("./home_back.png"), 3),
  /** The coin in the middle of a loading page. */
  loadingCoin: sharp(require("./loading-coin.png"), 3),
  /** Turns around the coin while a page loads. */
  loadingRing: sharp(require("./loading-ring.png"), 3),
  /** Turns before the label of a busy button, whatever the button's colour. */
  loading: sharp(require("./loading.png"), 3),
  /** A stepper that is at its least. */
  minusDisabled: sharp(require("./minus-disabled.png"), 3),
  /** One less, in a stepper. */
  minus: sharp(require("./minus.png"), 3),
  /** One more, in a stepper. */
  plus: sharp(require("./plus.png"), 3),
  /** A check box that is not ticked. */
  unChecked: sharp(require("./un-checked.png"), 3),
};
