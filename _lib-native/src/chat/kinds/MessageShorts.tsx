/*
 * Draws a shared short video in a frame of fixed width, always at episode 1, with the message's
 * `T` as its id.
 */
import { Pressable, StyleSheet } from "react-native";

import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { LinkShortsInfo } from "../../shorts/LinkShortsInfo";
import { useBubbleContextMenu } from "../bubble/useBubbleContextMenu";

/** A short video that somebody shares. */
export function MessageShorts({ item }: { item: MessageWithBody }) {
  const openMenu = useBubbleContextMenu();
  // The long press goes to the frame and the content alike, so the menu opens even where the
  // content takes the touch.
  return (
    <Pressable style={styles.card} onLongPress={() => openMenu(item)}>
      <LinkShortsInfo shortsId={item.T ?? ""} episode={1} onLongPress={() => openMenu(item)} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ card: { width: 150 } });
