import { useAtom, useAtomValue } from "jotai";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Portal, Snackbar } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { ownText } from "../i18n/ownTexts";
import { toastAtom, toastCountAtom, toastFeetAtom, toastVisibleAtom } from "./toast";

/** Shows the current toast above every screen, and above whatever opens over one, be it later. */
export function Toasts({ children }: { children?: ReactNode }) {
  return (
    <>
      <Portal.Host>{children}</Portal.Host>
      <Toast />
    </>
  );
}

function Toast() {
  const [visible, setVisible] = useAtom(toastVisibleAtom);
  const [text] = useAtomValue(toastAtom);
  const count = useAtomValue(toastCountAtom);
  const feet = useAtomValue(toastFeetAtom);
  const { top, bottom } = useSafeAreaInsets();
  const close = () => setVisible(false);

  if (!visible) return null;
  const foot = Math.max(FOOT + bottom, ...feet.map(({ height }) => height));
  return (
    <View pointerEvents="box-none" style={[styles.window, { paddingTop: top }]}>
      <Snackbar
        // Gives each toast its full time on screen, an equal one too.
        key={count}
        visible
        onDismiss={close}
        icon="close"
        iconAccessibilityLabel={ownText("hideToast")}
        onIconPress={close}
        wrapperStyle={styles.toast}
      >
        {text ?? ""}
      </Snackbar>
      <View pointerEvents="none" style={[styles.foot, { height: foot }]} />
    </View>
  );
}

/** Clear of the tabs and of the buttons that screens have at their foot: the next step stays in reach. */
const FOOT = 80;

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, justifyContent: "flex-end" },
  toast: { position: "relative", paddingBottom: 0 },
  // A sheet may be so high that the toast finds no room above it.
  foot: { flexShrink: 1 },
});
