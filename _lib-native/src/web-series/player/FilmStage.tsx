/*
 * Puts together one film, its gestures and the layers over it, all inside one view that moves with
 * the finger. The player and the swipes both report to a single step function, which passes the
 * film played on to the owner's callbacks. History and views are written through one record
 * function, which the player uses too.
 */
import { useEffect, useRef, type ReactNode } from "react";
import { Animated, StyleSheet, View } from "react-native";

import { keepDrags } from "../../platform/keepDrags";
import { ShortsRightPanel } from "../panel/ShortsRightPanel";
import { videoRecordCallback, type VideoRecordEvent } from "../playHistoryRecord";
import { useInsertHistoryMutation, useUpdateWebisodeViewsMutation } from "../seriesData";
import { getWebSeriesPlayItem, type WebSeriesPlayItem, type WebShorts } from "../webShorts";
import { AfterFilm } from "./AfterFilm";
import { useFilmGestures } from "./filmGestures";
import type { Direction, PlayStepRequest } from "./playStep";
import { useFilmRepeats } from "./useFilmRepeats";
import { VideoRenderPlayer } from "./VideoRenderPlayer";

interface FilmStageProps {
  item: WebShorts;
  position: "recommend" | "theater";
  /** Points that a finger has to go before the film follows it. */
  least: number;
  /** What follows a film that has ended, and a swipe. */
  onEnd: (played: WebSeriesPlayItem) => void;
  onSwipe: (direction: Direction, played: WebSeriesPlayItem) => void;
  children: ReactNode;
}

/** One film with everything that lies over it and moves with it. */
export function FilmStage(props: FilmStageProps) {
  const { item, position, least, onEnd, onSwipe, children } = props;
  // May be undefined. Steps are then ignored, and the panel asks for episode 1.
  const played = getWebSeriesPlayItem(item);
  const history = useInsertHistoryMutation();
  const views = useUpdateWebisodeViewsMutation();
  const repeats = useFilmRepeats(item);

  const record = (event: VideoRecordEvent) => videoRecordCallback(event, history, views);

  // An ended film goes straight to onEnd, because the player has reported its end itself. A swipe
  // is recorded here as not completed, and before onSwipe, while the film being left is still the
  // one at hand.
  const step = ({ needNextPlayItem, direction }: PlayStepRequest) => {
    if (!played) return;
    if (needNextPlayItem) onEnd(played);
    else if (direction) {
      record({
        type: "history",
        webShortsId: played.webShortsId,
        webEpisodeId: played.webEpisodeId,
        currentEpisode: played.currentWebisodeIndex,
        videoPlayPosition: 0,
        playCompleted: false,
      });
      onSwipe(direction, played);
    }
  };

  // The gestures are created once and keep the first value of least; a later one has no effect.
  // The callback is renewed after every render, so a swipe works on the current film.
  const { offset, panHandlers } = useFilmGestures(least, (direction) =>
    step({ currentWebShortsId: played?.webShortsId, direction }),
  );

  const stage = useRef<View>(null);
  // Runs once after mounting, when the ref already holds the view.
  useEffect(() => keepDrags(stage.current), []);

  // The outer view stays in place and clips, so a dragged film is not drawn beyond its own area.
  return (
    <View style={styles.stage}>
      <Animated.View
        ref={stage}
        testID="film-stage"
        style={[styles.whole, { transform: [{ translateY: offset }] }]}
        {...panHandlers}
      >
        {item.shortsType === "VIDEO" && (
          <VideoRenderPlayer
            videoPlayItem={played}
            videoLoop={repeats ? "true" : "false"}
            nextStepAction={step}
            recordCallback={record}
          />
        )}
        <AfterFilm>
          {item.id ? (
            <ShortsRightPanel
              webSeriesData={item}
              episode={played?.currentWebisodeIndex ?? 1}
              position={position}
            />
          ) : null}
          {children}
        </AfterFilm>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, overflow: "hidden" },
  whole: { flex: 1 },
});
