/*
 * Shows what a member has watched as a grid of covers, three in a row, behind a login. `usePages`
 * loads the entries page by page and `PageList` asks for more before the end is reached. A press
 * goes on with the film at the episode and position that were noted, or says why it cannot.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from "react-native";
import { Icon, Text } from "react-native-paper";

import { RequireLogin } from "../../guards/RequireLogin";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { defaultQueryClient } from "../../query/queryClient";
import { addToast } from "../../toast/toast";
import { Cover } from "../lists/Cover";
import { PageList } from "../lists/PageList";
import { usePages } from "../pages";
import { PLAY_HISTORY } from "../seriesData";

/**
 * An entry without an `id` is one whose film can no longer be opened; it keeps its place in the
 * grid.
 */
interface PlayHistoryEntry {
  id?: string;
  coverUrl?: string;
  visiblePermission?: string;
  playEpisode?: number;
  videoPlayPosition?: number;
}

/**
 * Nine entries fill three whole rows of the grid, so a full page leaves no gap at its end.
 */
const useWebSeriesPlayHistoryPageInfo = () =>
  usePages<PlayHistoryEntry>({ queryKey: [PLAY_HISTORY], path: PLAY_HISTORY, query: { size: 9 } });

/**
 * Marks all loaded pages as stale; they are fetched again at once if the list is on screen,
 * otherwise when it is next opened.
 */
export const flushWebSeriesPlayHistoryPageInfo = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [PLAY_HISTORY] });

/** What the member has watched. */
export const WebSeriesPlayHistoryScreen = () => (
  <RequireLogin>
    <WebSeriesPlayHistory />
  </RequireLogin>
);

export default WebSeriesPlayHistoryScreen;

export const WebSeriesPlayHistory = () => (
  <PageList
    pages={useWebSeriesPlayHistoryPageInfo()}
    loadsAhead
    numColumns={3}
    contentContainerStyle={styles.grid}
    renderItem={({ item }) => <WatchedCell item={item} />}
  />
);

function WatchedCell({ item }: { item: PlayHistoryEntry }) {
  const window = useWindowDimensions();
  // Follows the window when it turns or is resized. At 390 by 844 a cover is 122 wide and 211
  // high.
  const size = { width: window.width / 3 - 8, height: window.height / 4 };
  const { id, visiblePermission, playEpisode, videoPlayPosition } = item;
  const open = () => {
    // A private film is refused here although its cover is shown, as it still has an id.
    if (!id || visiblePermission === "PRIVATE") return addToast(message("ZURLmg"));
    navigate("WebSeriesPlayer", { id, episode: playEpisode, position: videoPlayPosition });
  };
  // Label and picture both depend on `id`, so a lost film is announced as such and not by its
  // episode.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={id ? message("g1iblW", { 0: playEpisode }) : message("W7qFiL")}
      style={styles.cell}
      onPress={open}
    >
      {id ? (
        <Cover uri={item.coverUrl} style={[size, styles.cover]} />
      ) : (
        <View style={[size, styles.cover, styles.lost]}>
          <Icon source="video-off" size={70} color="white" />
          <Text style={styles.text}>{message("W7qFiL")}</Text>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { paddingTop: 8 },
  cell: { alignSelf: "center", marginBottom: 8 },
  cover: { borderRadius: 6, overflow: "hidden" },
  lost: { alignItems: "center", justifyContent: "center", backgroundColor: "black" },
  text: { color: "white" },
});
