/*
 * Plays the series or short named by the route, and falls back to a loading view or to NoSource.
 * The item lives in one shared cell, so useOwnItem checks that it belongs to this page and reloads
 * it when another page has replaced it. Theater then draws film, header, footer and sheets from
 * that single item. Steps between episodes change the cell, and the page follows by rendering
 * again.
 */
import { useFocusEffect, useIsFocused, useRoute } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { setFilmSound } from "../../platform/filmSound";
import { closeCommentPortalVisible, useCommentPortalVisibleData } from "../comments/commentState";
import { CommentPortal } from "../comments/CommentPortal";
import { ShortLongPressBottomSheet } from "../feed/ShortLongPressBottomSheet";
import { useRepeated } from "../feed/useRepeated";
import { AfterFilm, FilmFirst } from "../player/AfterFilm";
import { useFilmScreen } from "../player/useFilmScreen";
import { VideoLoading } from "../player/VideoLoading";
import { setCurrentTheaterProps, theater, useTheaterProps } from "../theaterState";
import { BuyWebSeriesPortal } from "../unlocking/BuyWebSeriesPortal";
import { isSeries, type WebShorts } from "../webShorts";
import { NoSource } from "./NoSource";
import { TheaterRenderFooter } from "./TheaterRenderFooter";
import { TheaterRenderHeader } from "./TheaterRenderHeader";
import { TheaterWebSeriesItem } from "./TheaterWebSeriesItem";

/**
 * The void drops the promise: a focus effect may return nothing but a cleanup function.
 */
const sound = () => void setFilmSound();
/** Comments that were to open over a film that never came must not open over the next one. */
const endComments = () => closeCommentPortalVisible;

/**
 * Loads what the page is about. There is one item for all pages of this kind, so only the page in
 * front asks; what does not come after a second try is given up.
 */
function useOwnItem(id: string, episode: string | number | undefined) {
  const { loading, isError = false, data, outdated = false } = useTheaterProps();
  const focused = useIsFocused();
  // Compared as strings, since the route and the server may give the id as a number or as text.
  const isHere = !!data && String(data.id) === id;
  // Counts the requests for one id and notes whether another item was in the cell before the
  // latest one. Refs, because changing them must not cause a render; givenUp is state because it
  // must.
  const tried = useRef({ id: "", times: 0, hadOther: false });
  const reached = useRef<number>(undefined);
  const [givenUp, setGivenUp] = useState<string>();

  useEffect(() => {
    if (isHere && !loading) {
      // Kept for the return to this page: opened at episode 2 and played on to 3, it asks for 3
      // again and not for the route's 2.
      reached.current = data.lastWebisode;
      tried.current = { id: "", times: 0, hadOther: false };
    }
    // Covers a page in the background, a request under way and an item that is already right;
    // asking in these cases would let two pages fight over the cell.
    if (!focused || !id || loading || isHere) return;
    if (tried.current.id !== id) tried.current = { id, times: 0, hadOther: false };
    const { times, hadOther } = tried.current;
    // An item of another number may have come in answer, or have been what the failed load replaced.
    if (times > 1 || (times === 1 && !data && !hadOther)) return;
    // Written before the request, because the load changes loading and data and so runs this
    // effect again. If 99 answers for 10, the first run stores 1, the second stores 2, and the
    // third stops.
    tried.current = { id, times: times + 1, hadOther: !!data };
    // The answer is read from the cell, as data in this closure is from before the load. Here
    // times is the count before this request, so 1 means that the second try has just ended.
    void setCurrentTheaterProps(id, reached.current ?? episode).then(() => {
      const now = theater.read();
      if (times === 1 && !now.loading && String(now.data?.id) !== id) setGivenUp(id);
    });
  }, [focused, id, episode, loading, isHere, data]);

  useRepeated(outdated && isHere, () => theater.reload(true));

  // Missing means no id, a failure that left no data, or two wrong answers. An item of another
  // page is not passed on, so it never shows here.
  return {
    loading,
    item: isHere ? data : undefined,
    isOutdated: outdated,
    isMissing: !id || (isError && !data) || (givenUp === id && !isHere),
  };
}

/** One series, episode by episode, or one short. */
export function WebSeriesPlayScreen() {
  const params = (useRoute().params ?? {}) as { id?: string | number; episode?: string | number };
  const id = String(params.id ?? "");
  const { loading, item, isOutdated, isMissing } = useOwnItem(id, params.episode);
  useFilmScreen();
  useFocusEffect(sound);
  useFocusEffect(endComments);

  // Loading comes before the item, and the last line shows it too when nothing is loading yet, as
  // in the moment before the effect asks or between two tries.
  if (loading) return <VideoLoading />;
  if (item) {
    return (
      <FilmFirst>
        <Theater item={item} isOutdated={isOutdated} />
      </FilmFirst>
    );
  }
  return isMissing ? <NoSource shortsId={id} /> : <VideoLoading />;
}

export default WebSeriesPlayScreen;

/**
 * The comments are bound to the focus because their visibility is shared with other screens. The
 * purchase portal waits until the item is no longer outdated, so that it does not offer what the
 * old data still shows as locked.
 */
function Theater({ item, isOutdated }: { item: WebShorts; isOutdated: boolean }) {
  const { playVisible } = useCommentPortalVisibleData();
  const focused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <TheaterWebSeriesItem webSeries={item} />
      <TheaterRenderHeader />
      <TheaterRenderFooter webSeries={item} />
      <AfterFilm>
        {playVisible && focused && (
          <CommentPortal webSeriesId={String(item.id)} episode={item.lastWebisode} />
        )}
        {isSeries(item) && !isOutdated && <BuyWebSeriesPortal webSeries={item} />}
        <ShortLongPressBottomSheet webShorts={item} playLocation="theater" />
      </AfterFilm>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: "#000" } });
