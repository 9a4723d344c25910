import { useAtom, useAtomValue } from "jotai";
import type { ReactNode } from "react";
import { Portal, Snackbar } from "react-native-paper";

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
  const close = () => setVisible(false);

  if (!visible) return null;
  return (
    // The key gives each toast its full time on screen, an equal one too.
    <Snackbar
      key={count}
      visible
      onDismiss={close}
      icon="close"
      iconAccessibilityLabel={ownText("hideToast")}
      onIconPress={close}
      wrapperStyle={{ bottom: Math.max(FOOT, ...feet.map(({ height }) => height)) }}
    >
      {text ?? ""}
    </Snackbar>
  );
}

/** Clear of the tabs and of the buttons that screens have at their foot: the next step stays in reach. */
const FOOT = 80;
