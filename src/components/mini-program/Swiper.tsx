import { NavigationContext } from "@react-navigation/native";
import {
  Children,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ReactNode,
} from "react";
import {
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from "react-native";

interface SwiperProps {
  current?: number;
  onChange?: (event: { detail: { current: number } }) => void;
  /** Pages on by itself, and from the last page straight to the first. */
  autoplay?: boolean;
  /** Milliseconds between two pages. */
  interval?: number;
  indicatorDots?: boolean;
  style?: StyleProp<ViewStyle>;
  /** One `SwiperItem` a page. */
  children?: ReactNode;
}

/** Pages side by side, one shown at a time. */
export function Swiper(props: SwiperProps) {
  const { current = 0, onChange, autoplay = false, interval = 5000, indicatorDots, style } = props;
  const pages = Children.toArray(props.children);
  const circular = autoplay && pages.length > 1;
  const scroll = useRef<ScrollView>(null);
  // Where the swiper itself is on its way to: the pages in between are only passed.
  const heading = useRef<number>(undefined);
  const navigation = useContext(NavigationContext);
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [page, setPage] = useState(current);

  const goTo = (next: number, animated: boolean) => {
    heading.current = next;
    scroll.current?.scrollTo({ x: next * width, animated });
  };

  const settle = (x: number) => {
    const position = Math.round(x / width);
    if (!width || Math.abs(x - position * width) > 1) return;
    if (heading.current !== undefined && heading.current !== position) return;
    heading.current = undefined;
    const reached = position % pages.length;
    // Behind the last page stands the first one again; from there its own place takes over unseen.
    if (reached !== position) goTo(reached, false);
    if (reached === page) return;
    setPage(reached);
    onChange?.({ detail: { current: reached } });
  };

  const showCurrent = useEffectEvent((animated: boolean) => {
    if (width && pages.length > 0) goTo(Math.min(current, pages.length - 1), animated);
  });
  useEffect(() => showCurrent(false), [width]);
  useEffect(() => showCurrent(true), [current]);

  const pageOn = useEffectEvent(() => {
    if (width && navigation?.isFocused() !== false) goTo(page + 1, true);
  });
  useEffect(() => {
    if (!circular) return;
    const timer = setInterval(pageOn, interval);
    return () => clearInterval(timer);
  }, [circular, interval, page]);

  return (
    <View
      style={[styles.swiper, style]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      <ScrollView
        ref={scroll}
        // Without a size the pages lie on top of each other, but their pictures can load already.
        style={!width && styles.unseen}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onTouchStart={() => {
          heading.current = undefined;
        }}
        onScroll={(event) => settle(event.nativeEvent.contentOffset.x)}
      >
        {pages.map((child, position) => (
          <View key={position} style={{ width, height }}>
            {child}
          </View>
        ))}
        {circular && (
          <View aria-hidden style={{ width, height }}>
            {pages[0]}
          </View>
        )}
      </ScrollView>
      {indicatorDots && pages.length > 1 && (
        <View style={styles.dots}>
          {pages.map((_, position) => (
            <View key={position} style={[styles.dot, position === page && styles.shown]} />
          ))}
        </View>
      )}
    </View>
  );
}

export function SwiperItem({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.item, style]} />;
}

const styles = StyleSheet.create({
  swiper: { height: 150, overflow: "hidden" },
  unseen: { opacity: 0 },
  item: { flex: 1, alignItems: "center", justifyContent: "center" },
  dots: {
    position: "absolute",
    bottom: 8,
    alignSelf: "center",
    flexDirection: "row",
    gap: 6,
    pointerEvents: "none",
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: "rgba(255, 255, 255, 0.6)" },
  shown: { width: 16, backgroundColor: "#FFFFFF" },
});
