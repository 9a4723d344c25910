// Written by `npm run pictures` from the SVG files beside it.
import { sharp } from "../sharp";

export const invitationsPictures = {
  /** Stands before news about a reward. */
  horn: sharp(require("./horn.png"), 3),
};
