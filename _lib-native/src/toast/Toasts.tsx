import { useAtom, useAtomValue } from "jotai";
import { Portal, Snackbar } from "react-native-paper";

import { toastAtom, toastVisibleAtom } from "./toast";

/** Shows the current toast above every screen. */
export function Toasts() {
  const [visible, setVisible] = useAtom(toastVisibleAtom);
  const [text] = useAtomValue(toastAtom);
  const close = () => setVisible(false);

  if (!visible) return null;
  return (
    <Portal>
      {/* The key gives a new text its full time on screen. */}
      <Snackbar key={text} visible onDismiss={close} icon="close" onIconPress={close}>
        {text ?? ""}
      </Snackbar>
    </Portal>
  );
}
