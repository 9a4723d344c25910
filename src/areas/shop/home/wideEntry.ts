import { StyleSheet } from "react-native";

import { fitImageWidth } from "../../../components";

/** The look of an entry that takes the width of the page. */
export const wideEntry = StyleSheet.create({
  place: { marginTop: 10, marginBottom: 12, marginHorizontal: 10 },
  picture: fitImageWidth(752, 320, 0.95),
});
