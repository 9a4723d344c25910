/*
 * Puts one film on the stage and turns its end and its swipes into steps through the episodes.
 * Both events end in move, which changes the theater's shared item; the new episode then comes
 * back down as the webSeries prop. The sheet is a sibling of the stage and exists for series
 * alone.
 */
import { StyleSheet, View } from "react-native";

import type { Direction } from "../player/playStep";
import { FilmStage } from "../player/FilmStage";
import { nextTheaterWebisode, previousTheaterWebisode } from "../theaterState";
import { isSeries, type WebSeriesPlayItem, type WebShorts } from "../webShorts";
import { DescriptionAndEpisodesPopComponent } from "./DescriptionAndEpisodesPopComponent";
import { TheaterRenderContent } from "./TheaterRenderContent";
import { useLeaveTheater } from "./useLeaveTheater";

/** The theater's film: swipes lead through the episodes, and out at either end. */
export function TheaterWebSeriesItem({ webSeries }: { webSeries: WebShorts }) {
  const leave = useLeaveTheater();

  // Judges by the film that was played, before the step changes the state. At episode 6 of 6
  // "next" leaves, and at episode 1 "previous" does; the step itself ignores targets outside the
  // range. Without maxEpisodes the count is 1, so a lone short leaves in either direction.
  const move = (direction: Direction, played: WebSeriesPlayItem) => {
    const { currentWebisodeIndex: episode, maxEpisodes = 1 } = played;
    const isLast = direction === "next" ? episode >= maxEpisodes : episode <= 1;
    void (direction === "next" ? nextTheaterWebisode() : previousTheaterWebisode());
    if (isLast) leave();
  };

  return (
    <View style={styles.whole}>
      <View style={styles.stage}>
        <FilmStage
          item={webSeries}
          position="theater"
          least={0}
          onEnd={(played) => move("next", played)}
          onSwipe={move}
        >
          <TheaterRenderContent webSeries={webSeries} />
        </FilmStage>
      </View>
      {isSeries(webSeries) && <DescriptionAndEpisodesPopComponent item={webSeries} />}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 }, stage: { flex: 1, paddingTop: 10 } });
