/*
 * Draws the theater's back arrow and handles three ways of leaving: the arrow, the device's back
 * button and the browser's back. All three note the episode in the history first. They differ in
 * what follows: the arrow also moves the feed to this episode, and the browser case leaves the
 * navigation to the browser.
 */
import AntDesign from "@expo/vector-icons/AntDesign";
import { useAtomValue } from "jotai";
import { Pressable, StyleSheet } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { useBackButton } from "../../navigation/useBackButton";
import { useBrowserBack } from "../../navigation/useBrowserBack";
import { syncRecommendWebShorts } from "../recommended";
import { descriptionEpisodesBottomSheetAtom, useTheaterProps } from "../theaterState";
import { FILM_SHADE } from "../player/filmShade";
import { isSeries } from "../webShorts";
import { useLeaveTheater, useRecordLeaving } from "./useLeaveTheater";

/** The way back, with the episode that is on. It takes the feed along, which the back button does not. */
export function TheaterRenderHeader() {
  const item = useTheaterProps().data;
  const { colors, dark } = useTheme();
  const { visible: choosing } = useAtomValue(descriptionEpisodesBottomSheetAtom);
  const leave = useLeaveTheater();
  const record = useRecordLeaving();

  // Registered before the early return below, so the back button is handled even while the arrow
  // is hidden by the sheet or no item is there.
  useBackButton(() => {
    record();
    leave();
  });
  useBrowserBack(record);

  // In a low window the sheet's own buttons lie there.
  if (!item || choosing) return null;
  const color = dark ? colors.primary : colors.surface;
  // Recording comes first, as it reads the episode from the theater's state at that moment. The
  // sync hands the feed the same position: leaving series 8 at episode 3 passes 8 and 3.
  const back = () => {
    record();
    syncRecommendWebShorts(item.id, item.lastWebisode);
    leave();
  };

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={ownText("back")}
      hitSlop={10}
      style={styles.row}
      onPress={back}
    >
      <AntDesign name="left" size={18} color={color} />
      {isSeries(item) && (
        <Text style={[styles.text, { color }]}>{message("g1iblW", { 0: item.lastWebisode })}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    position: "absolute",
    top: 50,
    left: 10,
    height: 30,
    paddingHorizontal: 8,
    borderRadius: 15,
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    backgroundColor: FILM_SHADE,
  },
  text: { fontSize: 18, lineHeight: 30 },
});
