import { Pressable, StyleSheet } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { ofKind, type MessageKind } from "../../messenger/body/kinds";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { useNabriId } from "../../messenger/connection/mqttData";
import { BubbleContent } from "./BubbleContent";
import { BubbleContentBottom } from "./BubbleContentBottom";
import { ChatMessageSendStatus, ChatMessageStatus } from "./sendStatus";
import { useBubbleContextMenu } from "./useBubbleContextMenu";

/** Red packets and the cards of people and groups draw a ground of their own. */
const isFramed: Record<MessageKind, boolean> = {
  T: true,
  L: true,
  P: true,
  V: true,
  A: true,
  R: false,
  B: false,
  U: false,
  M: true,
  S: true,
  W: true,
};

/** The frame of a message: what it says, how its sending goes, and when it was said. */
export function BubbleContentIndex({ item }: { item: MessageWithBody }) {
  const { colors } = useTheme<MD3Theme>();
  const openMenu = useBubbleContextMenu();
  const isOwn = item.fromId === useNabriId();
  const hasFrame = ofKind(isFramed, item.C) ?? true;
  const backgroundColor = isOwn ? colors.secondaryContainer : colors.inverseOnSurface;

  return (
    <Pressable
      style={[styles.frame, hasFrame && styles.framed, hasFrame && { backgroundColor }]}
      onLongPress={() => openMenu(item)}
    >
      <BubbleContent item={item} />
      {isOwn && <ChatMessageStatus message={item} />}
      {isOwn && <ChatMessageSendStatus message={item} />}
      <BubbleContentBottom item={item} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: { maxWidth: 300 },
  framed: { borderRadius: 12, padding: 8 },
});
