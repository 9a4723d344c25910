import { useState } from "react";
import { useTheme } from "react-native-paper";

/**
 * See-through pictures need the light ground that they were made for, but while they are on their
 * way a dark screen would flash with bright squares: there the ground comes with the picture.
 */
export function useLateGround(source: unknown) {
  const { dark } = useTheme();
  const [drawn, setDrawn] = useState<unknown>();
  const waits = dark && drawn !== source;

  return [waits && { backgroundColor: "transparent" }, () => setDrawn(source)] as const;
}
