import { useAtom, useAtomValue } from "jotai";
import { StyleSheet } from "react-native";
import { Portal, Snackbar } from "react-native-paper";

import { ownText } from "../i18n/ownTexts";
import { toastAtom, toastCountAtom, toastVisibleAtom } from "./toast";

/** Shows the current toast above every screen. */
export function Toasts() {
  const [visible, setVisible] = useAtom(toastVisibleAtom);
  const [text] = useAtomValue(toastAtom);
  const count = useAtomValue(toastCountAtom);
  const close = () => setVisible(false);

  if (!visible) return null;
  return (
    <Portal>
      {/* The key gives each toast its full time on screen, an equal one too. */}
      <Snackbar
        key={count}
        visible
        onDismiss={close}
        icon="close"
        iconAccessibilityLabel={ownText("hideToast")}
        onIconPress={close}
        wrapperStyle={styles.place}
      >
        {text ?? ""}
      </Snackbar>
    </Portal>
  );
}

/** Clear of the tabs and of the buttons that screens have at their foot: the next step stays in reach. */
const styles = StyleSheet.create({ place: { bottom: 80 } });
