import { useState, type ReactNode } from "react";
import { View } from "react-native";

interface FitProps {
  /** The room there is. */
  height: number;
  children: ReactNode;
}

/** Draws what is too high for its place smaller: on short phones the painted button follows soon. */
export function Fit({ height, children }: FitProps) {
  const [own, setOwn] = useState(0);
  const scale = height > 0 && own > height ? height / own : 1;

  return (
    <View
      onLayout={({ nativeEvent }) => setOwn(nativeEvent.layout.height)}
      style={{ transform: [{ scale }], transformOrigin: "top" }}
    >
      {children}
    </View>
  );
}
