/*
 * Runs the feed's screen: it sees to it that there is a current film and shows that film, a sign
 * of loading or a text about the failure. One effect loads the film named by the route, another
 * asks for the next when there is none, and two repeated calls deal with errors and outdated data.
 * None of them hands its result back here; it arrives through useRecommendProps. The film is keyed
 * by its id, so another film starts with fresh component state.
 */
import { useIsFocused, useRoute } from "@react-navigation/native";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import { useCommentPortalVisibleData } from "../comments/commentState";
import { CommentPortal } from "../comments/CommentPortal";
import { AfterFilm, FilmFirst } from "../player/AfterFilm";
import { useFilmScreen } from "../player/useFilmScreen";
import { VideoLoading } from "../player/VideoLoading";
import { feed, recommendCurrent } from "../recommendCurrent";
import { recommendNext, useRecommendProps } from "../recommended";
import { BuyWebSeriesPortal } from "../unlocking/BuyWebSeriesPortal";
import { isSeries, type WebShorts } from "../webShorts";
import { RecommendRenderFooter } from "./RecommendRenderFooter";
import { RecommendRenderItem } from "./RecommendRenderItem";
import { ShortLongPressBottomSheet } from "./ShortLongPressBottomSheet";
import { useRepeated } from "./useRepeated";

/** The feed: one film at a time, as the server recommends them. */
export function RecommendWebSeries() {
  const { id, episode } = (useRoute().params ?? {}) as { id?: string; episode?: string };
  const { loading, isError = false, data, outdated = false, empty } = useRecommendProps();
  // True only when nothing is loading, nothing has failed and the feed is not known to be empty.
  // Without that last test, an answer with no film could lead straight to another request.
  const isMissing = !loading && !isError && !data?.id && !empty;
  useFilmScreen();

  // Needs both values from the route. Effects run in the order they stand, so this film is asked
  // for before the effect below has its turn.
  useEffect(() => {
    if (id && episode) void recommendCurrent(id, episode);
  }, [id, episode]);

  // A load under way, as the one above, comes first.
  useEffect(() => {
    if (isMissing) void recommendNext();
  }, [isMissing]);

  // An error while a film is still at hand is not retried, as there is something to show.
  useRepeated(isError && !data, recommendNext);
  useRepeated(outdated, () => feed.reload(true));

  // The old film is held back during a load, so the sign of loading beneath becomes visible in the
  // meantime.
  const item = loading ? undefined : data;
  const hasFailed = !loading && isError && !data?.id;
  return (
    <View style={styles.screen}>
      {/* It stays under the films: to draw it anew at every swipe would hold up the next one. */}
      <VideoLoading isWaiting={!item?.id && !hasFailed} />
      {item?.id && (
        <FilmFirst key={item.id}>
          <FeedItem item={item} isOutdated={outdated} />
        </FilmFirst>
      )}
      {hasFailed && (
        <View style={[styles.over, styles.middle]}>
          <Text variant="bodyLarge" style={styles.text}>
            {message("37wdAg")}
          </Text>
        </View>
      )}
    </View>
  );
}

export default RecommendWebSeries;

/**
 * The comments open by a shared flag, so focus is asked too, to keep them from opening on a feed
 * that lies behind another screen. A series marked as outdated goes without its purchase portal
 * until it has been reloaded.
 */
function FeedItem({ item, isOutdated }: { item: WebShorts; isOutdated: boolean }) {
  const { recommendCommentPortalVisible } = useCommentPortalVisibleData();
  const focused = useIsFocused();
  return (
    <View style={styles.over}>
      <RecommendRenderItem />
      <View style={styles.footer}>
        <AfterFilm>
          <RecommendRenderFooter webSeries={item} />
        </AfterFilm>
      </View>
      <AfterFilm>
        {recommendCommentPortalVisible && focused && (
          <CommentPortal webSeriesId={String(item.id)} episode={item.lastWebisode} />
        )}
        {isSeries(item) && !isOutdated && <BuyWebSeriesPortal webSeries={item} />}
        <ShortLongPressBottomSheet webShorts={item} playLocation="recommend" />
      </AfterFilm>
    </View>
  );
}

/**
 * `over` needs its own black background to cover the loading sign that stays mounted beneath. The
 * footer's 44 equals the height of the row in FilmFooter.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "#000" },
  over: { ...StyleSheet.absoluteFill, backgroundColor: "#000" },
  footer: { height: 44 },
  middle: { alignItems: "center", justifyContent: "center" },
  text: { color: "white" },
});
