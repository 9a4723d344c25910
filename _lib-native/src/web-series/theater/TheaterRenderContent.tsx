/*
 * Lays the origin, title and description of the current film over the theater's stage, and hides
 * them when the shared content switch is off. A series gets a short episode line with a link that
 * opens the sheet on its description; a single short shows its text in place.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { cells } from "../../cells/cells";
import { message } from "../../i18n/texts";
import { episodeLine, ShortDescription } from "../feed/RecommendRenderDescription";
import { FilmTitle, ForwardedFrom, overlayStyles } from "../feed/overlay";
import { useVideoContentShow } from "../feedCells";
import { descriptionEpisodesBottomSheetAtom } from "../theaterState";
import { isSeries, type WebShorts } from "../webShorts";

/** What the theater's film is called and about. */
export function TheaterRenderContent({ webSeries }: { webSeries?: WebShorts }) {
  const shown = useVideoContentShow();
  if (!webSeries) return null;
  if (!shown) return <View />;
  return (
    <View pointerEvents="box-none" style={[overlayStyles.block, overlayStyles.inTheater]}>
      <ForwardedFrom item={webSeries} />
      <FilmTitle item={webSeries} />
      <TheaterRenderDescription webSeries={webSeries} />
    </View>
  );
}

/**
 * Writes the atom from outside React; the sheet is subscribed to it and appears by itself.
 */
const openDescription = () =>
  cells.set(descriptionEpisodesBottomSheetAtom, { visible: true, sheetValue: "description" });

/**
 * The link belongs to series alone because the theater mounts the sheet for nothing else; on a
 * short it would open nothing.
 */
const TheaterRenderDescription = ({ webSeries }: { webSeries: WebShorts }) =>
  isSeries(webSeries) ? (
    <View style={styles.row}>
      <Text numberOfLines={2} style={[overlayStyles.description, styles.text]}>
        {episodeLine(webSeries)}
      </Text>
      <Text accessibilityRole="button" style={overlayStyles.link} onPress={openDescription}>
        {message("ZGJI/7")}
      </Text>
    </View>
  ) : (
    <ShortDescription text={webSeries.description} />
  );

/**
 * The undefined width overrides one that the shared description style may set, so that the text
 * shrinks and the link keeps its place beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-end", gap: 4, maxWidth: "84%" },
  text: { width: undefined, flexShrink: 1 },
});
