/*
 * Wraps the native scroll view, horizontal or vertical, and tells the caller when the end is near.
 * It looks only on scroll events, so content that is never scrolled reports nothing.
 */
import { useRef } from "react";
import {
  ScrollView as HostScrollView,
  type NativeScrollEvent,
  type ScrollViewProps as HostProps,
} from "react-native";

interface ScrollViewProps extends Omit<HostProps, "horizontal" | "scrollEnabled"> {
  scrollX?: boolean;
  scrollY?: boolean;
  /** The content has been scrolled to its end; asked again after it has grown. */
  onScrollToLower?: () => void;
}

/** How near the end counts as the end. */
const endZone = 50;

export function ScrollView(props: ScrollViewProps) {
  const { scrollX = false, scrollY = false, onScrollToLower, onScroll, ...host } = props;
  const toldAt = useRef<number>(undefined);

  // With a content of 1000 and a window of 600, offset 350 passes 950 and tells the end. Further
  // events at that length stay silent, until the content changes its length or the user scrolls
  // back out of the zone.
  const tellTheEnd = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    const side = scrollX ? "width" : "height";
    const length = contentSize[side];
    const passed = contentOffset[scrollX ? "x" : "y"] + layoutMeasurement[side];
    if (passed < length - endZone) {
      toldAt.current = undefined;
    } else if (toldAt.current !== length) {
      toldAt.current = length;
      onScrollToLower?.();
    }
  };

  return (
    <HostScrollView
      scrollEventThrottle={16}
      {...host}
      horizontal={scrollX}
      scrollEnabled={scrollX || scrollY}
      onScroll={(event) => {
        onScroll?.(event);
        tellTheEnd(event.nativeEvent);
      }}
    />
  );
}
