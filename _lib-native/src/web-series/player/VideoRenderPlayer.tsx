import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";

import { Poster } from "../../media/Poster";
import type { Film } from "../../platform/film";
import { FilmPlayer } from "../../platform/FilmPlayer";
import { goOnAfter } from "../../query/goOnAfter";
import { useAppActive } from "../../visit/useAppActive";
import type { VideoRecordEvent } from "../playHistoryRecord";
import { isForwarded, type WebSeriesPlayItem } from "../webShorts";
import { AfterFilm, useFilmSeen } from "./AfterFilm";
import type { PlayStepRequest } from "./playStep";
import { VideoLoading } from "./VideoLoading";

interface VideoRenderPlayerProps {
  videoPlayItem?: WebSeriesPlayItem;
  /** "true" repeats the film. */
  videoLoop: string;
  nextStepAction: (request: PlayStepRequest) => void;
  recordCallback: (event: VideoRecordEvent) => void;
}

/** The one player of feed and theater; what follows a film is its owner's to decide. */
export function VideoRenderPlayer(props: VideoRenderPlayerProps) {
  const { videoPlayItem: item } = props;
  if (!item) return <VideoLoading />;
  return (
    <View style={styles.area}>
      {item.videoUrl ? (
        <View style={isForwarded(item) ? styles.forwarded : styles.whole}>
          <PlayedFilm key={item.videoUrl} {...props} item={item} url={item.videoUrl} />
        </View>
      ) : null}
    </View>
  );
}

/** Full screen is mostly not what a film is in, and leaving it then fails or never ends. */
const PATIENCE = 500;

type PlayedFilmProps = VideoRenderPlayerProps & { item: WebSeriesPlayItem; url: string };

function PlayedFilm({ item, url, videoLoop, nextStepAction, recordCallback }: PlayedFilmProps) {
  const film = useRef<Film>(null);
  const running = useRef(false);
  const repeats = useRef(false);
  const ends = useRef(0);
  const [ready, setReady] = useState(false);
  const focused = useIsFocused();
  const active = useAppActive();
  const seen = useFilmSeen();

  const show = () => {
    setReady(true);
    seen();
  };

  // Whatever changes about it sets a film going again that was stopped by hand.
  useEffect(() => {
    repeats.current = videoLoop === "true";
    running.current = focused && active;
    if (running.current) film.current?.play();
    else film.current?.pause();
  }, [focused, active, videoLoop]);

  const end = async () => {
    ends.current += 1;
    const isFirst = ends.current === 1;
    await goOnAfter(PATIENCE, film.current?.leaveFullScreen());
    if (isFirst) {
      recordCallback({
        type: "all",
        webShortsId: item.webShortsId,
        webEpisodeId: item.webEpisodeId,
        currentEpisode: item.currentWebisodeIndex,
        videoPlayPosition: 0,
        playCompleted: true,
      });
    }
    // Somebody may have swiped on in the meantime.
    if (!film.current) return;
    film.current.rewind();
    // Or opened the comments, beneath which the film stays.
    if (!repeats.current) {
      nextStepAction({ currentWebShortsId: item.webShortsId, needNextPlayItem: true });
    } else if (running.current) film.current.play();
  };

  return (
    <>
      <FilmPlayer ref={film} url={url} onReady={show} onEnd={() => void end()} />
      {item.posterUrl && !ready ? (
        <AfterFilm>
          <View pointerEvents="none" style={StyleSheet.absoluteFill}>
            <Poster posterUrl={item.posterUrl} />
          </View>
        </AfterFilm>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#000",
  },
  whole: { width: "100%", height: "100%" },
  forwarded: { width: "70%", height: "70%" },
});
