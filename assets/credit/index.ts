// Written by `npm run pictures` from the SVG files beside it.
import { isZh } from "lib-native";

import { sharp } from "../sharp";

export const creditPictures = {
  /** The app's sign beside its name. */
  cart_logo: sharp(require("./cart_logo.png"), 3),
  /** The credit tab while nobody is logged in. The whole picture is one button; credit_gif_start beats on it. */
  credit_gif: sharp(isZh ? require("./credit_gif-zh.png") : require("./credit_gif.png"), 2),
  /** Beats on the picture of the credit tab while nobody is logged in. */
  credit_gif_start: sharp(
    isZh ? require("./credit_gif_start-zh.png") : require("./credit_gif_start.png"),
    2,
  ),
  /** Opens what invitation rewards can be spent on. */
  disable: sharp(isZh ? require("./disable-zh.png") : require("./disable.png"), 2),
  /** Where the face belongs, before the camera is on show. */
  face_outline: sharp(require("./face_outline.png"), 3),
  /** The reward for climbing the levels of the invitation. */
  level_reward_invite: sharp(
    isZh ? require("./level_reward_invite-zh.png") : require("./level_reward_invite.png"),
    2,
  ),
  /** The free member card, top: what it is. */
  loyalty_new_1_1: sharp(
    isZh ? require("./loyalty_new_1_1-zh.png") : require("./loyalty_new_1_1.png"),
    2,
  ),
  /** The free member card, middle: the whole picture is the button that gets it. */
  loyalty_new_1_2: sharp(
    isZh ? require("./loyalty_new_1_2-zh.png") : require("./loyalty_new_1_2.png"),
    2,
  ),
  /** The free member card, bottom: how it works. */
  loyalty_new_1_3: sharp(
    isZh ? require("./loyalty_new_1_3-zh.png") : require("./loyalty_new_1_3.png"),
    2,
  ),
  /** The reward for friends who register. */
  new_user_invite: sharp(
    isZh ? require("./new_user_invite-zh.png") : require("./new_user_invite.png"),
    2,
  ),
  /** Offers the first cash draw to new members. */
  new_user_withdrawal_image: sharp(
    isZh
      ? require("./new_user_withdrawal_image-zh.png")
      : require("./new_user_withdrawal_image.png"),
    2,
  ),
  /** What credit is good for, for members who are not verified. A still picture. */
  unauth: sharp(isZh ? require("./unauth-zh.png") : require("./unauth.png"), 2),
};
