/*
 * Draws the range chips and the numbered grid of a series' episodes, and decides where a press on
 * a number leads. Numbers up to the length of webisodeList go straight to play; higher ones pass
 * through pressLocked, which asks seriesAfterPayment whether a payment has opened them meanwhile,
 * and then ends in play or in the ways to buy. play notes the episode as the current one before it
 * moves, and moves only if the bottom sheet is not showing. The chips and the grid share the row
 * arithmetic of rangesOf, rowsOf and offsetOf.
 */
import { useNavigation, useRoute } from "@react-navigation/native";
import { useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Icon, Text, useTheme, type MD3Theme } from "react-native-paper";

import { cells } from "../../cells/cells";
import { Spinner } from "../../components/Spinner";
import { staysPressed } from "../../components/staysPressed";
import { ownText } from "../../i18n/ownTexts";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { useStillOpen } from "../../press/useStillOpen";
import { openBuyEpisodes } from "../feedCells";
import { recommendCurrent } from "../recommendCurrent";
import { getCurrentRecommendWebShorts } from "../recommended";
import { seriesAfterPayment } from "../seriesData";
import {
  descriptionEpisodesBottomSheetAtom,
  descriptionEpisodesBottomSheetClose,
  setCurrentTheaterProps,
} from "../theaterState";
import type { WebShorts } from "../webShorts";
import { offsetOf, rangesOf, rowsOf } from "./episodes";

interface StackRoute {
  key: string;
  name: string;
  params?: object;
  state?: { index?: number; routes: { name: string }[] };
}

/** Whether the screen beneath shows this series: then one only has to go back to it. */
function useLiesOverSeries() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return (id: string) => {
    const routes = (navigation.getState()?.routes ?? []) as StackRoute[];
    // For the first route this reads index -1, and for a key that is not found -2. Both give
    // undefined, so the answer becomes false instead of an error.
    const beneath = routes[routes.findIndex((route) => route.key === key) - 1];
    if (beneath?.name === "WebSeriesPlayer") {
      return String((beneath.params as { id?: string } | undefined)?.id) === id;
    }
    // A nested state may have no index yet, and then its first route counts. The tab's name alone
    // is not enough, since the tab can show any series, so the current one is compared as well.
    const tab = beneath?.state?.routes[beneath.state.index ?? 0]?.name;
    return tab === "WebSeries" && String(getCurrentRecommendWebShorts()?.id) === id;
  };
}

/** All episodes of a series; locked ones lead to the ways to unlock them. */
export function SelectEpisodesComponent({ item }: { item: WebShorts }) {
  const { colors } = useTheme<MD3Theme>();
  const navigation = useNavigation();
  // -1 equals no range index, so no chip looks pressed before the first tap.
  const [chosen, setChosen] = useState(-1);
  const [awaited, setAwaited] = useState<number>();
  // A ref, because pressLocked compares it after an await, where a state value would still be the
  // one from the render of the press.
  const wanted = useRef<number>(undefined);
  const stillOpen = useStillOpen();
  const grid = useRef<ScrollView>(null);
  const { leave, giveTo } = useOwnPlace();
  const liesOverSeries = useLiesOverSeries();
  // Episodes 1 to this number play at once: with ten in the list, 10 plays and 11 is locked. A
  // missing list locks all of them.
  const open = item.webisodeList?.length ?? 0;
  const id = String(item.id ?? "");

  const play = (episode: number) => {
    if (String(getCurrentRecommendWebShorts()?.id) === id) void recommendCurrent(id, episode);
    void setCurrentTheaterProps(id, episode);
    // With the sheet showing, closing it is all that is left to do; otherwise this screen has to
    // make way for the player.
    if (!cells.get(descriptionEpisodesBottomSheetAtom).visible) {
      // Going back to a player that already shows this series avoids opening a second one over it.
      if (liesOverSeries(id)) leave();
      else giveTo("WebSeriesPlayer", { id, episode });
    }
    descriptionEpisodesBottomSheetClose();
  };

  /** Right after a payment, what it has opened may still be shown as locked. */
  const pressLocked = async (episode: number) => {
    wanted.current = episode;
    setAwaited(episode);
    const now = await seriesAfterPayment(id);
    // Another one has been pressed since.
    if (wanted.current !== episode) return;
    // Only the latest press gets here, so an earlier one cannot take away its spinner. Two presses
    // on the same episode act once: the first to finish empties the ref, and the second then finds
    // no match.
    wanted.current = undefined;
    setAwaited(undefined);
    // Over a film, this is a sheet that somebody may have closed without leaving the page.
    if (!stillOpen() || !navigation.isFocused()) return;
    // No answer counts as zero episodes, so the ways to pay open. If the new list holds 20,
    // episode 12 plays and 21 still has to be bought.
    if (episode > (now?.webisodeList?.length ?? 0)) openBuyEpisodes(id);
    else play(episode);
  };

  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.ranges}
        contentContainerStyle={styles.chips}
      >
        {rangesOf(item.episodes).map(([first, last], range) => (
          <Pressable
            key={first}
            accessibilityRole="button"
            {...staysPressed(range === chosen)}
            style={styles.chip}
            onPress={() => {
              setChosen(range);
              // The chip 31 - 60 scrolls to floor(30 / 6) * 45 = 225, the top of the sixth row.
              grid.current?.scrollTo({ y: offsetOf(first), animated: true });
            }}
          >
            <Text variant="bodyLarge" style={range === chosen && styles.bold}>
              {first} - {last}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <ScrollView ref={grid} nestedScrollEnabled style={styles.grid}>
        {rowsOf(item.episodes).map((row, place) => (
          <View key={place} style={styles.row}>
            {row.map((episode) => (
              <Pressable
                key={episode}
                accessibilityRole="button"
                accessibilityLabel={
                  episode > open ? `${episode} ${ownText("locked")}` : String(episode)
                }
                hitSlop={5}
                style={[styles.cell, { backgroundColor: colors.surfaceVariant }]}
                onPress={() => (episode > open ? void pressLocked(episode) : play(episode))}
              >
                <Text>{episode}</Text>
                {episode > open && (
                  <View style={styles.lock}>
                    {episode === awaited ? (
                      <Spinner size={25} />
                    ) : (
                      <Icon source="lock" size={25} color="grey" />
                    )}
                  </View>
                )}
              </Pressable>
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The row height of 45 must equal ROW_HEIGHT in episodes.ts, or the chips scroll to the wrong
 * place. The grid's 270 shows six such rows, enough for the five rows of a full range.
 */
const styles = StyleSheet.create({
  ranges: { flexGrow: 0 },
  chips: { paddingHorizontal: 8 },
  chip: { minHeight: 44, justifyContent: "center", paddingHorizontal: 10 },
  bold: { fontWeight: "bold" },
  grid: { height: 270 },
  row: { flexDirection: "row", justifyContent: "space-evenly", height: 45, alignItems: "center" },
  cell: { width: 35, height: 35, borderRadius: 4, alignItems: "center", justifyContent: "center" },
  lock: { position: "absolute", opacity: 0.7 },
});
