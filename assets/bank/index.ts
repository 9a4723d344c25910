// Written by `npm run pictures` from the SVG files beside it.
import { sharp } from "../sharp";

/**
 * Each key is the name of its PNG without the extension, so `scb` comes from `./scb.png`. The
 * paths are spelled out one by one because Metro resolves `require` while bundling and cannot
 * follow a name put together at run time. A key that is not listed gives undefined, so a lookup by
 * a bank's name from data needs a fallback.
 */
export const bankPictures = {
  baac: sharp(require("./baac.png"), 3),
  bangkokbank: sharp(require("./bangkokbank.png"), 3),
  cimb: sharp(require("./cimb.png"), 3),
  citigroup: sharp(require("./citigroup.png"), 3),
  ghbank: sharp(require("./ghbank.png"), 3),
  gsb: sharp(require("./gsb.png"), 3),
  ibank_bank: sharp(require("./ibank_bank.png"), 3),
  icbc: sharp(require("./icbc.png"), 3),
  kasikornbank: sharp(require("./kasikornbank.png"), 3),
  kkpfg: sharp(require("./kkpfg.png"), 3),
  krungsri: sharp(require("./krungsri.png"), 3),
  krungthai: sharp(require("./krungthai.png"), 3),
  lhbank: sharp(require("./lhbank.png"), 3),
  mizuhogroup: sharp(require("./mizuhogroup.png"), 3),
  sc: sharp(require("./sc.png"), 3),
  scb: sharp(require("./scb.png"), 3),
  smbc: sharp(require("./smbc.png"), 3),
  thaicreditbank: sharp(require("./thaicreditbank.png"), 3),
  tisco: sharp(require("./tisco.png"), 3),
  ttbbank: sharp(require("./ttbbank.png"), 3),
  uobgroup: sharp(require("./uobgroup.png"), 3),
};
