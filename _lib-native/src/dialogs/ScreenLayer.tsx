import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";

import { ownText } from "../i18n/ownTexts";
import { useBackButton } from "../navigation/useBackButton";
import { ScreenPortal } from "./ScreenPortal";

interface ScreenLayerProps {
  visible: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** Greys its screen and shows something in the middle, until a tap beside it. */
export function ScreenLayer({ visible, onClose, children }: ScreenLayerProps) {
  useBackButton(onClose, visible);
  if (!visible) return null;

  return (
    <ScreenPortal>
      <Pressable
        accessibilityLabel={ownText("close")}
        style={[StyleSheet.absoluteFill, styles.layer]}
        onPress={onClose}
      />
      <View pointerEvents="box-none" style={styles.middle}>
        {children}
      </View>
    </ScreenPortal>
  );
}

const styles = StyleSheet.create({
  layer: { backgroundColor: "rgba(60, 60, 60, 0.75)" },
  middle: { flex: 1, alignItems: "center", justifyContent: "center" },
});
