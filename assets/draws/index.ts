// Written by `npm run pictures` from the SVG files beside it.
import { isZh } from "lib-native";

import { sharp } from "../sharp";

export const drawsPictures = {
  /** Draw level A, 5 of 6. */
  level_a: sharp(require("./level_a.png"), 2),
  /** Draw level B, 4 of 6. */
  level_b: sharp(require("./level_b.png"), 2),
  /** Draw level C, 3 of 6. */
  level_c: sharp(require("./level_c.png"), 2),
  /** Draw level D, 2 of 6. */
  level_d: sharp(require("./level_d.png"), 2),
  /** Draw level E, 1 of 6. */
  level_e: sharp(require("./level_e.png"), 2),
  /** Draw level S, 6 of 6. */
  level_s: sharp(require("./level_s.png"), 2),
  /** The credit limit has been raised. */
  no_reward: sharp(isZh ? require("./no_reward-zh.png") : require("./no_reward.png"), 2),
  /** A small reward waits for whoever raises the limit. */
  remind_100: sharp(isZh ? require("./remind_100-zh.png") : require("./remind_100.png"), 2),
  /** A large reward waits for whoever raises the limit. */
  remind_400: sharp(isZh ? require("./remind_400-zh.png") : require("./remind_400.png"), 2),
  /** After a draw: what paying back on time brings. */
  repayment_attention: sharp(
    isZh ? require("./repayment_attention-zh.png") : require("./repayment_attention.png"),
    2,
  ),
  /** The credit limit has been raised, with a large reward. */
  reward_100: sharp(isZh ? require("./reward_100-zh.png") : require("./reward_100.png"), 2),
  /** The credit limit has been raised, with a small reward. */
  reward_50: sharp(isZh ? require("./reward_50-zh.png") : require("./reward_50.png"), 2),
};
