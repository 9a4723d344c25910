/*
 * Lays out one row of a chat: the sender's picture beside the framed message, or a centred line
 * for a system text.
 */
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { MESSAGE_CATE_S } from "../../messenger/body/kinds";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { useNabriId } from "../../messenger/connection/mqttData";
import { BubbleContentIndex } from "./BubbleContentIndex";
import { BubbleAvatar } from "./ChatAvatar";

/** One message: the member's own on the right, those of others on the left, the system's between. */
export function MessageBubble({ item }: { item: MessageWithBody }) {
  const { colors } = useTheme<MD3Theme>();
  const isOwn = item.fromId === useNabriId();

  // A system text leaves before the picture and the frame, so it has no long-press menu either.
  // The hooks stand above this return because they must run in the same order on each render.
  if (item.C === MESSAGE_CATE_S) {
    return (
      <Text variant="bodySmall" style={[styles.notice, { color: colors.onSurfaceVariant }]}>
        {item.T}
      </Text>
    );
  }
  // The picture comes first for both sides; row-reverse is what moves it to the right for own
  // messages.
  return (
    <View style={[styles.row, isOwn ? styles.own : styles.others]}>
      <BubbleAvatar userId={item.fromId} />
      <View style={[styles.content, { alignItems: isOwn ? "flex-end" : "flex-start" }]}>
        <BubbleContentIndex item={item} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { textAlign: "center", paddingHorizontal: 24, paddingVertical: 4 },
  row: { gap: 8 },
  own: { flexDirection: "row-reverse", marginLeft: 64 },
  others: { flexDirection: "row", marginRight: 64 },
  content: { flex: 1 },
});
