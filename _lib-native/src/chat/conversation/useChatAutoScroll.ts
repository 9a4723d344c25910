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

/** The newest message that this phone has sent, or is about to: no other has a state. */
const sentOf = (messages: MessageWithBody[]) => messages.findLast(({ status }) => status)?.id ?? "";

/**
 * Keeps a list at its newest message for as long as it is to follow. Rows are measured when they come
 * into view, which changes the list's height as well: that alone must not take a reader away from
 * older messages. Nor must what others write, once they are a screen away. What the member sends comes
 * into view in any case.
 */
export function useChatAutoScroll(
  messages: MessageWithBody[],
  list: MessageListRef,
  animated = true,
  isScrollToBottom = true,
) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** How far the end was below the screen when the list was last scrolled, and the screen's height. */
  const place = useRef({ top: 0, below: 0, height: 0 });
  const followed = useRef<string>(undefined);
  const sent = sentOf(messages);
  const shownSent = useRef(sent);

  const follow = () => {
    const newest = messages.at(-1)?.id;
    const { below, height } = place.current;
    const isNear = followed.current === undefined || below <= NEAR;
    const hasNews = newest !== followed.current && below <= height;
    if (sent > shownSent.current) shownSent.current = sent;
    else if (!isScrollToBottom || !(isNear || hasNews)) return;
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
      const { height } = layoutMeasurement;
      const top = contentOffset.y;
      // Browsers also tell of a scroll when only the end has moved: many messages have come at once.
      if (top === place.current.top) return;
      place.current = { top, below: contentSize.height - top - height, height };
    },
  };
}
