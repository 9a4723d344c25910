import { useEffect, useRef, type ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { coverView } from "../platform/layerFocus";

interface StandStillProps {
  while: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * What is on its way must stay what is shown: meanwhile nothing in here takes a tap or a key. It lies
 * within what scrolls, which then still does.
 */
export function StandStill({ while: isSending, style, children }: StandStillProps) {
  const view = useRef<View>(null);
  // In browsers a surface takes taps for itself, whatever lies around it.
  useEffect(() => (isSending ? coverView(view.current) : undefined), [isSending]);

  return (
    <View ref={view} pointerEvents={isSending ? "none" : "auto"} style={style}>
      {children}
    </View>
  );
}
