/*
 * Draws the author, text, time and reply link that comments and answers share, and decides who may
 * delete. That one decision governs both the trash can and the long press that calls the parent's
 * actions. The reply link writes the row into the shared input atom, from which the input and the
 * thread take their target.
 */
import { Image } from "expo-image";
import { Pressable, StyleSheet, View } from "react-native";
import { Icon, Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import { getImages } from "../../images/nativeImages";
import { useCurrentUserLogin } from "../../user/currentUser";
import type { WebSeriesComment } from "../seriesData";
import { isSeries, type WebShorts } from "../webShorts";
import { CommentDelete } from "./CommentDelete";
import { setAddCommentVisibleData } from "./commentState";
import { useActOrToast } from "./useActOrToast";

/** On a drama everybody deletes what is their own; on a short its creator deletes, and nobody else. */
export function mayDelete(
  { commentatorId }: WebSeriesComment,
  memberId: string | number | undefined,
  shortsInfo: WebShorts | undefined,
): boolean {
  // Until the work and the member are both known the answer is no, so a delete button can appear
  // late but is not shown too early.
  if (!shortsInfo || !memberId) return false;
  // Ids are compared as text because the member's may be a number: 5 and "5" are the same person.
  if (isSeries(shortsInfo)) return String(commentatorId) === String(memberId);
  // The comment's author plays no part here. On a short by creator "7", a comment by "5" can be
  // deleted by "7" and not by "5". A work that is neither a series nor marked "PERSON" lets nobody
  // delete.
  return shortsInfo.original === "PERSON" && String(shortsInfo.creatorId) === String(memberId);
}

interface CommentRowProps {
  item: WebSeriesComment;
  shortsInfo?: WebShorts;
  time: string;
  /** Opens the actions on this row. */
  onActions: () => void;
}

/** What comments and the answers to them have in common. */
export function CommentRow({ item, shortsInfo, time, onActions }: CommentRowProps) {
  const memberId = useCurrentUserLogin().data?.payload?.id;
  const forMembers = useActOrToast();
  const deletable = mayDelete(item, memberId, shortsInfo);

  // The id and pid travel with the copied row, and the thread to open after sending is found by
  // them. `success` starts at false so that an earlier answer does not count for this one.
  const answer = () =>
    forMembers(() =>
      setAddCommentVisibleData({ replyToData: { ...item }, visible: true, success: false }),
    );

  // The text is disabled for those who may not delete, so a long press opens the actions only for
  // those who may. An empty avatar address falls back to the default picture, just as a missing
  // one does.
  return (
    <View style={styles.row}>
      <View style={styles.who}>
        <Image
          source={item.avatar ? { uri: item.avatar } : getImages("default-avatar")}
          style={styles.avatar}
        />
        <Text variant="titleSmall" numberOfLines={1} style={styles.name}>
          {item.commenter}
        </Text>
        {item.replyTo ? (
          <>
            <Icon source="menu-right" size={20} />
            <Text variant="titleSmall" numberOfLines={1} style={styles.name}>
              {item.replyTo}
            </Text>
          </>
        ) : null}
      </View>
      <View style={styles.said}>
        <Pressable
          disabled={!deletable}
          accessible={false}
          style={styles.content}
          onLongPress={onActions}
        >
          <Text variant="bodyMedium">{item.content}</Text>
        </Pressable>
        {deletable && <CommentDelete item={item} />}
      </View>
      <View style={styles.foot}>
        <Text variant="bodySmall" style={styles.time}>
          {time}
        </Text>
        <Text
          accessibilityRole="button"
          variant="labelLarge"
          style={styles.answer}
          onPress={answer}
        >
          {message("t7Letz")}
        </Text>
      </View>
    </View>
  );
}

/**
 * The left margin of 41 is the avatar's 35 plus the gap of 6, which lines the text and the foot up
 * with the name.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingTop: 8 },
  who: { flexDirection: "row", alignItems: "center", gap: 6 },
  avatar: { width: 35, height: 35, borderRadius: 18, backgroundColor: "#EDE1CF" },
  name: { flexShrink: 1 },
  said: { flexDirection: "row", alignItems: "flex-start", marginLeft: 41, gap: 8 },
  content: { flex: 1 },
  foot: { flexDirection: "row", alignItems: "center", marginLeft: 41, gap: 4 },
  time: { color: "#7b7466" },
  answer: { paddingHorizontal: 8, lineHeight: 36 },
});
