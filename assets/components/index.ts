// Written by `npm run pictures` from the SVG files beside it.
import type { ImageSourcePropType as Picture } from "react-native";

export const componentsPictures = {
  /** Follows the mark of a title that leads on. */
  arrowRight: require("./arrow-right.png") as Picture,
  /** A check box that is ticked. */
  checked: require("./checked.png") as Picture,
  /** Empties a text field. */
  clear: require("./clear.png") as Picture,
  /** Closes a sheet, which is white. */
  close: require("./close.png") as Picture,
  /** Leads back, on the coloured bar at the top of a page. */
  home_back: require("./home_back.png") as Picture,
  /** The coin in the middle of a loading page. */
  loadingCoin: require("./loading-coin.png") as Picture,
  /** Turns around the coin while a page loads. */
  loadingRing: require("./loading-ring.png") as Picture,
  /** Turns before the label of a busy button, whatever the button's colour. */
  loading: require("./loading.png") as Picture,
  /** A stepper that is at its least. */
  minusDisabled: require("./minus-disabled.png") as Picture,
  /** One less, in a stepper. */
  minus: require("./minus.png") as Picture,
  /** One more, in a stepper. */
  plus: require("./plus.png") as Picture,
  /** A check box that is not ticked. */
  unChecked: require("./un-checked.png") as Picture,
};
