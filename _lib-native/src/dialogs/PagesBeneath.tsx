import { useRef, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";

import { useCover, useIsAnyLayerOpen, useIsUncovered } from "./openLayers";
import { TapShield } from "./TapShield";

/** Holds all pages. While something lies open over them, nobody can read or reach them. */
export function PagesBeneath({ children }: { children: ReactNode }) {
  const view = useRef<View>(null);
  const isCovered = useIsAnyLayerOpen();
  const important = useCover(view, isCovered);
  const isUncovered = useIsUncovered(isCovered);
  return (
    <View
      ref={view}
      importantForAccessibility={important}
      // A phone would lay out all pages anew when a view came between them and the window.
      collapsable={false}
      style={styles.pages}
    >
      {children}
      {isUncovered && <TapShield />}
    </View>
  );
}

const styles = StyleSheet.create({ pages: { flex: 1 } });
