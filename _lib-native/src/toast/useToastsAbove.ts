import { useEffect, useRef } from "react";
import { Dimensions, type LayoutChangeEvent, type View } from "react-native";

import { cells } from "../cells/cells";
import { toastFeetAtom } from "./toast";

const forget = (control: object) =>
  cells.set(toastFeetAtom, (feet) => feet.filter((foot) => foot.control !== control));

function standAbove(control: object, height: number): void {
  forget(control);
  cells.set(toastFeetAtom, (feet) => [...feet, { control, height }]);
}

/** While the control is there that gets these props, toasts stand above it. */
export function useToastsAbove() {
  const control = useRef<View>(null);
  useEffect(() => () => forget(control), []);

  const onLayout = () =>
    control.current?.measureInWindow((_x, y) => {
      if (control.current) standAbove(control, Dimensions.get("window").height - y);
    });
  return { ref: control, onLayout };
}

/** The same for a sheet at the window's foot: while it still rises, only its height tells its place. */
export function useToastsAboveSheet() {
  const sheet = useRef(null);
  useEffect(() => () => forget(sheet), []);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    standAbove(sheet, nativeEvent.layout.height);
  return { onLayout };
}
