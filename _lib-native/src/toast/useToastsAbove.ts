import { useEffect, useRef } from "react";
import { Dimensions, type View } from "react-native";

import { cells } from "../cells/cells";
import { toastFootAtom } from "./toast";

/** While the control is there that gets these props, toasts stand above it. */
export function useToastsAbove() {
  const control = useRef<View>(null);
  useEffect(() => () => cells.set(toastFootAtom, 0), []);

  const onLayout = () =>
    control.current?.measureInWindow((_x, y) =>
      cells.set(toastFootAtom, Dimensions.get("window").height - y),
    );
  return { ref: control, onLayout };
}
