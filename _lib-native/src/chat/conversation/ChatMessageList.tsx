/*
 * Draws the messages of a chat from the newest end and ties scrolling to loading. Pulling down
 * asks for older messages, as does the callback given to `useScrollToTop`; letting go near the
 * bottom refreshes the chat. The parent owns the `list` ref and scrolls through it, too.
 */
import { FlashList } from "@shopify/flash-list";
import { useState } from "react";
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from "react-native";

import { RestWhileCovered } from "../../lists/RestWhileCovered";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { fetchPreviousChat, refreshChat } from "../../messenger/messages/chatWindow";
import { MessageBubble } from "../bubble/MessageBubble";
import { ImageGalleryViewer } from "../viewer/ImageGalleryViewer";
import { useChatAutoScroll, type MessageListRef } from "./useChatAutoScroll";
import { useScrollToTop } from "./useScrollToTop";

interface ChatMessageListProps {
  messages: MessageWithBody[];
  list: MessageListRef;
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/**
 * These stand outside the component so that they stay the same functions from render to render,
 * and the list need not draw its items anew for them.
 */
const renderMessage = ({ item }: { item: MessageWithBody }) => <MessageBubble item={item} />;
const keyOf = ({ id }: MessageWithBody) => id;
const Gap = () => <View style={styles.gap} />;

export function ChatMessageList({ messages, list }: ChatMessageListProps) {
  // Turns false with the first request for older messages and is not set back here; only a new
  // mount begins with true again.
  const [isScrollToBottom, setScrollToBottom] = useState(true);
  const { onContentSizeChange, watchScroll } = useChatAutoScroll(
    messages,
    list,
    false,
    isScrollToBottom,
  );
  const showOlder = () => {
    // Lowered before the fetch, so that `useChatAutoScroll` is not still told true when the older
    // messages arrive.
    setScrollToBottom(false);
    void fetchPreviousChat();
  };
  const watchTop = useScrollToTop(showOlder);

  return (
    <>
      <RestWhileCovered>
        <FlashList
          ref={list}
          data={messages}
          renderItem={renderMessage}
          keyExtractor={keyOf}
          getItemType={({ C }) => C ?? ""}
          ItemSeparatorComponent={Gap}
          maintainVisibleContentPosition={bottomFirst}
          contentContainerStyle={styles.content}
          refreshing={false}
          onRefresh={showOlder}
          onScroll={({ nativeEvent }: ScrollEvent) => {
            // The list takes one scroll handler, so both watchers are fed from it.
            watchScroll(nativeEvent);
            watchTop(nativeEvent);
          }}
          onScrollEndDrag={({ nativeEvent }: ScrollEvent) => {
            const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
            // True within 20 of the end: offset 1400 and height 600 make 2000, which passes for a
            // content height of 2015 (1995) but not for 2100 (2080). Content shorter than the view
            // passes as well.
            if (contentOffset.y + layoutMeasurement.height >= contentSize.height - 20) {
              void refreshChat();
            }
          }}
          onContentSizeChange={onContentSizeChange}
        />
      </RestWhileCovered>
      <ImageGalleryViewer images={messages} />
    </>
  );
}

const bottomFirst = { startRenderingFromBottom: true };

const styles = StyleSheet.create({
  gap: { height: 10 },
  content: { paddingHorizontal: 8, paddingTop: 8 },
});
