/*
 * Puts its children in the middle of a `ScreenPortal`, over a grey ground that closes it when
 * tapped. While not visible the children are unmounted, so their state starts afresh next time.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

import { Ground } from "./Layer";
import { ScreenPortal } from "./ScreenPortal";

interface ScreenLayerProps {
  visible: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** Greys its screen and shows something in the middle, until a tap beside it. */
export function ScreenLayer({ visible, onClose, children }: ScreenLayerProps) {
  if (!visible) return null;

  // The middle fills the window above the ground; `box-none` lets taps beside the children fall
  // through to it.
  return (
    <ScreenPortal onClose={onClose}>
      <Ground color="rgba(60, 60, 60, 0.75)" onPress={onClose} />
      <View pointerEvents="box-none" style={styles.middle}>
        {children}
      </View>
    </ScreenPortal>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: "center", justifyContent: "center" },
});
