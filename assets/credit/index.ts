// Written by `npm run pictures` from the SVG files beside it.
import { sharp } from "../sharp";

export const creditPictures = {
  /** Where the face belongs, before the camera is on show. */
  face_outline: sharp(require("./face_outline.png"), 3),
};
