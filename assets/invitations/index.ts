// Written by `npm run pictures` from the SVG files beside it.
import { isZh } from "lib-native";

import { sharp } from "../sharp";

export const invitationsPictures = {
  /** The bank account that commission goes to. */
  bank: sharp(require("./bank.png"), 3),
  /** Stands before news about a reward. */
  horn: sharp(require("./horn.png"), 3),
  /** Commission that is withdrawn. */
  money: sharp(require("./money.png"), 3),
  /** Invites friends, at 15 baht for each. */
  poster_15: sharp(isZh ? require("./poster_15-zh.png") : require("./poster_15.png"), 2),
  /** Invites friends, at 2 baht for each. */
  poster_2: sharp(isZh ? require("./poster_2-zh.png") : require("./poster_2.png"), 2),
  /** Invites friends, at 2 baht for each, while a promotion runs. */
  poster_2_promotion: sharp(
    isZh ? require("./poster_2_promotion-zh.png") : require("./poster_2_promotion.png"),
    2,
  ),
  /** Invites friends, at 3 baht for each. */
  poster_3: sharp(isZh ? require("./poster_3-zh.png") : require("./poster_3.png"), 2),
  /** Invites friends, at 4 baht for each. */
  poster_4: sharp(isZh ? require("./poster_4-zh.png") : require("./poster_4.png"), 2),
  /** Invites friends, at 5 baht for each. */
  poster_5: sharp(isZh ? require("./poster_5-zh.png") : require("./poster_5.png"), 2),
  /** Invites friends while the campaign of 11 November runs. */
  poster_double11: sharp(
    isZh ? require("./poster_double11-zh.png") : require("./poster_double11.png"),
    2,
  ),
  /** Invites friends, whatever they bring at the time. */
  poster_new: sharp(isZh ? require("./poster_new-zh.png") : require("./poster_new.png"), 2),
  /** Above the commission that can be spent: what it buys. Stands on the primary colour. */
  spend_bonus: sharp(require("./spend_bonus.png"), 2),
};
