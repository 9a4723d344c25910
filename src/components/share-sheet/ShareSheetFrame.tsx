import { useIsFocused } from "@react-navigation/native";
import { Layer, useToastsAboveSheet } from "lib-native";
import { useEffect, useRef, useState, type ComponentProps, type ReactNode } from "react";
import { Animated, StyleSheet, type GestureResponderEvent } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

interface ShareSheetFrameProps {
  /** The sheet is open while this holds. */
  visible: boolean;
  /** The host hides the sheet in it. */
  onClose: () => void;
  children: ReactNode;
}

const height = 130;
/** From here on a finger that moves down takes the sheet along. */
const grip = 8;
/** So far down, a swipe means "close". */
const closingDistance = 40;

const slideTo = (offset: Animated.Value, toValue: number) =>
  Animated.timing(offset, { toValue, duration: 200, useNativeDriver: true });

/** Brings share targets up at the bottom, follows the finger down again, and leaves the page in use. */
export function ShareSheetFrame({ visible, onClose, children }: ShareSheetFrameProps) {
  const { bottom } = useSafeAreaInsets();
  const [offset] = useState(() => new Animated.Value(height));
  /** Stays until the sheet has slid away. */
  const [drawn, setDrawn] = useState(visible);
  const touch = useRef(0);
  const focused = useIsFocused();

  if (visible && !drawn) setDrawn(true);

  useEffect(() => {
    const slide = slideTo(offset, visible ? 0 : height + bottom);
    slide.start(({ finished }) => finished && setDrawn(visible));
    return () => slide.stop();
  }, [visible, offset, bottom]);

  if (!drawn || !focused) return null;

  const distance = ({ nativeEvent }: GestureResponderEvent) =>
    Math.max(0, nativeEvent.pageY - touch.current);

  return (
    <Layer open={visible} beside onClose={onClose}>
      <Sheet
        testID="share-sheet"
        onStartShouldSetResponderCapture={({ nativeEvent }) => {
          touch.current = nativeEvent.pageY;
          return false;
        }}
        onMoveShouldSetResponder={(event) => visible && distance(event) > grip}
        onResponderMove={(event) => offset.setValue(distance(event))}
        onResponderRelease={(event) => {
          if (distance(event) > closingDistance) onClose();
          else slideTo(offset, 0).start();
        }}
        onResponderTerminate={() => slideTo(offset, 0).start()}
        style={[
          styles.sheet,
          { paddingBottom: bottom, transform: [{ translateY: offset }] },
          !visible && styles.leaving,
        ]}
      >
        {children}
      </Sheet>
    </Layer>
  );
}

/** A part of its own, which ends with the sheet: toasts go back to their place then. */
const Sheet = (props: ComponentProps<typeof Animated.View>) => (
  <Animated.View {...useToastsAboveSheet()} {...props} />
);

const styles = StyleSheet.create({
  sheet: {
    position: "absolute",
    left: 1,
    right: 1,
    bottom: 0,
    zIndex: 10,
    minHeight: height,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: "#FFFFFF",
    boxShadow: "0 -2px 12px rgba(0, 0, 0, 0.2)",
  },
  leaving: { pointerEvents: "none" },
});
