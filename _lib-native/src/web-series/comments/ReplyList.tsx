/*
 * Shows the answers in one thread, with links to load more and to fold the thread up. When the
 * portal names an answer, pages are loaded one after another until it turns up. The parent owns
 * the open state, so folding calls back to it, and the rows share one action panel atom with the
 * comments.
 */
import { memo, useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import { itemsOf, loadMore } from "../pages";
import type { WebSeriesComment } from "../seriesData";
import type { WebShorts } from "../webShorts";
import { CommentActionPanel } from "./CommentActionPanel";
import { CommentRow } from "./CommentRow";
import {
  setCommentActionPanelVisibleData,
  useCommentActionPanelVisibleData,
  useCommentPortalVisibleData,
  useWebSeriesReplyInfo,
} from "./commentState";
import { dateToDisplayFromNow } from "./dateToDisplayFromNow";

interface ReplyListProps {
  /** The comment that the thread began with. */
  item: WebSeriesComment;
  shortsInfo?: WebShorts;
  setReplyListVisible: (visible: boolean) => void;
}

/** Each answer once: where it came first, as it was read last. */
const onlyOnce = (rows: WebSeriesComment[]): WebSeriesComment[] => [
  ...new Map(rows.map((row) => [row.id, row])).values(),
];

export function ReplyList({ item, shortsInfo, setReplyListVisible }: ReplyListProps) {
  // The work's id is made text because the query key tells 6 from "6". A newly sent answer is
  // written into the cache under a text id and would otherwise miss this thread.
  const pages = useWebSeriesReplyInfo(String(item.webSeriesId ?? ""), item.id ?? "");
  const { data, hasNextPage, isFetching, isFetched, isFetchNextPageError } = pages;
  // The rows below use the answer's id as their React key, which has to be unique even if two
  // pages carry the same answer.
  const rows = useMemo(() => onlyOnce(itemsOf({ data })), [data]);
  const wanted = useCommentPortalVisibleData().id;
  // A page that did not come is the person's to ask for again.
  const isMissing =
    !!wanted && isFetched && !isFetchNextPageError && !rows.some(({ id }) => id === wanted);

  // Pages follow until the answer is there that a message led to.
  useEffect(() => {
    // One page is asked for at a time: the effect runs again when the fetch has settled. If the
    // answer stands on the third page, the second and third are loaded in turn, and then
    // `isMissing` is false and the loading stops. It also ends when there are no further pages.
    if (isMissing && hasNextPage && !isFetching) loadMore(pages);
  }, [isMissing, hasNextPage, isFetching, pages]);

  // Also shown while the first page is pending, so that a slow thread can be folded up again. A
  // thread that has loaded without answers shows no link.
  const close = (
    <Text accessibilityRole="button" style={styles.link} onPress={() => setReplyListVisible(false)}>
      {"  "}
      {message("JmYdAN")}
      <Icon source="chevron-up" size={16} color="#7b7466" />
    </Text>
  );

  return (
    <View style={styles.thread}>
      {rows.map((reply) => (
        <ReplyItem key={reply.id} item={reply} shortsInfo={shortsInfo} />
      ))}
      <View style={styles.foot}>
        {hasNextPage && rows.length > 0 && (
          <Text accessibilityRole="button" style={styles.link} onPress={() => loadMore(pages)}>
            ——{"  "}
            {message("D22e+/")}
            <Icon source="chevron-down" size={16} color="#7b7466" />
          </Text>
        )}
        {(rows.length > 0 || pages.isPending) && close}
      </View>
    </View>
  );
}

/**
 * The memo spares the rows already drawn when another page arrives. A change of the panel atom
 * still redraws them, since each row reads it.
 */
const ReplyItem = memo(function ReplyItem(props: {
  item: WebSeriesComment;
  shortsInfo?: WebShorts;
}) {
  const { item, shortsInfo } = props;
  const { id, createdTime } = item;
  // Worked out anew only when the creation time changes, so the text does not move on with the
  // clock while the row stays mounted.
  const time = useMemo(() => dateToDisplayFromNow(createdTime), [createdTime]);
  // Comments use the same atom. The id picks the row, and the second flag tells an answer's panel
  // from a comment's.
  const actions = useCommentActionPanelVisibleData();
  return (
    <>
      <CommentRow
        item={item}
        shortsInfo={shortsInfo}
        time={time}
        onActions={() =>
          setCommentActionPanelVisibleData({
            commentActionPanelVisible: false,
            replyActionPanelVisible: true,
            id,
          })
        }
      />
      {actions.id === id && actions.replyActionPanelVisible && <CommentActionPanel item={item} />}
    </>
  );
});

const styles = StyleSheet.create({
  thread: { marginLeft: 41 },
  foot: { flexDirection: "row", marginLeft: 16 },
  link: { lineHeight: 36, color: "#7b7466" },
});
