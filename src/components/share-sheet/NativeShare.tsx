import { StyleSheet } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  SlideInDown,
  SlideOutDown,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { scheduleOnRN } from "react-native-worklets";

import { ShareSheet, type ShareSheetProps } from "./ShareSheet";

interface NativeShareProps extends ShareSheetProps {
  /** The sheet is open while this holds. */
  visible: boolean;
}

/** The app's one share sheet, at the bottom of the screen that hosts it. */
export function NativeShare({ visible, ...content }: NativeShareProps) {
  return visible ? <OpenSheet {...content} /> : null;
}

/** So far down, a swipe means "close". */
const closingDistance = 40;

function OpenSheet(content: ShareSheetProps) {
  const { onClose } = content;
  const { bottom } = useSafeAreaInsets();
  const drag = useSharedValue(0);
  const dragged = useAnimatedStyle(() => ({ transform: [{ translateY: drag.get() }] }));

  const swipe = Gesture.Pan()
    .activeOffsetY(8)
    .onUpdate(({ translationY }) => drag.set(Math.max(0, translationY)))
    .onEnd(({ translationY }) => {
      if (translationY > closingDistance) scheduleOnRN(onClose);
      else drag.set(withTiming(0));
    });

  return (
    <Animated.View entering={SlideInDown} exiting={SlideOutDown} style={styles.place}>
      <GestureDetector gesture={swipe}>
        <Animated.View style={[styles.sheet, { paddingBottom: bottom }, dragged]}>
          <ShareSheet {...content} />
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: "absolute", left: 1, right: 1, bottom: 0, zIndex: 10 },
  sheet: {
    minHeight: 130,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: "#FFFFFF",
    boxShadow: "0 -2px 12px rgba(0, 0, 0, 0.2)",
  },
});
