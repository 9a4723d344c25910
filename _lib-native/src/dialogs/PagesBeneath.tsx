import { useRef, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";

import { useCover, useIsAnyLayerOpen } from "./openLayers";

/** Holds all pages. While something lies open over them, nobody can read or reach them. */
export function PagesBeneath({ children }: { children: ReactNode }) {
  const view = useRef<View>(null);
  const important = useCover(view, useIsAnyLayerOpen());
  return (
    <View
      ref={view}
      importantForAccessibility={important}
      // A phone would lay out all pages anew when a view came between them and the window.
      collapsable={false}
      style={styles.pages}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ pages: { flex: 1 } });
