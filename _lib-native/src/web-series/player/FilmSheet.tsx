import { useEffect, useState, type ReactNode } from "react";
import { Animated, Keyboard, PanResponder, StyleSheet } from "react-native";

import { Ground } from "../../dialogs/Layer";
import { ScreenPortal } from "../../dialogs/ScreenPortal";
import { useToastsAboveSheet } from "../../toast/useToastsAbove";
import { useBuyEpisodes } from "../feedCells";

interface FilmSheetProps {
  height: number;
  backgroundColor: string;
  onClose: () => void;
  children: ReactNode;
}

/** So far it is pulled down to close. */
const CLOSES = 40;

/** Rises over the lower part of a film; a tap beside it, a pull down or the back button closes it. */
export function FilmSheet({ height, backgroundColor, onClose, children }: FilmSheetProps) {
  const [offset] = useState(() => new Animated.Value(height));
  // The portal over the sheet has its buttons where toasts would stand above the sheet.
  const isCovered = useBuyEpisodes().visible;

  useEffect(() => {
    Keyboard.dismiss();
    Animated.timing(offset, { toValue: 0, duration: 200, useNativeDriver: false }).start();
  }, [offset]);

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 10 && dy > Math.abs(dx),
    onPanResponderRelease: (_, { dy }) => {
      if (dy > CLOSES) onClose();
    },
  });

  return (
    <ScreenPortal onClose={onClose}>
      <Ground onPress={onClose} />
      <Animated.View
        {...useToastsAboveSheet(!isCovered)}
        style={[styles.sheet, { height, backgroundColor, transform: [{ translateY: offset }] }]}
        {...panHandlers}
      >
        {children}
      </Animated.View>
    </ScreenPortal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    overflow: "hidden",
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
});
