/*
 * Lists the comments on one work or episode, page by page, and shows a placeholder when there are
 * none. The pages and the work are fetched here, and the work is handed down to the rows, which
 * need it to decide who may delete.
 */
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import { useShortsById } from "../../shorts/shortsServices";
import { PageList } from "../lists/PageList";
import { CommentItem } from "./CommentItem";
import {
  useCommentPortalVisibleData,
  useOwnComments,
  useWebSeriesCommentPageInfo,
} from "./commentState";

interface CommentListProps {
  webSeriesId: string;
  episode?: number;
}

export function CommentList({ webSeriesId, episode }: CommentListProps) {
  const { id } = useCommentPortalVisibleData();
  // The portal's id is part of the query key, so a list opened from a message has pages apart from
  // those of the plain list.
  const pages = useWebSeriesCommentPageInfo(webSeriesId, episode, id);
  // While this is undefined no row offers deletion. It goes into `extraData` too, so that the rows
  // are drawn again when it arrives.
  const shortsInfo = useShortsById(webSeriesId).data?.payload ?? undefined;
  return (
    <PageList
      // A list keeps its place when rows come in above it. Begun anew it shows what the member has said.
      key={useOwnComments()}
      pages={pages}
      loadsAhead
      keyExtractor={(item) => item.id}
      extraData={shortsInfo}
      renderItem={({ item }) => <CommentItem item={item} shortsInfo={shortsInfo} />}
      ListEmptyComponent={pages.isFetching ? null : NoComments}
    />
  );
}

const NoComments = () => (
  <View style={styles.empty}>
    <Icon source="comment" size={48} color="#cfc8ba" />
    <Text>{message("JchZnD")}</Text>
  </View>
);

const styles = StyleSheet.create({ empty: { alignItems: "center", gap: 8, paddingTop: 40 } });
