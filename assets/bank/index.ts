// Written by `npm run pictures` from the SVG files beside it.
import type { ImageSourcePropType as Picture } from "react-native";

export const bankPictures = {
  baac: require("./baac.png") as Picture,
  bangkokbank: require("./bangkokbank.png") as Picture,
  cimb: require("./cimb.png") as Picture,
  citigroup: require("./citigroup.png") as Picture,
  ghbank: require("./ghbank.png") as Picture,
  gsb: require("./gsb.png") as Picture,
  ibank_bank: require("./ibank_bank.png") as Picture,
  icbc: require("./icbc.png") as Picture,
  kasikornbank: require("./kasikornbank.png") as Picture,
  kkpfg: require("./kkpfg.png") as Picture,
  krungsri: require("./krungsri.png") as Picture,
  krungthai: require("./krungthai.png") as Picture,
  lhbank: require("./lhbank.png") as Picture,
  mizuhogroup: require("./mizuhogroup.png") as Picture,
  sc: require("./sc.png") as Picture,
  scb: require("./scb.png") as Picture,
  smbc: require("./smbc.png") as Picture,
  thaicreditbank: require("./thaicreditbank.png") as Picture,
  tisco: require("./tisco.png") as Picture,
  ttbbank: require("./ttbbank.png") as Picture,
  uobgroup: require("./uobgroup.png") as Picture,
};
