/*
 * Shows the favourites as a grid in which a press either opens the player or ticks the film,
 * depending on a shared atom that is only read here. The ticked ids live in local state, and the
 * delete button sends them all in one request. When that succeeds, the pages and the statistics
 * are loaded anew and the removed ids are taken out of the ticks.
 */
import { useAtomValue } from "jotai";
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Icon, IconButton, useTheme, type MD3Theme } from "react-native-paper";

import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { refreshWhenLost } from "../../query/refreshWhenLost";
import type { PersonShortsEntry } from "../../shorts/shortsServices";
import { addToast } from "../../toast/toast";
import { flushWebSeriesInteractionUnreadCount } from "../comments/commentState";
import { webSeriesFavoriteManage } from "../feedCells";
import { PageList } from "../lists/PageList";
import { usePages } from "../pages";
import { flushShortsStatisticsAndCreatorAndFollow, useBatchRemoveFavorite } from "../seriesData";
import { PersonShortsItem } from "./PersonShortsItem";

/**
 * Serves as both the request path and the query key.
 */
const FAVOURITES = "/api/v2/member/web_series/favorite/all_page";

/**
 * Eighteen to a page fill six whole rows of the three-column grid.
 */
const useWebSeriesFavoritePageInfo = () =>
  usePages<PersonShortsEntry>({
    queryKey: [FAVOURITES],
    path: FAVOURITES,
    query: { size: 18 },
  });

/** What the member has kept; in manage mode several can be removed at once. */
export function FavoriteList() {
  const { colors } = useTheme<MD3Theme>();
  const pages = useWebSeriesFavoritePageInfo();
  const managing = useAtomValue(webSeriesFavoriteManage);
  const [selected, setSelected] = useState<string[]>([]);
  const { mutateAsync, isPending } = useBatchRemoveFavorite();

  // Works from the latest list rather than the one last drawn, so two quick presses both count.
  // Pressing "a" in ["a", "b"] leaves ["b"]; pressing it again gives ["b", "a"].
  const toggle = (id: string) =>
    setSelected((ids) => (ids.includes(id) ? ids.filter((each) => each !== id) : [...ids, id]));

  // Manage mode is asked first, so that a private film can still be ticked and removed. Outside
  // it, a private film only brings a toast and the player stays closed.
  const press = ({ shortsId: id = "", playEpisode, visiblePermission }: PersonShortsEntry) => {
    if (managing) return toggle(id);
    if (visiblePermission === "PRIVATE") return addToast(message("ZURLmg"));
    navigate("WebSeriesPlayer", { id, episode: playEpisode, position: undefined });
  };

  const refresh = () => {
    void pages.refetch();
    // The film beneath may be one of them.
    void flushShortsStatisticsAndCreatorAndFollow();
  };
  // `selected` is the list as it stood when the button was drawn, and it is used twice: as what is
  // sent and as what is unticked later. With "a" and "b" sent and "c" ticked during the wait, "c"
  // stays ticked. A failure ends quietly here and leaves the ticks alone, so the same choice can
  // be sent again.
  const remove = () =>
    refreshWhenLost(mutateAsync({ webSeriesIds: selected }), refresh).then(
      () => {
        refresh();
        // Others may have been ticked meanwhile.
        setSelected((ids) => ids.filter((id) => !selected.includes(id)));
      },
      () => undefined,
    );

  // `extraData` names the two values the rows depend on besides their own data, so that a change
  // of mode or of ticks counts as a reason to draw them again.
  return (
    <View style={styles.screen}>
      <View style={styles.screen}>
        <PageList
          pages={pages}
          numColumns={3}
          extraData={[managing, selected]}
          onRefreshed={flushWebSeriesInteractionUnreadCount}
          renderItem={({ item }) => {
            // A missing id is read as "", just as `press` does, so that the tick drawn and the id
            // toggled agree.
            const ticked = selected.includes(item.shortsId ?? "");
            return (
              <Pressable
                accessibilityRole={managing ? "checkbox" : "button"}
                accessibilityState={managing ? { checked: ticked } : undefined}
                aria-checked={managing ? ticked : undefined}
                style={styles.cell}
                onPress={() => press(item)}
              >
                <PersonShortsItem shortsVo={item} />
                {managing && (
                  <View style={[styles.tick, { backgroundColor: colors.background }]}>
                    <Icon
                      source={ticked ? "check-circle" : "check-circle-outline"}
                      size={25}
                      color={ticked ? colors.error : colors.outline}
                    />
                  </View>
                )}
              </Pressable>
            );
          }}
        />
      </View>
      {managing && (
        <IconButton
          icon="delete"
          size={40}
          iconColor={colors.error}
          accessibilityLabel={message("tGxdbR")}
          style={styles.delete}
          disabled={isPending || selected.length === 0}
          onPress={() => void remove()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cell: { alignItems: "center", marginBottom: 5 },
  tick: { position: "absolute", right: 12, bottom: 50, borderRadius: 13 },
  delete: { alignSelf: "center" },
});
