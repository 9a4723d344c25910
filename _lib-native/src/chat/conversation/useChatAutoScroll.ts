import type { FlashListRef } from "@shopify/flash-list";
import { useEffect, useRef, type RefObject } from "react";

import type { MessageWithBody } from "../../messenger/body/messageWithBody";

export type MessageListRef = RefObject<FlashListRef<MessageWithBody> | null>;

export const useFlashListRef = (): MessageListRef => useRef<FlashListRef<MessageWithBody>>(null);

/** Rows and their pictures arrive in bursts; one jump serves them all. */
const CALM = 50;

/** Keeps a list at its newest message, however its content grows, for as long as it is to follow. */
export function useChatAutoScroll(list: MessageListRef, animated = true, isScrollToBottom = true) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const follows = useRef(isScrollToBottom);

  useEffect(() => {
    follows.current = isScrollToBottom;
  }, [isScrollToBottom]);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    onContentSizeChange() {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        if (follows.current) void list.current?.scrollToEnd({ animated });
      }, CALM);
    },
  };
}
