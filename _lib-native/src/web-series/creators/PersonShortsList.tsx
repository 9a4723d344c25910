/*
 * Lists published films in three columns, and a press opens the player at the episode the entry
 * names. One `pages` object feeds both the grid and the MorePage beneath it, while the grid's own
 * footer is turned off.
 */
import { Pressable, StyleSheet, View } from "react-native";

import { navigate } from "../../navigation/navigationRef";
import { usePersonalShortsPageInfo } from "../../shorts/shortsServices";
import { flushWebSeriesInteractionUnreadCount } from "../comments/commentState";
import { MorePage } from "../lists/MorePage";
import { PageList } from "../lists/PageList";
import { PersonShortsItem } from "./PersonShortsItem";

interface PersonShortsListProps {
  /** Absent for the member's own works. */
  memberId?: string;
  /**
   * Goes into the request for the pages, and also decides whether a refresh of the list renews the
   * unread count, which is shown on the member's own page only.
   */
  isMyWork: boolean;
}

/** What a creator has published. */
export function PersonShortsList({ memberId, isMyWork }: PersonShortsListProps) {
  const pages = usePersonalShortsPageInfo(memberId, isMyWork);
  return (
    <View style={styles.works}>
      <View style={styles.works}>
        <PageList
          pages={pages}
          hasFooter={false}
          numColumns={3}
          onRefreshed={isMyWork ? flushWebSeriesInteractionUnreadCount : undefined}
          renderItem={({ item }) => (
            <Pressable
              accessibilityRole="button"
              style={styles.cell}
              onPress={() =>
                navigate("WebSeriesPlayer", {
                  id: item.shortsId,
                  episode: item.playEpisode,
                  position: undefined,
                })
              }
            >
              <PersonShortsItem shortsVo={item} />
            </Pressable>
          )}
        />
      </View>
      <MorePage pageInfo={pages} />
    </View>
  );
}

/**
 * Both nested views need the flex: the inner one takes the height that MorePage leaves over.
 */
const styles = StyleSheet.create({
  works: { flex: 1 },
  cell: { alignItems: "center", marginBottom: 5 },
});
