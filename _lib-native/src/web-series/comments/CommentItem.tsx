/*
 * Draws one comment and, below it, either its open thread, a link with the number of answers, or
 * nothing. Whether the thread is open is local state, but the shared portal and input atoms can
 * open it from outside. The action panel hangs on a third atom, which the row itself sets on a
 * long press.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import type { WebSeriesComment } from "../seriesData";
import type { WebShorts } from "../webShorts";
import { CommentActionPanel } from "./CommentActionPanel";
import { CommentRow } from "./CommentRow";
import {
  setCommentActionPanelVisibleData,
  useAddCommentVisibleData,
  useCommentActionPanelVisibleData,
  useCommentPortalVisibleData,
} from "./commentState";
import { dateToDisplayFromNow } from "./dateToDisplayFromNow";
import { ReplyList } from "./ReplyList";

interface CommentItemProps {
  item: WebSeriesComment;
  shortsInfo?: WebShorts;
}

/** Whether something calls for the answers: a message led here, or the member has just answered. */
function useThreadIsWanted(id: string): boolean {
  const { pid } = useCommentPortalVisibleData();
  const { success, replyToData } = useAddCommentVisibleData();
  // Both ids are compared because the member may have answered the comment itself or an answer
  // within its thread. After a reply to id "8" with pid "3", comment "3" opens.
  return pid === id || (!!success && (replyToData?.id === id || replyToData?.pid === id));
}

/** A comment with its thread. */
export function CommentItem({ item, shortsInfo }: CommentItemProps) {
  const { id, replyCount = 0 } = item;
  const wanted = useThreadIsWanted(id);
  // The id and wish of the last render are kept, so that a change in either can be noticed while
  // rendering.
  const [before, setBefore] = useState({ id, wanted });
  const [open, setOpen] = useState(wanted);
  // Rows are used again for other comments while one scrolls.
  if (before.id !== id || before.wanted !== wanted) {
    // Setting state while rendering makes React render again before it draws the children. The
    // condition is false by then, which ends the loop.
    setBefore({ id, wanted });
    // Another comment takes its own wish, so a thread left open does not pass to the next one. For
    // the same comment only a new wish acts: when the wish ends, the thread stays as the member
    // left it.
    if (before.id !== id || wanted) setOpen(wanted);
  }
  const actions = useCommentActionPanelVisibleData();

  return (
    <View>
      <CommentRow
        item={item}
        shortsInfo={shortsInfo}
        time={dateToDisplayFromNow(item.createdTime)}
        onActions={() =>
          setCommentActionPanelVisibleData({
            commentActionPanelVisible: true,
            replyActionPanelVisible: false,
            id,
          })
        }
      />
      {open ? (
        <ReplyList item={item} shortsInfo={shortsInfo} setReplyListVisible={setOpen} />
      ) : replyCount > 0 ? (
        <Text accessibilityRole="button" style={styles.replies} onPress={() => setOpen(true)}>
          ——{"  "}
          {message("8kxWsE", { 0: replyCount })}
          <Icon source="chevron-down" size={16} color="#7b7466" />
        </Text>
      ) : null}
      {actions.id === id && actions.commentActionPanelVisible && <CommentActionPanel item={item} />}
    </View>
  );
}

const styles = StyleSheet.create({
  replies: { marginLeft: 57, lineHeight: 36, color: "#7b7466" },
});
