/*
 * Draws the bar beneath a film: for a series a button to its episodes, and for every film a switch
 * for the texts over the picture. FilmFooter leaves it to its caller what the episodes button
 * does; RecommendRenderFooter is the form that opens the player. The switch changes shared state,
 * which RecommendRenderContent reads as well.
 */
import AntDesign from "@expo/vector-icons/AntDesign";
import FontAwesome6 from "@expo/vector-icons/FontAwesome6";
import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { closeVideoContentShow, openVideoContentShow, useVideoContentShow } from "../feedCells";
import { isSeries, type WebShorts } from "../webShorts";

/** Under the feed's film: the way to all episodes. */
export const RecommendRenderFooter = ({ webSeries }: { webSeries: WebShorts }) => (
  <FilmFooter
    webSeries={webSeries}
    onEpisodes={() =>
      navigate("WebSeriesPlayer", { id: webSeries.id, episode: webSeries.lastWebisode })
    }
  />
);

interface FilmFooterProps {
  webSeries: WebShorts;
  /**
   * Called from the episodes button, which only a series has.
   */
  onEpisodes: () => void;
}

/**
 * No-break spaces tie the dot to the words on both sides, so that the line is not parted there.
 */
const DOT = "\u00a0·\u00a0";

export function FilmFooter({ webSeries, onEpisodes }: FilmFooterProps) {
  // A missing number of episodes is written as 0. The free mark asks for exactly `true`, so an
  // unknown status adds nothing.
  const { episodes, freeStatus } = webSeries;
  // Label, icon and handler all follow this one value, and the label names what a press will do,
  // not how things stand.
  const shown = useVideoContentShow();
  return (
    <View style={styles.row}>
      {isSeries(webSeries) && (
        <Pressable accessibilityRole="button" hitSlop={6} style={styles.bar} onPress={onEpisodes}>
          <Text numberOfLines={1} style={styles.text}>
            {message("CnwoXq")}
            {DOT}
            {message("IKFquE", { 0: episodes ?? 0 })}
            {freeStatus === true && `${DOT}${message("+1Thm1")}`}
          </Text>
          <AntDesign name="up" size={14} color="white" />
        </Pressable>
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={ownText(shown ? "hideTexts" : "showTexts")}
        style={styles.switch}
        onPress={shown ? closeVideoContentShow : openVideoContentShow}
      >
        <FontAwesome6
          name={shown ? "building-circle-xmark" : "building-circle-check"}
          size={18}
          color="white"
        />
      </Pressable>
    </View>
  );
}

/**
 * The automatic left margin keeps the switch at the right edge even when there is no episodes
 * button beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", height: 44, backgroundColor: "#000" },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    width: "70%",
    height: 32,
    marginLeft: 10,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: "#121111",
  },
  text: { flexShrink: 1, color: "white" },
  switch: {
    width: 44,
    height: 44,
    marginLeft: "auto",
    marginRight: 8,
    alignItems: "center",
    justifyContent: "center",
  },
});
