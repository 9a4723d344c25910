import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { Dimensions, type LayoutChangeEvent, type View } from "react-native";

import { cells } from "../cells/cells";
import { toastFeetAtom } from "./toast";

function useFoot(height: number): void {
  useEffect(() => {
    if (!height) return undefined;
    const foot = { height };
    cells.set(toastFeetAtom, (feet) => [...feet, foot]);
    return () => cells.set(toastFeetAtom, (feet) => feet.filter((other) => other !== foot));
  }, [height]);
}

/** While the control that gets these props is there, and its page in front, toasts stand above it. */
export function useToastsAbove() {
  const control = useRef<View>(null);
  const [height, setHeight] = useState(0);
  useFoot(useIsFocused() ? height : 0);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    // Browsers tell of what is hidden with its page, too, as if it lay at the top.
    if (!nativeEvent.layout.height) return;
    control.current?.measureInWindow((_x, y) => setHeight(Dimensions.get("window").height - y));
  };
  return { ref: control, onLayout };
}

/** The same for a sheet at the window's foot: while it still rises, only its height tells its place. */
export function useToastsAboveSheet(isOpen = true) {
  const [height, setHeight] = useState(0);
  useFoot(isOpen ? height : 0);

  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
  };
}
