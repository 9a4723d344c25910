import { useEffect, useRef } from "react";
import { Dimensions, type View } from "react-native";

import { cells } from "../cells/cells";
import { toastFeetAtom } from "./toast";

const forget = (control: object) =>
  cells.set(toastFeetAtom, (feet) => feet.filter((foot) => foot.control !== control));

/** While the control is there that gets these props, toasts stand above it. */
export function useToastsAbove() {
  const control = useRef<View>(null);
  useEffect(() => () => forget(control), []);

  const onLayout = () =>
    control.current?.measureInWindow((_x, y) => {
      if (!control.current) return;
      forget(control);
      const height = Dimensions.get("window").height - y;
      cells.set(toastFeetAtom, (feet) => [...feet, { control, height }]);
    });
  return { ref: control, onLayout };
}
