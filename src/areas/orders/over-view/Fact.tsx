import type { ReactNode } from "react";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

interface FactProps {
  /** With what stands between it and the fact. */
  label: string;
  color?: string;
  children?: ReactNode;
}

/** One thing that is known about an order. */
export function Fact({ label, color, children }: FactProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <Text selectable style={{ color: color ?? colors.onSurface }}>
      <Text style={{ color: colors.onSurfaceVariant }}>{label}</Text>
      {children}
    </Text>
  );
}
