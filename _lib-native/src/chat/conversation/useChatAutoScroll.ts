import type { FlashListRef } from "@shopify/flash-list";
import { useEffect, useRef, type RefObject } from "react";
import type { NativeScrollEvent } from "react-native";

import type { MessageWithBody } from "../../messenger/body/messageWithBody";

export type MessageListRef = RefObject<FlashListRef<MessageWithBody> | null>;

export const useFlashListRef = (): MessageListRef => useRef<FlashListRef<MessageWithBody>>(null);

/** Rows and their pictures arrive in bursts; one jump serves them all. */
const CALM = 50;

/** Whoever is no farther from the end than this is reading the newest messages. */
const NEAR = 100;

/**
 * Keeps a list at its newest message for as long as it is to follow. Rows are measured when they come
 * into view, which changes the list's height as well: that alone must not take a reader away from
 * older messages.
 */
export function useChatAutoScroll(
  messages: MessageWithBody[],
  list: MessageListRef,
  animated = true,
  isScrollToBottom = true,
) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isReadingOlder = useRef(false);
  const followed = useRef<string>(undefined);

  const follow = () => {
    const newest = messages.at(-1)?.id;
    if (!isScrollToBottom || (isReadingOlder.current && newest === followed.current)) return;
    followed.current = newest;
    void list.current?.scrollToEnd({ animated });
  };
  // The timer looks at what holds when it fires.
  const current = useRef(follow);
  useEffect(() => {
    current.current = follow;
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    onContentSizeChange() {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => current.current(), CALM);
    },
    watchScroll({ contentOffset, layoutMeasurement, contentSize }: NativeScrollEvent) {
      isReadingOlder.current =
        contentOffset.y + layoutMeasurement.height < contentSize.height - NEAR;
    },
  };
}
