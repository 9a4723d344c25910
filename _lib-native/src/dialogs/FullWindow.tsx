import { useIsFocused } from "@react-navigation/native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "react-native-paper";

import { Layer } from "./Layer";

/** Covers the screen for as long as it is told to; what it holds sees to the back button. */
export function FullWindow({ visible, children }: { visible: boolean; children: ReactNode }) {
  const { colors } = useTheme();
  const isFocused = useIsFocused();
  if (!visible || !isFocused) return null;
  return (
    <Layer open>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]}>
        {children}
      </View>
    </Layer>
  );
}
