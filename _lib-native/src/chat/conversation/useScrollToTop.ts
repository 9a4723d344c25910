import { useRef } from "react";
import { Platform, type NativeScrollEvent } from "react-native";

/**
 * Browsers know no pull: there, whoever scrolls up to the top wants what stands above it. A short chat
 * comes back to its top by itself, when a new row turns out lower than it was taken for.
 */
export function useScrollToTop(onTop: () => void) {
  const last = useRef(0);
  return ({ contentOffset: { y }, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    const canScroll = contentSize.height > layoutMeasurement.height + 1;
    if (Platform.OS === "web" && canScroll && y <= 0 && last.current > 0) onTop();
    last.current = y;
  };
}
