import { useEffect, useRef, useState, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";

import { navigationRef } from "../navigation/navigationRef";
import { useCover, useIsAnyLayerOpen, useIsUncovered } from "./openLayers";
import { TapShield } from "./TapShield";
import { riseTime } from "./useRise";

/** Holds all pages. While something lies open over them, nobody can read or reach them. */
export function PagesBeneath({ children }: { children: ReactNode }) {
  const view = useRef<View>(null);
  const isCovered = useIsAnyLayerOpen();
  const important = useCover(view, isCovered);
  const isUncovered = useIsUncovered(isCovered);
  const isNew = useIsNewPage();
  return (
    <View
      ref={view}
      importantForAccessibility={important}
      // A phone would lay out all pages anew when a view came between them and the window.
      collapsable={false}
      style={styles.pages}
    >
      {children}
      {(isUncovered || isNew) && <TapShield />}
    </View>
  );
}

/** True for a moment after another page has come: the second half of the tap that led there is not for it. */
function useIsNewPage(): boolean {
  const [isNew, setNew] = useState(false);

  useEffect(() => {
    // Tabs share one: whoever looks for a page among them is not held up.
    let page = navigationRef.current?.getRootState()?.routes.at(-1)?.key;
    let timer: ReturnType<typeof setTimeout>;
    const stop = navigationRef.addListener("state", ({ data: { state } }) => {
      const before = page;
      page = state?.routes.at(-1)?.key;
      if (page === before) return;
      setNew(true);
      clearTimeout(timer);
      timer = setTimeout(() => setNew(false), riseTime);
    });
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, []);

  return isNew;
}

const styles = StyleSheet.create({ pages: { flex: 1 } });
