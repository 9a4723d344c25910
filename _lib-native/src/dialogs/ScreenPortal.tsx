import { useIsFocused } from "@react-navigation/native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

import { Layer } from "./Layer";

interface ScreenPortalProps {
  /** For the back button. Without it, what lies in the portal sees to that. */
  onClose?: () => void;
  children: ReactNode;
}

/**
 * Lies over the whole window, but only over its own screen: when the login page comes forward, it
 * steps aside and keeps what was typed.
 */
export function ScreenPortal({ onClose, children }: ScreenPortalProps) {
  const focused = useIsFocused();
  return (
    <Layer open={focused} onClose={onClose}>
      <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, !focused && styles.aside]}>
        {children}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({ aside: { display: "none" } });
