/*
 * Shows the recommended feed with its header on top, and ties the status bar and the film sound to
 * the tab's focus. Gaining the focus runs watch; losing it runs the cleanup that watch returns.
 */
import { useFocusEffect } from "@react-navigation/native";
import { StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { setFilmSound } from "../../platform/filmSound";
import { RecommendWebSeries } from "../feed/RecommendWebSeries";
import { setLongPressBottomSheetVisible } from "../feedCells";
import { insertRecommendWebShortsHistory } from "../recommended";
import { WebSeriesHeader } from "./WebSeriesHeader";

/**
 * Stands outside the component so that its identity stays the same; a new function on each render
 * would make useFocusEffect clean up and start again.
 */
function watch() {
  StatusBar.setHidden(true);
  void setFilmSound();
  return () => {
    StatusBar.setHidden(false);
    void setLongPressBottomSheetVisible(false);
    insertRecommendWebShortsHistory().catch(() => undefined);
  };
}

/** The tab of short dramas. */
export function WebSeriesScreen() {
  const { top } = useSafeAreaInsets();
  useFocusEffect(watch);

  // The feed moves up into the inset by at most 40: an inset of 24 is covered wholly, one of 59
  // leaves 19 free.
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={[styles.feed, { marginTop: -Math.min(top, 40) }]}>
        <RecommendWebSeries />
      </View>
      <WebSeriesHeader />
    </View>
  );
}

export default WebSeriesScreen;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "#000" },
  feed: { flex: 1 },
});
