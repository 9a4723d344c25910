/*
 * Shows its content in a `ScreenModal` pushed to the bottom edge, with a handle above a scrolling
 * area. The sheet does not follow the finger: the pull is measured when the handle is let go.
 * Closing is left to the owner, who has to turn `visible` off in `onDismiss`.
 */
import type { ReactNode } from "react";
import { PanResponder, ScrollView, StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { ScreenModal } from "./ScreenModal";

interface BottomSheetProps {
  visible: boolean;
  height: number;
  onDismiss: () => void;
  children: ReactNode;
}

/** So far the handle is pulled down to close the sheet. */
const CLOSES = 30;

/** A sheet of a fixed height at the bottom of the screen; its content scrolls. */
export function BottomSheet({ visible, height, onDismiss, children }: BottomSheetProps) {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderRelease: (_, { dy }) => {
      // A pull of 30 leaves the sheet open and one of 31 closes it; pulling upwards gives a
      // negative `dy`.
      if (dy > CLOSES) onDismiss();
    },
  });

  // The bottom inset is added to the height and used up as padding: 300 with an inset of 34 makes
  // a sheet of 334.
  return (
    <ScreenModal
      visible={visible}
      onDismiss={onDismiss}
      style={styles.wrapper}
      contentContainerStyle={[
        styles.sheet,
        {
          height: height + bottom,
          paddingBottom: bottom,
          backgroundColor: colors.surfaceVariant,
        },
      ]}
    >
      <View style={styles.grip} {...panHandlers}>
        <View style={[styles.handle, { backgroundColor: colors.outline }]} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">{children}</ScrollView>
    </ScreenModal>
  );
}

/**
 * `marginBottom: 0` overrides the inset that `ScreenModal` leaves free, so that the sheet's colour
 * reaches the window's edge.
 */
const styles = StyleSheet.create({
  wrapper: { justifyContent: "flex-end", marginBottom: 0 },
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: "hidden" },
  grip: { alignItems: "center", paddingVertical: 10 },
  handle: { width: 36, height: 4, borderRadius: 2 },
});
